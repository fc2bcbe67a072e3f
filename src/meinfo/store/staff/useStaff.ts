import { shallowRef } from 'vue'
import { api } from '@/api'
import { readPage } from '@/api/answers'
import { track } from '@/api/track'
import type { StaffRow } from '@/api/types/stores'
import { usePagedList } from '@/composables/lists/usePagedList'
import { useStoreChoice, type MyStore } from '@/composables/member/myStores'
import { useLeadOn } from '@/composables/page/useLeadOn'
import { announce, whenChanged } from '@/composables/records/useChanges'
import { choose, confirm, toast } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import { readStored } from '@/storage/storage'
import { changeOf, positions, removalOf, type Viewer } from './positions'

const NOTICE_MS = 1500

/** The people of the chosen store, and what its manager does with them. */
export function useStaff(ownPhone: () => string) {
  const legal = shallowRef<StaffRow | null>()
  let store: MyStore | undefined
  let name = ''

  const people = usePagedList(
    async (page) => {
      const answer = await api.service.staff_manage.get({ sign_service_id: store!.id, name, page })
      const found = readPage<StaffRow>(answer)
      track({ event_name: 'search_submit', no_data: !found.rows.length })
      return { ...found, legal: answer.result?.legal }
    },
    { answered: (found) => (legal.value = found.legal), key: ({ id }) => id },
  )

  const choice = useStoreChoice((chosen) => {
    store = chosen
    legal.value = undefined
    people.reload()
  })

  const leadOn = useLeadOn()
  const viewer = (): Viewer => ({
    phone: ownPhone() || readStored('userPhone') || '',
    isShopOwner: store?.role === 'shopOwner',
  })

  /** Sends a change of the store's staff; who loses the store with it leaves. */
  async function change(send: () => Promise<unknown>, done: string, leaves: boolean) {
    await withLoading('提交中', send)
    toast(done, NOTICE_MS, leaves)
    announce('staff')
    if (leaves) leadOn(NOTICE_MS)
  }

  whenChanged('staff', () => people.renew())

  return {
    choice,
    people,
    legal,

    search(text: string) {
      name = text
      track({ event_name: 'search_input', visit_time: Date.now(), character_amount: text.length, search_input_text: text })
      people.reload()
    },

    async remove(person: StaffRow) {
      const { id: staff_id, bid_count, bid_fee } = person
      const { question, leaves } = removalOf(person, viewer())
      if (!(await confirm({ content: question, confirmText: '删除' }))) return
      track({ event_name: 'click_delete', employee_id: staff_id, bid_count, bid_fee })
      const surplus_staff_num = people.rows.length
      await change(() => api.service.del_staff.post({ sign_service_id: store!.id, staff_id }), '删除成功', leaves)
      track({ event_name: 'delete_success', employee_id: staff_id, surplus_staff_num })
    },

    async switchPosition(person: StaffRow) {
      const index = await choose(
        [...positions],
        '切换身份',
        positions.findIndex((each) => each === person.position),
      )
      const position = positions[index ?? -1]
      if (!position || position === person.position) return
      const { question, leaves } = changeOf(person, position, viewer())
      if (question && !(await confirm({ content: question }))) return
      const { id: staff_id } = person
      const old_job = positions.find((each) => each !== position)
      track({ event_name: 'click_role_switch', employee_id: staff_id, old_job, new_job: position })
      const send = () => api.service.edit_position.post({ sign_service_id: store!.id, position, staff_id })
      await change(send, '设置成功', leaves)
    },
  }
}
