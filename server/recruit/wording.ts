import type { Random } from '../core/random'
import type { Some } from '../core/rows'
import type { Spot } from '../invent/spots'
import { codes } from './codes'
import type { PostRow } from './postData'

interface Subject {
  spot: Spot
  rows: Some<PostRow>
  /** What there is to do, a line each. */
  duties: string[]
  /** Paid by the day, not a driver or one of the staff. */
  isCraft: boolean
}

/** Talk of pay that fits the way the post is paid, by method code. */
const payWords = [
  [],
  ['工资一天一结，当天现场发', '日结不拖欠，干满十个工起可预支', '按天算工，每周六统一结账', '当天下班转账'],
  ['每月15号发上月工资，银行代发', '月休两天，满勤有奖', '工资按月打卡，不压工资', '试用三天，合适签合同，月底发薪'],
  ['按实际完成量结算，月进度付八成，验收后付清', '多劳多得，十天量一次', '单价一次谈好，中途不变', '量完即结'],
  ['工价按手艺面谈', '电话沟通后现场看活定价', '工资面议，熟练工从优', '价格好说，先看手艺'],
]

const lodging = [
  '包吃住，四人一间有空调',
  '提供住宿，食堂一天三餐20元',
  '包住不包吃，宿舍离工地步行5分钟',
  '吃住自理，有餐补',
  '管中午一顿饭',
  '住宿免费，被褥自带',
  '夫妻可安排单间',
  '包吃包住，热水洗衣机都有',
  '不提供住宿，附近师傅优先',
  '板房宿舍，水电免费',
]
const hours = [
  '早六点半到晚六点，中午休息两小时',
  '每天9小时，加班另算',
  '上下午各四个半小时',
  '白班为主，偶尔加班到九点',
  '雨天休息，不影响月底结算',
  '长白班，周日轮休',
  '按量干活，时间自己安排',
]
const demands = [
  '年龄18到55岁，身体健康',
  '带身份证进场，统一买保险',
  '有同类项目经验优先',
  '服从现场管理，戴好安全帽',
  '需实名制登记和入场安全教育',
  '有证的请带上原件',
]
const craftDemands = ['自带手头工具', '不收学徒，熟手来', '两人以上结伴来可以安排在一起', '男女不限，能吃苦', '60岁以下，无高血压']
const staffDemands = ['持证优先', '能长期稳定工作', '责任心强', '能适应现场环境']
const stages = [
  '主体已经到十层',
  '刚开工',
  '马上进入抢工阶段',
  '精装修阶段',
  '年底交付',
  '工作面已经全部打开',
  '材料已到场',
  '活稳定，干完接下一个标段',
  '甲方付款及时',
  '前面班组已撤场，缺人',
  '工期紧但不赶夜',
]
const calls = ['有意请直接打电话', '电话联系，微信同号', '中介勿扰', '诚心找活的来电', '人满即止', '可以先到现场看看', '晚八点前都能接电话']
const terms = [
  '包工包辅料，主材甲供',
  '清包工，机具自带',
  '含税含管理费',
  '进场付一成，按月进度付七成五，验收付到九成七',
  '需提供近两年同类业绩',
  '班组人数不少于15人',
  '质保金百分之三，一年退还',
  '可先看图纸再报价',
  '允许分段承接',
  '需签合同并办理实名制',
]

const types = (rows: PostRow[]) => rows.map((row) => row.type_name).join('、')

/** Job posts from a single line to a full notice. */
export function writeNotice(random: Random, { spot, rows, duties, isCraft }: Subject): string {
  const place = spot.city_text + spot.site
  const duty = random.pick(duties)
  const pay = random.pick(payWords[rows[0].method]!)
  const head = codes.people_num[rows[0].people_num]
  const asked = [...demands, ...(isCraft ? craftDemands : staffDemands)]
  switch (random.int(0, 7)) {
    case 0:
      return `${spot.site}招${types(rows)}${head}，${pay}，${random.pick(lodging)}。`
    case 1:
      return `${duty}。${pay}。`
    case 2:
      return `${place}，${random.pick(stages)}。${duty}。${random.pick(lodging)}，${random.pick(calls)}。`
    case 3:
      return `急需${types(rows)}${head}，${random.pick(asked)}。${duty}，${pay}。${random.pick(hours)}。`
    case 4:
      return `${random.pick(stages)}，现补充${types(rows)}。` + `${random.some(asked, 2).join('，')}；${random.pick(lodging)}；${pay}。`
    case 5:
      return `${duty}；${random.pick(hours)}；${random.pick(lodging)}。${random.pick(calls)}。`
    case 6:
      return [
        `工作内容：${duty}`,
        `工资结算：${pay}`,
        `食宿：${random.pick(lodging)}`,
        `要求：${random.some(asked, random.int(1, 3)).join('，')}`,
      ].join('\n')
    default:
      return [
        `${spot.site}位于${spot.city_value}${spot.city_text}，${random.pick(stages)}，现招${types(rows)}，共需${head}。`,
        `一、工作内容\n${random.some(duties, 3).join('；\n')}。`,
        `二、待遇\n${pay}；${random.pick(lodging)}；${random.pick(hours)}。`,
        `三、要求\n${random.some(asked, 4).join('；')}。`,
        `${random.pick(calls)}。`,
      ].join('\n')
  }
}

/** Offers of a whole piece of work to a team. */
export function writeTender(random: Random, { spot, rows, duties }: Subject): string {
  const amount = `${random.int(8, 260) * 100}平方`
  const place = spot.city_text + spot.site
  const duty = random.pick(duties)
  switch (random.int(0, 3)) {
    case 0:
      return `${types(rows)}分项找队伍，工程量约${amount}，${random.pick(terms)}。`
    case 1:
      return `${random.pick(stages)}，现将${types(rows)}部分外包，${duty}。${random.some(terms, 2).join('，')}。`
    case 2:
      return `工程量：约${amount}\n施工内容：${duty}\n合作方式：${random.some(terms, 2).join('，')}\n${random.pick(calls)}`
    default:
      return `${place}${types(rows)}劳务分包，${random.some(terms, 3).join('；')}。${random.pick(calls)}。`
  }
}
