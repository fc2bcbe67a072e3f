export interface Address {
  province?: string
  city?: string
  district?: string
  detailAddress?: string
}

const provinceName = /[^市区县]{2,10}(?:省|自治区|特别行政区)/
const municipalities = ['北京市', '上海市', '天津市', '重庆市']

/** Recognised licences often repeat these; the last one is followed by the street. */
const repeatedPlaces = [
  '北京市西城区',
  '北京市东城区',
  '北京市朝阳区',
  '北京市海淀区',
  '上海市黄浦区',
  '上海市徐汇区',
  '天津市和平区',
  '重庆市渝中区',
]

const repeatedPairs = [/[^省市区县]{2,6}市[^省市区县]{2,6}区/g, /[^省市区县]{2,6}省[^省市区县]{2,6}市/g]

/** Splits "广东省广州市天河区体育西路1号"; a part that the text doesn't name is absent. */
export function parseChineseAddress(text: string): Address {
  const address: Address = {}
  let rest = keepLastOfRepeated(text || '').trim()

  const take = (name: RegExp) => {
    const found = rest.match(name)?.[0]
    if (found) rest = rest.split(found).join('')
    return found
  }
  const province = take(provinceName)
  const city = take(/[^省区县]{2,10}市(?!区|中区)/)
  const district = take(/[^省市县]{2,10}区(?!市)|[^省市区]{2,10}县/)
  const detailAddress = rest.trim()

  if (province) address.province = province
  if (city) address.city = city
  if (city && municipalities.includes(city)) address.province = city
  if (district) address.district = district
  if (detailAddress) address.detailAddress = detailAddress
  return address
}

function keepLastOfRepeated(text: string) {
  for (const place of repeatedPlaces) {
    while (text.indexOf(place) !== text.lastIndexOf(place)) text = text.replace(place, '')
  }
  for (const pair of repeatedPairs) {
    const seen = new Set<string>()
    for (const name of text.match(pair) ?? []) {
      if (seen.has(name)) text = text.replace(name, '')
      seen.add(name)
    }
  }
  return text
}

const administrativeName = /[省市区县乡镇村旗]|街道|自治州/

/** Cleans an address joined from province, city, district and a place that may name them again. */
export function advancedRemoveDuplicates(text: string): string {
  const once = (text || '').replace(/(.{2,15}?)\1+/g, (run, unit: string) => (administrativeName.test(unit) ? unit : run))
  return smartRemoveDuplicateAdministrativeNames(once)
}

const levels = [provinceName, /[^省区县]{2,10}市/, /[^省市县]{2,10}(?:区|县|自治县|旗|自治旗)/, /[^省市区县]{2,10}(?:乡|镇|街道)/]

/** Leaves the first of each province, city, district and township that the text names twice. */
export function smartRemoveDuplicateAdministrativeNames(text: string): string {
  for (const level of levels) {
    const seen = new Set<string>()
    text = (text || '').replace(new RegExp(level, 'g'), (name) => {
      if (seen.has(name)) return ''
      seen.add(name)
      return name
    })
  }
  return text.trim()
}
