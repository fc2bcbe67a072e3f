import type { AreaEntry } from '@/utils/areas'

const phone = /(?:\+?86[\s-]?)?(1[3-9]\d)[\s-]?(\d{4})[\s-]?(\d{4})/
const labels = /(收货人|收件人|联系人|姓名|手机号码?|电话|联系方式|所在地区|详细地址|收货地址|地址)[:：]?/g
const person = /^[\u4e00-\u9fa5·]{2,4}$/
const place = /[省市区县旗州盟镇乡村路街道巷弄号楼栋幢室园厦院部厂站店]$/

const DISTRICT = 3
const kinds = /(省|市|地区|[壮回]族自治区|维吾尔自治区|自治区|特别行政区)$/
/** "济南大学" and "南京西路" are in no city that they name. */
const isNameOfPlace = /^[东西南北中]{0,2}(路|街|道|大|巷|村|镇|乡|里|公寓|小区|花园)/

/** What follows the area's name, in full or as "济南", at the beginning of the text. */
function afterName(text: string, { area_name, area_deep }: AreaEntry) {
  if (text.startsWith(area_name)) return text.slice(area_name.length)
  const short = area_name.replace(kinds, '')
  const rest = text.slice(short.length)
  return area_deep < DISTRICT && text.startsWith(short) && !isNameOfPlace.test(rest) ? rest : undefined
}

/** Every area that the text can begin with; it may leave out those around it. */
const readings = (text: string, areas: AreaEntry[] = []): { area: AreaEntry; rest: string }[] =>
  areas.flatMap((area) => {
    const rest = afterName(text, area)
    const found = rest === undefined ? [] : [{ area, rest }, ...readings(rest, area.children)]
    return [...found, ...readings(text, area.children)]
  })

/** The smallest area that explains most of the text: several if cities have districts of that name. */
function areasIn(text: string, tree: AreaEntry[]) {
  const found = readings(text, tree)
  const rest = found.reduce((shortest, { rest }) => (rest.length < shortest.length ? rest : shortest), text)
  const fitting = found.filter((each) => each.rest === rest).map(({ area }) => area)
  const deepest = Math.max(...fitting.map(({ area_deep }) => area_deep))
  return { rest, areas: [...new Set(fitting.filter(({ area_deep }) => area_deep === deepest))] }
}

/**
 * Who and where, out of a text as people send it: in any order, with or without labels. Without an area in it a
 * street is in `here`, and so is a district whose name others have; `area` is null if it may be anywhere.
 */
export function readPastedAddress(text: string, tree: AreaEntry[], here?: string) {
  const [whole, ...digits] = phone.exec(text) ?? []
  const sides = (whole ? text.split(whole) : [text]).map((side) =>
    side
      .replace(labels, ' ')
      .split(/[\s,，;；]+/)
      .filter(Boolean),
  )
  const isPerson = (part: string) => person.test(part) && !place.test(part) && areasIn(part, tree).rest !== ''
  // It stands next to the number.
  const real_name = [...sides[0]!.slice().reverse(), ...sides.slice(1).flat()].find(isPerson) ?? ''

  const line = sides
    .flat()
    .filter((part) => part !== real_name)
    .join('')
  const { areas, rest } = areasIn(line, tree)
  const area = areas.length > 1 ? (areas.find(({ city }) => city === here) ?? null) : areas[0]
  return { real_name, phone: digits.join(''), area, detail: area === null ? line : rest }
}
