import { phone as dial } from '@/composables/outside/phone'
import { noteTopPage } from '@/navigation/navigate'
import { openSheet } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import { readStored } from '@/storage/storage'
import type { Callee } from './call'
import CallSheet from './CallSheet.vue'
import { ownPhone } from './ownPhone'

let calling = false

async function askForNumber(callee: Callee) {
  const isOnTop = noteTopPage()
  const ownNumber = readStored('userPhone') || (await withLoading('加载中', ownPhone))
  return isOnTop() ? openSheet<string>(CallSheet, { ownNumber, callee }) : undefined
}

/** Calls someone without showing either number, one at a time. Resolves to whether the call was placed. */
export async function placeCall(callee: Callee) {
  if (calling) return false
  calling = true
  try {
    const number = await askForNumber(callee)
    return number !== undefined && (await dial(number)).state === 'done'
  } finally {
    calling = false
  }
}
