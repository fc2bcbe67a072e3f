import { expect, test } from 'vitest'
import { readPastedAddress } from './pastedAddress'

const expected = { real_name: '王建国', phone: '13800000001', province: '山东省', city: '济南市', district: '历下区', detail: '奥体中路1号中建项目部' }

test.each([
  ['山东省济南市历下区奥体中路1号中建项目部 王建国 13800000001'],
  ['收货人：王建国\n手机号：138 0000 0001\n所在地区：山东省济南市历下区\n详细地址：奥体中路1号中建项目部'],
  ['王建国，138-0000-0001，山东省 济南市 历下区 奥体中路1号中建项目部'],
])('%s', (text) => expect(readPastedAddress(text)).toEqual(expected))
