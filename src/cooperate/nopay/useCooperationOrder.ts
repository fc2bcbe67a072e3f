import { onLoad, onShow, onUnload } from '@dcloudio/uni-app'
import { computed, reactive, ref } from 'vue'
import { api } from '@/api'
import { readRecord } from '@/api/answers'
import { isRefusal, quietly, takeFailure } from '@/api/failure'
import type { AuthorisedPerson, FeeInfo, StoredOrder } from '@/api/types/cooperation'
import { track } from '@/api/track'
import { factsOf, type OrderFacts } from '@/components/cooperation/orderFacts'
import { ownPhone } from '@/components/recruit/ownPhone'
import { useLeave } from '@/composables/useLeave'
import { useRecord } from '@/composables/useRecord'
import { firstFailure, type Check } from '@/composables/useSubmit'
import { useTask } from '@/composables/useTask'
import { useCooperationStore, type Pass } from '@/store/cooperation'
import { useUserStore } from '@/store/user'
import { confirm, toast } from '@/utils/feedback'
import { withLoading } from '@/utils/loading'
import { goBack, noteTopPage, openPage, usePageQuery } from '@/utils/navigate'
import { factsOfProject } from '../project'
import { readPerson } from './customers'
import { checkRequest, orderRequest, sourceOfOrder, sourceOfPass, type OrderSource } from './orderRequest'
import { shareToPay } from './shareToPay'
import { useCustomers } from './useCustomers'
import { useWrittenOrder } from './useWrittenOrder'
import { isHandler, UNPAID, viewOf, type Action } from './view'

/** What the page shows and sends. */
interface Opened {
  source: OrderSource
  facts: OrderFacts
  fees?: FeeInfo
  /** Of the staff that the company has free. */
  staffTypes: string
  stored?: StoredOrder
}

/** For what a page can do without. */
const ifKnown = <Answer>(work: Promise<Answer>) => work.catch((error): undefined => void takeFailure(error))

/** How events number the ways to pay. */
const paymentTypes = { payForThem: 1, share: 2, pay: 3 }

/** By then the card is in WeChat, or isn't. */
const SHARED_MS = 2000

const isMobile = (phone: string) => /^1\d{10}$/.test(phone)

