import { expect, test } from 'vitest'
import { addressOfForm, payingPlace } from './mallPayable'

test("builds the address that a payment's form leads to, and takes none that is not https", () => {
  const fields = '<input type="hidden" name="biz" value="{&quot;sum&quot;:&quot;8&amp;9&quot;}"><input type=submit>'
  expect(
    addressOfForm(
      `<form id="pay" action="https://pay.example/gateway?charset=utf-8" method="post">${fields}</form><script>evil()</script>`,
    ),
  ).toBe('https://pay.example/gateway?charset=utf-8&biz=%7B%22sum%22%3A%228%269%22%7D')
  const escaped = `<input type='hidden' name='biz' value='{"subject":"O&apos;Neill > 8&#039;&#39;"}'/>`
  expect(addressOfForm(`<form action='https://pay.example'>${escaped}</form>`)).toBe(
    `https://pay.example?biz=${encodeURIComponent(`{"subject":"O'Neill > 8''"}`)}`,
  )
  expect([
    addressOfForm('<form action="javascript:alert(1)">'),
    addressOfForm('<form action="http://pay.example">'),
    addressOfForm(undefined),
  ]).toEqual([undefined, undefined, undefined])
})

test.each([
  { name: 'taken from the balance', start: { status: 'SUCCESS' }, place: undefined },
  {
    name: 'goes on at WeChat',
    start: { status: 'WECHAT_H5_PAY', result: { jsConfig: { mweb_url: 'https://wx.example' } } },
    place: { webPage: 'https://wx.example' },
  },
  {
    name: 'goes on in WeChat itself',
    start: { status: 'WECHAT_PAY', result: { jsConfig: { prepayid: 'wx1' } } },
    place: { weChat: { prepayid: 'wx1' } },
  },
])('$name', ({ start, place }) => expect(payingPlace(start)).toEqual(place))

test('a payment that is refused, or leads nowhere, is a failure', () => {
  expect(() => payingPlace({ status: 'PAY_DEFICIENCY', msg: '余额不足' })).toThrow('余额不足')
  expect(() => payingPlace({ status: 'ALIPAY_PAY' })).toThrow('支付失败')
})
