import { Hono } from 'hono'
import { html } from 'hono/html'
import { md5 } from 'js-md5'
import type { PaymentPage } from '../../src/api/types/orders'
import { type Db, db } from '../core/db'

/** An order, as the page of the payment service shows it. */
interface Bill {
  title: string
  price: string
  isPaid: boolean
  settle: () => void
}

type FindBill = (db: Db, id: number) => Bill | undefined

const kinds = new Map<string, FindBill>()

/** Lets orders of this kind be paid; gives what an app is answered that begins a payment. */
export function takePayments(kind: string, find: FindBill) {
  kinds.set(kind, find)
  return (id: number): PaymentPage => ({ acc_resp_fields: { code: `/pay/${kind}/${id}` } })
}

const page = ({ title, price, isPaid }: Bill) => html`
  <!doctype html>
  <html lang="zh-CN">
    <head>
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <title>支付宝</title>
      <style>
        body {
          margin: 0;
          padding: 56px 24px;
          background: #fff;
          color: #1d2129;
          font: 16px/1.6 sans-serif;
          text-align: center;
        }
        h1 {
          margin: 8px 0 48px;
          font-size: 40px;
        }
        button {
          display: block;
          width: 100%;
          height: 48px;
          margin-top: 16px;
          border: 0;
          border-radius: 24px;
          font-size: 17px;
        }
        .pay {
          background: #1677ff;
          color: #fff;
        }
      </style>
    </head>
    <body>
      <div>${title}</div>
      <h1>¥${price}</h1>
      ${
        isPaid
          ? html`
              <p>支付成功，请返回应用</p>
            `
          : html`
              <button class="pay" onclick="leave('支付成功，请返回应用', fetch('', { method: 'POST' }))">确认支付</button>
              <button onclick="leave('已取消，请返回应用')">取消支付</button>
            `
      }
      <script>
        async function leave(notice, paid) {
          await paid
          document.body.textContent = notice
          // The app shows this page in a frame when it runs in a browser.
          parent.postMessage({ type: 'WEB_INVOKE_APPSERVICE', data: { name: 'navigateBack', arg: {} } }, '*')
        }
      </script>
    </body>
  </html>
`

/** Of what a shop's form says of its order. */
export const signatureOf = (biz_content: string) => md5(`${biz_content} of this shop`)

const billOf = (kind: string, id: string) => kinds.get(kind)?.(db, Number(id))

/** Stands for the payment service. */
export const payments = new Hono()
  .get('/:kind/:id', (c) => {
    const bill = billOf(c.req.param('kind'), c.req.param('id'))
    const { biz_content, sign } = c.req.query()
    if (biz_content && sign !== signatureOf(biz_content)) return c.text('验签出错', 400)
    return bill ? c.html(page(bill)) : c.notFound()
  })
  .post('/:kind/:id', (c) => {
    const bill = billOf(c.req.param('kind'), c.req.param('id'))
    if (!bill) return c.notFound()
    if (!bill.isPaid) bill.settle()
    return c.json({})
  })
