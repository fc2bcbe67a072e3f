import { Hono } from 'hono'
import { html, raw } from 'hono/html'
import { db } from '../core/db'
import { signAgreement } from '../partners/settle'
import { documentByCode, documentHtml } from './documents'

const page = (title: string, content: unknown) => html`
  <!doctype html>
  <html lang="zh-CN">
    <head>
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <title>${title}</title>
      <style>
        body {
          margin: 0 auto;
          padding: 16px;
          max-width: 720px;
          font: 15px/1.7 sans-serif;
          color: #333;
        }
        img {
          width: 100%;
          border-radius: 8px;
        }
      </style>
    </head>
    <body>
      ${content}
    </body>
  </html>
`

/** What the app opens in its web view or in a browser of its own: documents, and the services of others. */
export const webPages = new Hono()
  .get('/map', (c) =>
    c.html(
      page(
        '地图',
        html`
          <h3>${c.req.query('name')}</h3>
          <p>${c.req.query('position')}</p>
          <img src="/map/v3/staticmap?size=710*440&location=${c.req.query('position')}" alt="" />
        `,
      ),
    ),
  )
  .get('/customer-chat', (c) =>
    c.html(
      page(
        '在线客服',
        html`
          <p>您好，请问有什么可以帮您？</p>
        `,
      ),
    ),
  )
  .get('/article', (c) =>
    c.html(
      page(
        'Velmora网',
        html`
          <h3>关注公众号，招工找活不错过</h3>
          <img src="/images/wechat/images/banner.png" alt="" />
        `,
      ),
    ),
  )
  .get('/agreement-sign', (c) =>
    c.html(
      page(
        '入驻签约',
        html`
          ${raw(documentHtml(16))}
          <form method="post">
            <button style="width: 100%; padding: 12px; border: 0; border-radius: 24px; background: #0658e5; color: #fff; font-size: 16px">
              同意并签署
            </button>
          </form>
        `,
      ),
    ),
  )
  .post('/agreement-sign', (c) => {
    signAgreement(db, c.req.query('reg'))
    return c.html(
      page(
        '入驻签约',
        html`
          <h3>签署成功</h3>
          <p>请返回查看入驻进度。</p>
        `,
      ),
    )
  })
  .get('/*', (c) => {
    const document = documentByCode(c.req.query('code'))
    return c.html(page(document.title, raw(document.html)))
  })