/** An order from the customer's data to the payment. One tap writes one order, and writes follow each other. */
export function useCooperationOrder() {
  const query = usePageQuery('cooperate/nopay/nopay')
  const store = useCooperationStore()
  const user = useUserStore()
  const leave = useLeave()
  /** Service fee in yuan; empty while it isn't known. */
  const price = ref('')
  let pass: Pass | undefined
  /** The member is on the way to pay, or the order could not be written. */
  let isSettled = false

  const view = computed(() => viewOf({ roles: user.handler, payState: payState.value, isPayer: query.share }))

  /** Which of the company's own records and free staff the project can have. */
  async function findMatches(source: OrderSource) {
    const { eid: id, qua_ids: qua_type_ids, per_type_ids: personnel_type_ids } = source
    const [held, staff] = await Promise.all([
      pass?.company?.own ? undefined : ifKnown(api.company.getQyzzList.post({ id, qua_type_ids })),
      ifKnown(api.company.getRyzzList.post({ id, personnel_type_ids, bid: number.value })),
    ])
    const selected = (held?.result ?? []).filter((each) => each.selected === 1)
    if (selected.length) source.qua_ids = selected.map((each) => each.id).join(',')
    const free = (staff?.result ?? []).filter(({ detention, name }) => detention === 0 && name)
    return [...new Set(free.filter((each) => each.selected === 1).map(({ type_id }) => type_id))].join(',')
  }

  async function findPrice({ eid, qua_ids, project: { type } }: OrderSource) {
    const { result } = await api.company.get_order_price.post({ eid, qua_ids, type })
    price.value = String(result?.order_price ?? '')
  }

  async function load(): Promise<Opened | undefined> {
    await quietly(user.getHandler())
    const written = number.value ? readRecord(await api.company.getBriefInfo.post({ id: number.value })) : undefined
    const stored = pass ? undefined : written
    if (!pass && !stored) return
    const source = pass ? sourceOfPass(pass) : sourceOfOrder(stored!)
    source.project = reactive(source.project)
    const { eid, project } = source
    const ordered = readPerson(written?.enterprise_bid_personal ?? {})
    const [fees, staffTypes, phone = ''] = await Promise.all([
      ifKnown(api.company.getFeeFist.post({ eid, bid: number.value })),
      pass ? findMatches(source) : '',
      ifKnown(ownPhone()),
    ])
    await ifKnown(findPrice(source))
    if (isHandler(user.handler)) project.jlr_phone ||= phone
    await customers.open({
      roles: user.handler,
      hasOrder: () => Boolean(number.value),
      ordered: ordered.personal_idcard_num ? ordered : undefined,
      ownPhone: phone,
      pass,
    })
    return {
      source,
      facts: stored ? factsOf(stored) : factsOfProject(project, pass!.company),
      fees: fees && readRecord(fees),
      staffTypes,
      stored,
    }
  }

  const agentPhone = () => record.data!.source.project.jlr_phone
  const written = useWrittenOrder({
    entered: () => [customers.customer.value.personal_idcard_num, customers.phone.value, agentPhone()].join(),
    request: (id) => orderRequest(record.data!.source, customers.customer.value, id),
    written: (id) => pass && store.written(pass, id),
  })
  const { number, payState, update } = written
  const record = useRecord(load, ({ stored }) => {
    if (stored?.enterprise_bid_personal?.personal_idcard_num) written.note()
  })
  const customers = useCustomers(update)

  const lengthChecks = (): Check[] => [
    [agentPhone() && agentPhone().length !== 11, '专人手机号码有误'],
    [customers.phone.value.length !== 11, '客户手机号码有误'],
  ]
  function orderChecks(): Check[] {
    const { personal_idcard_face, personal_idcard_back, personal_tel }: AuthorisedPerson = customers.customer.value
    return [
      ...lengthChecks(),
      [!personal_idcard_face, '请上传身份证人像面'],
      [!personal_idcard_back, '请上传身份证国徽面'],
      [!isMobile(personal_tel), '请输入客户手机号码'],
      [agentPhone() && !isMobile(agentPhone()), '请查看平台服务专属经人手机号码是否正确'],
    ]
  }

  /** The server may advise against it; the member decides. */
  async function isAdvised(isOnTop: () => boolean) {
    const { source, staffTypes } = record.data!
    const request = checkRequest(source, customers.customer.value, number.value, staffTypes)
    const advice = readRecord(await api.company.checkCooperate.post(request))
    if (!isOnTop()) return false
    return !advice || advice.state === 1 || confirm({ title: '温馨提示', content: advice.msg })
  }

  async function place(action: keyof typeof paymentTypes, isOnTop: () => boolean) {
    try {
      await withLoading('下单中', written.write)
    } catch (error) {
      // Without an answer it can be placed again from here.
      if (!isRefusal(error) || !isOnTop()) throw error
      isSettled = true
      const { message } = takeFailure(error)
      await confirm({ content: message || '该企业暂无此资质，请返回上一层重新选择!', notice: true })
      goBack()
      return false
    }
    track({
      event_name: 'click_payment_option',
      process_progress: 60,
      payment_type: paymentTypes[action],
      need_pay_price: price.value,
      bid_id: number.value,
    })
    return true
  }

  function openPayment() {
    isSettled = true
    openPage('cooperate/pay/pay', { id: number.value, isShare: query.share ? 1 : '' })
  }

  const { run: order, busy } = useTask(async (action: keyof typeof paymentTypes) => {
    const isOnTop = noteTopPage()
    const isUpToDate = await written.isUpToDate()
    const { paysDirectly, canEdit } = view.value
    const isWritten = paysDirectly && action !== 'share' && (!canEdit || isUpToDate)
    const notice = firstFailure(isWritten ? (canEdit ? lengthChecks() : []) : orderChecks())
    if (notice) return toast(notice)
    if (!isWritten && !((await isAdvised(isOnTop)) && (await place(action, isOnTop)))) return
    if (action !== 'share') return openPayment
    return () => {
      leave(SHARED_MS, () => openPage('meinfo/orderlist/orderlist'))
      shareToPay({ eid: record.data!.source.eid, bid: number.value, pay_state: payState.value })
    }
  })

  function back() {
    track({ event_name: 'click_previous_step', step_number: 3, visit_time: Date.now() })
    goBack()
  }

  onLoad(() => {
    number.value = query.bid
    payState.value = query.pay_state
    if (query.share) track({ event_name: 'open_share', bid_id: query.bid, process_progress: 66.66 })
    if (query.type === 1) {
      const { current } = store
      const isOurs = current?.described && current.company?.id === query.id
      // Who comes from a company's page has a project to describe first.
      if (!isOurs) return openPage('cooperate/index/index', { id: query.id, isSelectCompany: 1 }, { how: 'replace' })
      pass = current
    }
    record.load()
  })
  onShow(() => {
    if (store.isPaid(number.value)) openPage('cooperate/authStatus/authStatus', { id: number.value }, { how: 'replace' })
  })
  onUnload(() => {
    customers.remember()
    const isLeftUnpaid = number.value && !isSettled && payState.value <= UNPAID
    if (isLeftUnpaid) quietly(api.company.orderBackCreateMsg.post({ bid: number.value }))
  })

  return {
    record,
    view,
    customers,
    price,
    busy,
    back,
    update,
    findPrice: () => withLoading('加载中', () => findPrice(record.data!.source)),
    act: (action: Action) => (action === 'back' ? back() : order(action)),
  }
}
