import { md5 } from 'js-md5'
import { ref } from 'vue'
import { api } from '@/api'
import { readRecord } from '@/api/answers'
import { ApiFailure, tellIfQuiet } from '@/api/failure'
import { inForm } from '@/api/ledger/forms'
import type { CooperationOrder } from '@/api/types/cooperation'
import type { Id } from '@/api/types/values'
import { toast } from '@/screen/feedback'
import { UNPAID } from './view'

interface Page {
  /** What can change of an order that is written, as one text. */
  entered: () => string
  request: (order: Id) => CooperationOrder
  written: (order: Id) => void
}

/** Who tries again another day has photographed the ID card anew, or the server knows it by now. */
const contentOf = (order: CooperationOrder) =>
  md5(JSON.stringify({ ...order, personal_self: undefined, personal_idcard_face: '', personal_idcard_back: '' }))

/** The order as the server has it: empty until it is written, and written by one call after the other. */
export function useWrittenOrder(page: Page) {
  const number = ref<Id>('')
  const payState = ref(0)
  let known = ''
  let writing: Promise<unknown> = Promise.resolve()

  function write() {
    const mine = writing.then(async () => {
      const sent = page.entered()
      const { cooperate, changeOrder } = api.company
      const order = page.request(number.value)
      const form = { name: 'cooperate/nopay/nopay', content: contentOf(order) }
      const id = readRecord(await inForm(form, () => (number.value ? changeOrder : cooperate).post(order)))?.id
      if (!id) throw new ApiFailure(200, '订单生成失败，请重试', null, false)
      known = sent
      number.value = id
      payState.value = UNPAID
      page.written(id)
    })
    writing = mine.catch(() => {})
    return mine
  }

  return {
    number,
    payState,
    write,
    /** The server has named its customer: what stands on the page is what it knows. */
    note: () => (known = page.entered()),
    /** Once the last change has arrived, or was refused. */
    async isUpToDate() {
      await writing
      return page.entered() === known
    },
    /** Resolves to whether an order that is there has what was entered; the user hears why not. */
    async update() {
      try {
        if (number.value) await write()
        return true
      } catch (error) {
        tellIfQuiet(error, toast)
        return false
      }
    },
  }
}
