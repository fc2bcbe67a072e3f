const digits = ['', '一', '二', '三', '四', '五', '六', '七', '八', '九']
const places = ['', '十', '百', '千', '万', '十万', '百万', '千万', '亿']

/** Digit by digit: 1 一, 12 一十二, 105 一百十五. */
export const numberToChinese = (n: number) =>
  [...String(n)].map((digit, index, all) => digits[Number(digit)]! + places[all.length - 1 - index]!).join('')

/** "已中标(3)", as the tab of a list; the name alone while the count is unknown. */
export const withCount = (name: string, count: number | string | null | undefined) => ((count ?? '') === '' ? name : `${name}(${count})`)
