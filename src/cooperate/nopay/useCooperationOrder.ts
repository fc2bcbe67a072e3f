import { onLoad, onShow, onUnload } from '@dcloudio/uni-app'
import { computed, reactive, ref } from 'vue'
import { api } from '@/api'
import { readRecord } from '@/api/answers'
import { isRefusal, quietly, takeFailure } from '@/api/failure'
import { track } from '@/api/track'
import type { FeeInfo, StoredOrder } from '@/api/types/cooperation'
import { factsOf, type OrderFacts } from '@/components/cooperation/orderFacts'
import { useTask } from '@/composables/actions/useTask'
import { firstFailure } from '@/composables/forms/useSubmit'
import { useLeadOn } from '@/composables/page/useLeadOn'
import { useRecord } from '@/composables/records/useRecord'
import { goBack, noteTopPage, openPage, usePageQuery } from '@/navigation/navigate'
import { confirm, toast } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import { useCooperationStore, type Pass } from '@/store/cooperation'
import { useUserStore } from '@/store/user'
import { factsOfProject } from '../project'
import { readPerson } from './customers'
import { orderChecks, phoneChecks } from './orderChecks'
import { checkRequest, orderRequest, sourceOfOrder, sourceOfPass, type OrderSource } from './orderRequest'
import { ifKnown, readFees, readFreeStaff, readOwnPhone, readPrice, readRecords } from './readOrder'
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

/** How events number the ways to pay. */
const paymentTypes = { payForThem: 1, share: 2, pay: 3 }
type Way = keyof typeof paymentTypes

/** By then the card is in WeChat, or isn't. */
const SHARED_MS = 2000

/** An order from the customer's data to the payment. One tap writes one order, and writes follow each other. */
export function useCooperationOrder() {
  const query = usePageQuery('cooperate/nopay/nopay')
  const store = useCooperationStore()
  const user = useUserStore()
  const leadOn = useLeadOn()
  /** Service fee in yuan; empty while it isn't known. */
  const price = ref('')
  /** From the steps before; none for an order that is opened again. */
  let pass: Pass | undefined
  /** The member is on the way to pay, or the order could not be written. */
  let isSettled = false

  const agentPhone = () => record.data!.source.project.jlr_phone
  const written = useWrittenOrder({
    entered: () => [customers.customer.value.personal_idcard_num, customers.phone.value, agentPhone()].join(),
    request: (id) => orderRequest(record.data!.source, customers.customer.value, id),
    written: (id) => pass && store.written(pass, id),
  })
  const { number, payState, update } = written
  const customers = useCustomers(update)
  const record = useRecord(load, ({ stored }) => {
    if (stored?.enterprise_bid_personal?.personal_idcard_num) written.note()
  })
  const view = computed(() => viewOf({ roles: user.handler, payState: payState.value, isPayer: query.share }))

  async function findPrice(source: OrderSource) {
    price.value = await readPrice(source)
  }

  async function load(): Promise<Opened | undefined> {
    await quietly(user.getHandler())
    const known = number.value ? readRecord(await api.company.getBriefInfo.post({ id: number.value })) : undefined
    const stored = pass ? undefined : known
    if (!pass && !stored) return
    const source = pass ? sourceOfPass(pass) : sourceOfOrder(stored!)
    source.project = reactive(source.project)
    const { project } = source
    const [fees, phone, staffTypes, records] = await Promise.all([
      readFees(source, number.value),
      readOwnPhone(),
      pass ? readFreeStaff(source, number.value) : '',
      pass && !pass.company?.own ? readRecords(source) : '',
    ])
    if (records) source.qua_ids = records
    await ifKnown(findPrice(source))
    if (isHandler(user.handler)) project.jlr_phone ||= phone

    const ordered = readPerson(known?.enterprise_bid_personal ?? {})
    await customers.open({
      roles: user.handler,
      hasOrder: () => Boolean(number.value),
      ordered: ordered.personal_idcard_num ? ordered : undefined,
      ownPhone: phone,
      pass,
    })
    return { source, facts: stored ? factsOf(stored) : factsOfProject(project, pass!.company), fees, staffTypes, stored }
  }

  /** The server may advise against it; the member decides. */
  async function isAdvised(isOnTop: () => boolean) {
    const { source, staffTypes } = record.data!
    const request = checkRequest(source, customers.customer.value, number.value, staffTypes)
    const advice = readRecord(await api.company.checkCooperate.post(request))
    if (!isOnTop()) return false
    return !advice || advice.state === 1 || confirm({ title: '温馨提示', content: advice.msg })
  }

  /** Resolves to whether the server has the order now. */
  async function place(way: Way, isOnTop: () => boolean) {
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
      payment_type: paymentTypes[way],
      need_pay_price: price.value,
      bid_id: number.value,
    })
    return true
  }

  /** Whether the order is paid as the server has it. */
  async function standsFor(way: Way) {
    const isUpToDate = await written.isUpToDate()
    const { paysDirectly, canEdit } = view.value
    return paysDirectly && way !== 'share' && (!canEdit || isUpToDate)
  }

  function checksOf(isPlaced: boolean) {
    if (!isPlaced) return orderChecks(agentPhone(), customers.customer.value)
    return view.value.canEdit ? phoneChecks(agentPhone(), customers.phone.value) : []
  }

  const { run: order, busy } = useTask(async (way: Way) => {
    const isOnTop = noteTopPage()
    const isPlaced = await standsFor(way)
    const notice = firstFailure(checksOf(isPlaced))
    if (notice) return toast(notice)
    if (!isPlaced && !((await isAdvised(isOnTop)) && (await place(way, isOnTop)))) return
    return way === 'share' ? share : openPayment
  })

  function openPayment() {
    isSettled = true
    openPage('cooperate/pay/pay', { id: number.value, isShare: query.share ? 1 : '' })
  }

  function share() {
    leadOn(SHARED_MS, () => openPage('meinfo/orderlist/orderlist'))
    shareToPay({ eid: record.data!.source.eid, bid: number.value, pay_state: payState.value })
  }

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
