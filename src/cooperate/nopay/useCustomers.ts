import { computed, ref, shallowRef } from 'vue'
import { api } from '@/api'
import { readPage } from '@/api/answers'
import { quietly } from '@/api/failure'
import { track } from '@/api/track'
import type { AuthorisedPerson } from '@/api/types/cooperation'
import type { MemberRoles } from '@/api/types/identity'
import { cardOf, readAnybody, useIdCard } from '@/composables/forms/useIdCard'
import { confirm, toast } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import type { Pass } from '@/store/cooperation'
import { nobody, offered, readPerson } from './customers'
import { isCustomer } from './view'

/** Whom the member has entered, as long as this way through the steps goes on; it is never stored. */
const entered = new WeakMap<Pass, AuthorisedPerson>()

interface Opening {
  roles: Partial<MemberRoles>
  hasOrder: () => boolean
  /** Whom the order names so far. */
  ordered?: AuthorisedPerson
  ownPhone: string
  pass?: Pass
}

/**
 * Who is authorised to act for the order: one of those on file, or somebody whose ID card is photographed.
 * `changed` stores it with an order that is there already, and resolves to whether it could.
 */
export function useCustomers(changed: () => Promise<boolean>) {
  const people = shallowRef<AuthorisedPerson[]>([])
  const chosen = ref(0)
  const adding = ref(false)
  const phone = ref('')
  const idCard = useIdCard(readAnybody)
  let opening: Opening

  const customer = computed((): AuthorisedPerson => {
    if (!adding.value) return { ...(people.value[chosen.value] ?? nobody()), personal_tel: phone.value }
    const { card } = idCard
    return {
      personal_name: card.name.trim(),
      personal_tel: phone.value,
      personal_idcard_num: card.personal_id,
      personal_idcard_auth: card.issueAuthority ?? '',
      personal_idcard_valid: card.validPeriod ?? '',
      personal_idcard_face: card.personal_id_face,
      personal_idcard_back: card.personal_id_back,
    }
  })

  function fill(person: AuthorisedPerson) {
    phone.value = person.personal_tel
    idCard.reset()
    Object.assign(idCard.card, cardOf(person))
  }

  function select(index: number) {
    chosen.value = index
    phone.value = people.value[index]?.personal_tel ?? ''
  }

  const placeOf = (number?: string) => people.value.findIndex((person) => person.personal_idcard_num === number)

  async function loadPeople() {
    let found: AuthorisedPerson[] = []
    await quietly(api.company.getOrderCanPersonalList.post().then((answer) => (found = readPage(answer).rows.map(readPerson))))
    const { roles, ordered } = opening
    people.value = offered(found, { roles, hasOrder: opening.hasOrder(), number: ordered?.personal_idcard_num })
    adding.value = !people.value.length
  }

  /** For who has nobody on file: the one of the last order, or the member. */
  async function suggest() {
    if (!isCustomer(opening.roles)) return fill(nobody())
    let last = nobody()
    await quietly(api.company.getOrderPersonalInfo.post().then(({ result }) => (last = readPerson(result ?? {}))))
    fill(last.personal_tel ? last : { ...nobody(), personal_tel: opening.ownPhone })
  }

  return {
    people,
    chosen,
    adding,
    phone,
    idCard,
    customer,

    async open(about: Opening) {
      opening = about
      await loadPeople()
      const known = (about.pass && entered.get(about.pass)) ?? about.ordered
      const place = placeOf(known?.personal_idcard_num)
      if (known && place < 0) {
        adding.value = true
        fill(known)
      } else if (people.value.length) {
        select(Math.max(place, 0))
        if (known) phone.value = known.personal_tel
      } else {
        await suggest()
      }
    },

    /** Keeps what was entered for when the member comes back. */
    remember: () => opening?.pass && entered.set(opening.pass, customer.value),

    choose(index: number) {
      select(index)
      changed()
    },

    startAdding() {
      adding.value = true
      fill(nobody())
    },
    stopAdding() {
      adding.value = false
      select(chosen.value)
    },

    async add() {
      const person = { ...customer.value, personal_self: 0 }
      const { personal_idcard_face, personal_idcard_num, personal_name, personal_idcard_back, personal_tel } = person
      if (!(personal_idcard_face && personal_idcard_num && personal_name && personal_idcard_back && personal_tel)) {
        return toast('请完善客户信息')
      }
      if (opening.hasOrder() && !(await withLoading('提交中', changed))) return
      people.value = [...people.value.filter((each) => each.personal_idcard_num !== personal_idcard_num), person]
      adding.value = false
      select(Math.max(placeOf(personal_idcard_num), 0))
      track({ event_name: 'customer_add', personnel_amount: people.value.length })
    },

    async remove({ personal_idcard_num }: AuthorisedPerson) {
      if (!(await confirm({ content: '删除后将无法代替此客户下单，是否确认删除此客户信息？' }))) return
      const marked = people.value[chosen.value]!
      await withLoading('删除中', () => api.company.deleteOrderCanPersonal.post({ personal_idcard_num }))
      toast('删除成功')
      people.value = people.value.filter((person) => person.personal_idcard_num !== personal_idcard_num)
      if (!people.value.length) {
        adding.value = true
        return suggest()
      }
      const place = people.value.indexOf(marked)
      if (place >= 0) return void (chosen.value = place)
      select(0)
      changed()
    },
  }
}

export type Customers = ReturnType<typeof useCustomers>
