import type { JointRequestDetail } from '@/api/types/office'
import { openingDay } from '@/components/cooperation/orderFacts'
import type { Fact } from '@/components/FactList.vue'
import { showFiles } from '@/components/showFiles'
import type { Files } from '@/utils/fileNames'
import { withUnit, yuan } from '@/utils/money'
import { isSent, letterState } from '../requests/requestTexts'

interface FactGroup {
  title: string
  facts: Fact[]
  /** Of the labels, where one is long. */
  width?: string
}

const namesIn = (names: string | undefined) => (names ?? '').split(',').filter(Boolean)

const UNPAID = 10
const answers = ['未授权', '拒绝授权', '同意授权']
const editions = { 1: '(电子版)', 2: '(原版)' } as Record<number, string>

const ordinals = ['首', '二', '三', '四', '五', '六', '七', '八', '九']
const ordinal = (index: number) => ordinals[index] ?? `第${index + 1}`

function paymentMethod({ payment_code }: JointRequestDetail['info']) {
  if (!payment_code) return ''
  return payment_code === 'wxpay_xcx' ? '微信支付' : '支付宝支付'
}

const fileFact = (label: string, files: Files): Fact => ({ label, value: '查看文件', action: () => showFiles(files, label) })

export const projectFacts = ({ info, shouquanren: customer }: JointRequestDetail): FactGroup[] => [
  {
    title: '项目信息',
    facts: [
      { label: '项目编号', value: info.pro_num },
      { label: '项目名称', value: info.pro_name },
      { label: '发标单位/地区', value: info.pro_unit || info.pro_address },
      ...(info.type === 1 ? [{ label: '开标日期', value: openingDay(info.bid_date) }] : []),
      { label: '发标金额', value: yuan(info.bid_price) },
      info.pro_file?.length ? fileFact('招标文件', info.pro_file) : { label: '招标文件' },
    ],
  },
  {
    title: '联营合作人',
    facts: [
      { label: '联营合作人姓名', value: customer?.name },
      { label: '联营合作人身份证', value: customer?.personal_id },
      { label: '合作次数', value: String(customer?.bid_count ?? '') },
      { label: '合作业绩', value: yuan(customer?.bid_fee_count) },
    ],
  },
  {
    title: '服务费信息',
    facts: [
      { label: '服务费金额', value: yuan(info.service_fee) },
      info.pay_state === UNPAID
        ? { label: '付款状态', value: '未付款', tone: 'urgent' }
        : { label: '付款状态', value: '已付款', tone: 'ok' },
      { label: '付款方式', value: paymentMethod(info) },
      { label: '付款时间', value: info.payment_time },
    ],
  },
]

export const qualificationFacts = ({ info }: JointRequestDetail): FactGroup[] => [
  {
    title: '企业资质',
    facts: [
      { label: '所需资质', value: namesIn(info.qualifications) },
      { label: '授权状态', value: answers[info.is_use] },
      { label: '授权书', value: letterState(info) + (isSent(info) ? '' : (editions[info.power_type] ?? '')) },
    ],
  },
  {
    title: '人员资质',
    width: '320rpx',
    facts: [
      {
        label: '要求项目经理无在建项目',
        value: info.personnel && (info.personal_no_build === 1 ? '要求' : '无要求'),
      },
      { label: '所需资质', value: namesIn(info.personnel) },
    ],
  },
]

export const resultFacts = ({ info, shigonghetong, payment_price_arr: due, price_time_arr: paid }: JointRequestDetail): FactGroup[] => [
  {
    title: '中标信息',
    facts: [
      info.state === 2 ? { label: '中标结果', value: '已中标', tone: 'ok' } : { label: '中标结果', value: '未中标' },
      fileFact('施工合同', shigonghetong),
      { label: '施工金额', value: yuan(info.bid_fee) },
      { label: '工程管理费', value: yuan(info.plat_fee_total) },
    ],
  },
  {
    title: '应打款情况',
    facts: [
      { label: '应打款次数', value: info.confirm_price_num ? `${info.confirm_price_num}次` : '' },
      ...(due ?? []).map((amount, index) => ({ label: `${ordinal(index)}次应打款金额`, value: yuan(amount) })),
    ],
  },
  ...(paid?.length ? paid : [undefined]).map((payment, index) => ({
    title: payment ? `${ordinal(index)}次打款` : '实际打款情况',
    facts: payment
      ? [
          { label: '实际打款金额', value: yuan(payment.payment_price) },
          { label: '平台确认金额', value: yuan(payment.price_amount) },
          { label: '平台收费比例', value: withUnit(payment.rate, '%') },
          { label: '打款时间', value: payment.price_time },
        ]
      : [{ label: '打款记录', value: '无' }],
  })),
]
