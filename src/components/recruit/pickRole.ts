import { openSheet } from '@/screen/feedback'
import { useStatusStore, type RoleNumber } from '@/store/status'
import { roleOf } from './roles'
import RoleSheet from './RoleSheet.vue'

/** Asks the member which side they want to be on. */
export const pickRole = () => openSheet<RoleNumber>(RoleSheet, { role: roleOf(useStatusStore().recruitId) })
