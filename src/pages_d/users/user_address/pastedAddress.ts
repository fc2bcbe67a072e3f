import { parseChineseAddress } from '@/utils/address'

const phone = /1[3-9]\d{9}/
const name = /^[\u4e00-\u9fa5·]{2,4}$/
const labels = /(收货人|收件人|联系人|姓名|手机号码?|电话|联系方式|所在地区|详细地址|收货地址|地址)[:：]?/g

/** Who and where, out of a text as people send it: in any order, with or without labels. */
export function readPastedAddress(text: string) {
  const found = text.replace(/[\s-]+(?=\d{4})/g, '').match(phone)?.[0] ?? ''
  const parts = text.replace(/(1[3-9]\d)[\s-]?(\d{4})[\s-]?(\d{4})/, ' ').replace(labels, ' ').split(/[\s,，;；]+/).filter(Boolean)
  const real_name = parts.find((part) => name.test(part) && !/[省市区县]$/.test(part)) ?? ''
  const { province = '', city = '', district = '', detailAddress = '' } = parseChineseAddress(parts.filter((part) => part !== real_name).join(''))
  return { real_name, phone: found, province, city, district, detail: detailAddress }
}
