import type { Random } from '../core/random'
import { inventDate } from './dates'
import { districtCode, pickCity } from './spots'

const surnames = [
  ...'王李张刘陈杨黄赵周吴徐孙马朱胡郭何高林罗郑梁谢宋唐许韩冯邓曹彭曾肖田董袁潘蒋蔡余杜叶程苏魏吕丁任沈姚卢姜崔钟谭陆汪范金石廖贾韦付方邹熊孟秦邱江尹薛闫段雷侯龙陶黎贺顾毛郝龚邵万钱严',
]
const maleNames = [
  '建国',
  '志强',
  '国庆',
  '海涛',
  '卫东',
  '永刚',
  '文斌',
  '立军',
  '春生',
  '德明',
  '光辉',
  '振华',
  '宏伟',
  '长江',
  '金龙',
  '庆丰',
  '少华',
  '小军',
  '玉林',
  '正平',
  '家豪',
  '俊杰',
  '浩然',
  '伟',
  '强',
  '磊',
  '勇',
  '斌',
  '鹏',
  '亮',
]
const femaleNames = [
  '秀兰',
  '桂英',
  '玉梅',
  '春燕',
  '丽华',
  '小红',
  '晓燕',
  '雪梅',
  '海霞',
  '美玲',
  '文静',
  '婷婷',
  '佳慧',
  '敏',
  '静',
  '娟',
  '芳',
  '艳',
  '丹',
  '莉',
]

/** 1 man, 2 woman. */
export type Sex = 1 | 2

const inventName = (random: Random, sex: Sex) => random.pick(surnames) + random.pick(sex === 1 ? maleNames : femaleNames)

// No network has numbers that begin like this: a call from a test reaches nobody.
const PREFIX = '154'

const inventPhone = (random: Random) => PREFIX + String(random.int(10_000_000, 99_999_999))

const weights = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2]

const checkDigit = (digits: string) => '10X98765432'[weights.reduce((sum, weight, index) => sum + weight * Number(digits[index]), 0) % 11]

export const isIdNumber = (text: string) => /^\d{17}[\dX]$/i.test(text) && checkDigit(text) === text.slice(17).toUpperCase()

/** For somebody born in a city on a day like "2001-05-30". */
function inventIdNumber(random: Random, city: string, birthday: string, sex: Sex) {
  const order = random.int(10, 499) * 2 + (sex === 1 ? 1 : 0)
  const digits = districtCode(random, city) + birthday.replace(/-/g, '') + String(order).padStart(3, '0')
  return digits + checkDigit(digits)
}

export interface Person {
  name: string
  sex: Sex
  birthday: string
  phone: string
  idNumber: string
}

/** What is known of the person stays; the rest is made up. */
export function inventPerson(random: Random, city = pickCity(random), known: Partial<Person> = {}): Person {
  const sex = known.sex ?? (random.chance(0.85) ? 1 : 2)
  const birthday = inventDate(random, 1966, 2003)
  return {
    name: inventName(random, sex),
    sex,
    birthday,
    phone: inventPhone(random),
    idNumber: inventIdNumber(random, city, birthday, sex),
    ...known,
  }
}
