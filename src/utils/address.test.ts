import { expect, test } from 'vitest'
import { advancedRemoveDuplicates, parseChineseAddress, smartRemoveDuplicateAdministrativeNames } from './address'

test.each([
  ['广东省广州市天河区体育西路1号', ['广东省', '广州市', '天河区', '体育西路1号']],
  ['北京市朝阳区北京市朝阳区建国路', ['北京市', '北京市', '朝阳区', '建国路']],
  ['湖南省长沙县星沙镇', ['湖南省', undefined, '长沙县', '星沙镇']],
  ['山东省济南市市中区经十路', ['山东省', '济南市', undefined, '市中区经十路']],
  ['新疆维吾尔自治区乌鲁木齐市天山区', ['新疆维吾尔自治区', '乌鲁木齐市', '天山区', undefined]],
  ['', []],
])('splits %s', (text, [province, city, district, detailAddress]) => {
  expect(parseChineseAddress(text)).toEqual({ province, city, district, detailAddress })
})

test.each([
  ['北京市北京市朝阳区建国路', '北京市朝阳区建国路'],
  ['浙江省杭州市西湖区西湖区西湖区', '浙江省杭州市西湖区'],
  ['哈哈哈哈路', '哈哈哈哈路'],
])('names every place of %s once', (text, cleaned) => {
  expect(advancedRemoveDuplicates(text)).toBe(cleaned)
})

test('finds a repeated name that is not next to the first', () => {
  expect(smartRemoveDuplicateAdministrativeNames('广东省广州市天河区广东省广州市体育西路')).toBe('广东省广州市天河区体育西路')
})
