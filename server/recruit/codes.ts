/** Texts of the code fields of posts and resumes; code 0 is "not given". */
export const codes = {
  method: ['', '日结', '月结', '计量', '面议'],
  unit: ['', '日', '月', '件', '平方', '立方'],
  people_num: ['', '1-2人', '3-5人', '6-10人', '11-20人', '20人以上'],
  duration: ['', '1-4天', '5-14天', '15-30天', '1-2个月', '长期', '面议'],
  job_cycle: ['', '长期', '短期', '长短皆可'],
  job_mode: ['', '点工', '包工', '点包皆可'],
  job_personnel: ['', '个人', '班组', '突击队'],
  job_level: ['', '小工', '中工', '大工'],
}

export interface Pay {
  method: number
  start_salary: number | ''
  end_salary: number | ''
  unit: number
}

export const payText = ({ method, start_salary, end_salary, unit }: Pay) =>
  method === 4 ? '面议' : `${start_salary} - ${end_salary}元/${codes.unit[unit]}`

/** Yuan a month, as the salary filters compare it; null where pay has no monthly sum. */
export function monthlyPay({ method, start_salary, end_salary }: Pay): [number, number] | null {
  const days = { 1: 26, 2: 1 }[method]
  return days ? [Number(start_salary) * days, Number(end_salary) * days] : null
}
