import type { SettleApplication } from '@/api/types/settling'
import type { IconName } from '@/components/icons'

type Tone = 'soft' | 'ok' | 'urgent'

interface Step {
  title: string
  lines: string[]
  tone?: Tone
}

/** How an application stands: in a word, then step by step. */
export interface Outcome {
  icon: IconName
  tone: Tone
  status: string
  steps: Step[]
}

export const applicationKinds: Record<number, string | undefined> = {
  1: '建设企业入驻',
  2: '建材商城入驻',
  3: '城市合伙人入驻',
  4: '经理人入驻',
  5: '机械租赁入驻',
  6: '培训考试入驻',
  7: '资质服务入驻',
  8: '图文店升级',
}

const MANAGER = 4

const submitted = ({ add_time }: SettleApplication): Step => ({ title: '入驻资料平台审核', lines: [`提交时间：${add_time ?? '-'}`] })

const byState: Record<number, ((application: SettleApplication) => Outcome) | undefined> = {
  1: ({ add_time }) => ({
    icon: 'clock',
    tone: 'soft',
    status: '平台审核中',
    steps: [
      {
        title: '入驻资料提交成功',
        lines: [
          '预估1～3个工作日完成审核，可登录管理端小程序查看审核进度，也可以登录网页企业、商家端查看审核进度，或留意平台发送到审核进度短信',
          `提交时间：${add_time ?? '-'}`,
        ],
      },
    ],
  }),
  2: (application) => ({
    icon: 'check',
    tone: 'ok',
    status: '平台审核通过',
    steps: [
      submitted(application),
      {
        title: '平台审核通过',
        lines: [
          application.type === MANAGER
            ? '您的经理人入驻申请已经审核通过，请您登录小程序或者pc端查看。'
            : '可登录管理端小程序查看、管理店铺，也可以登录网页企业、商家端查看',
          `通过时间：${application.tg_time || '-'}`,
        ],
        tone: 'ok',
      },
    ],
  }),
  3: (application) => ({
    icon: 'close',
    tone: 'urgent',
    status: '平台审核不通过',
    steps: [
      submitted(application),
      {
        title: '平台审核不通过',
        lines: [`驳回原因：${application.fail_reason || application.bh_note || '-'}`, `驳回时间：${application.bh_time || '-'}`],
        tone: 'urgent',
      },
    ],
  }),
}

export const outcomeOf = (application: SettleApplication) => byState[application.state]?.(application)

const RECEIVED = 'Velmora网平台已经收到您的入驻意向！我们将尽快安排'

/** What a submitted intention is told, by what it is for. */
const intentions: Record<number, { title: string; status?: string; text: string } | undefined> = {
  2: { title: '建筑企业入驻', text: `${RECEIVED}工作人员与您取得联系，跟您商讨入驻其他事项并签约入驻合同，请您耐心等待！` },
  3: {
    title: '服务中心入驻',
    status: '入驻意向提交成功！',
    text: `${RECEIVED}工作人员与您取得联系，跟您商讨入驻其他事项，请您耐心等待！`,
  },
  4: { title: '图文店升级', text: `${RECEIVED}城市服务中心工作人员与您取得联系，跟您商讨入驻其他事项，请您耐心等待！` },
}

const WITHOUT_TIME = 1

export function intentionOutcome(type: number, add_time: string): Outcome & { title: string } {
  const { title, status = '恭喜入驻成功！', text } = intentions[type] ?? { title: '入驻成功', text: '' }
  const lines = [text, `提交时间：${add_time}`].filter(Boolean)
  return { title, icon: 'check', tone: 'ok', status, steps: type === WITHOUT_TIME ? [] : [{ title: '', lines }] }
}
