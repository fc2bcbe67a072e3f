import { useIndexStore, type RoleNumber } from '@/store/indexStore'
import { openSheet } from '@/utils/feedback'
import { roleOf } from './roles'
import RoleSheet from './RoleSheet.vue'

/** Asks the member which side they want to be on. */
export const pickRole = () => openSheet<RoleNumber>(RoleSheet, { role: roleOf(useIndexStore().recruitId) })
