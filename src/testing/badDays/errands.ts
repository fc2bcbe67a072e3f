import { reactive } from 'vue'
import { needResult } from '@/api/answers'
import type { Endpoint } from '@/api/endpoint'
import { endpoints as platform } from '@/api/endpoints/all'
import { BALANCE } from '@/composables/payment/mallPayable'
import type { PayableKind, PayMethod } from '@/composables/payment/payables'
import { endpoints as mall } from '@/mall/endpoints/all'
import type { PaymentStart } from '@/mall/endpoints/orders'
import { pages } from '../uni'
import { app } from './app'
import type { Errand, User } from './user'

/** All that is marked in the endpoint tables. */
export const writes = Object.entries({ platform, mall }).flatMap(([server, groups]) =>
  Object.entries(groups).flatMap(([group, rows]) =>
    Object.entries(rows as Record<string, Endpoint>).flatMap(([name, row]) => (row.adds ? [{ server, group, name, row }] : [])),
  ),
)

type Write = (typeof writes)[number]
type Send = (data: object) => Promise<unknown>
type Calls = Record<string, Record<string, Record<string, Send & Record<string, Send>>>>

const callOf = ({ server, group, name, row: { form } }: Write) => {
  const call = (app as unknown as Calls)[server]![group]![name]!
  return form === 'call' ? call : call[form]!
}

function errandOf(
  write: Write,
  how: string,
  open: (send: (text: string) => Promise<unknown>, user: User) => ReturnType<Errand['open']>,
): Errand {
  const { path, adds } = write.row
  const about = { [adds!.of ?? 'about']: 7 }
  const done: string[] = []
  const isSent = (url: string) => url.endsWith(`/${path}`)
  return {
    name: `${write.group}.${write.name} ${how}`,
    done,
    textOf: (n) => (how === 'by a tap' ? '' : `text ${n}`),
    isSent,
    serve: (url, _, text) => (isSent(url) ? { id: done.push(text) } : done.map((text, index) => ({ ...about, text, id: index + 1 }))),
    open: (user) => open((text) => callOf(write)({ ...about, text }), user),
  }
}

export const byTap = (write: Write) =>
  errandOf(write, 'by a tap', (send, user) => {
    const { run } = app.useTask(async () => {
      await send('')
      user.learn()
    })
    return { send: () => run().catch(() => {}) }
  })

const inForm = (how: string, stays: boolean) => (write: Write) =>
  errandOf(write, how, (send, user) => {
    const form = reactive({ data: { text: '' } })
    const unsaved = app.useUnsavedForm(() => `${write.group} ${write.name}`, form)
    const { submit, leadOn } = app.useSubmit(() => send(form.data.text), { unsaved, stays })
    return {
      form,
      async send() {
        if (!(await submit())) return
        user.learn()
        if (stays) form.data = { text: '' }
        else leadOn()
      },
    }
  })

export const byForm = inForm('by a form', false)
export const byComment = inForm('by a form that stays', true)

const FIRST = 9001
const isQuestion = (url: string) => /(info|state)$/i.test(url)

/** Sells something for ¥9.90. Who opens its page again pays in the next way. */
export function saleOf(kind: PayableKind, ways: PayMethod[]): Errand {
  const done: string[] = []
  const orders: { text: string; isPaid?: boolean; isKnown?: boolean }[] = []
  /** Its number stands somewhere in what is sent, or in the address of the place to pay. */
  const numberIn = (data: object) => Number(/\b90\d\d\b/.exec(JSON.stringify(data))?.[0])
  let opened = 0

  function take(number: number) {
    const order = orders[number - FIRST]!
    if (!order.isPaid) done.push(order.text)
    order.isPaid = true
    return order
  }

  return {
    name: kind,
    done,
    textOf: (n) => `${kind} ${n}`,
    isSent: (url) => !isQuestion(url),
    serve(url, data, text) {
      const order_id = url.endsWith('create') ? FIRST - 1 + orders.push({ text }) : numberIn(data)
      if (data.pay_type === BALANCE) take(order_id).isKnown = true
      const { isKnown } = orders[order_id - FIRST]!
      const state = isKnown ? 20 : 10
      if (isQuestion(url)) return { pay_status: state, pay_state: state, status: isKnown }
      const page = `https://pay.test/${order_id}`
      const result = { order_id, jsConfig: { mweb_url: page } }
      return { order_id, status: isKnown ? 'SUCCESS' : 'PAY', result, acc_resp_fields: { code: page } }
    },
    takeMoney(place, tell) {
      const order = take(numberIn(place))
      tell(() => (order.isKnown = true))
    },
    open(user) {
      const method = ways[opened++ % ways.length]!
      const isAtCounter = kind === 'offline'
      const { offer, pay } = app.usePayment({ method, due: () => '9.90', isOpenEnded: isAtCounter, onPaid: () => void pages.pop() })
      offer(isAtCounter ? kind : user.wish!)

      let start: PaymentStart
      const atCounter = {
        async order(price: string) {
          const asked = { type: 3, from: 'weixinh5', price, money: price, pay_type: String(method) } as const
          start = needResult(await app.mall.money.offlineCreate(asked))
          return start.result?.order_id ?? ''
        },
        begun: () => app.payingPlace(start),
      }
      const order = async () => (await app.request('POST', 'create')).result.order_id
      return { send: () => pay({ kind, receipt: {}, ...(isAtCounter ? atCounter : { order }) }).catch(() => {}) }
    },
  }
}
