import { api } from '@/api'
import { readRecord } from '@/api/answers'
import type { ApiResponse } from '@/api/endpoint'
import type { Id } from '@/api/types/values'
import type { RecordFact } from '@/components/records/RecordFacts.vue'
import { isImageUrl } from '@/utils/fileNames'
import { withUnit, yuan } from '@/utils/money'
import { DAY, secondsOf, timeOf, type Time } from '@/utils/time'
import type { Entry } from './lists'

type Section = { title: string } & ({ facts: RecordFact[] } | { entries: Entry[] } | { picture: string; missing: string })

/** A record as its own page shows it. */
interface Details {
  heading: string
  date: string
  tag?: string
  sections: Section[]
}

const shown =
  <Data extends object>(ask: (query: { id: Id }) => Promise<ApiResponse<Data>>, detailsOf: (data: Data) => Details) =>
  async (id: Id) => {
    const data = readRecord(await ask({ id }))
    return data && detailsOf(data)
  }

const dayText = (time: Time) => timeOf(time)?.format('YYYY-MM-DD') ?? ''

/** Whole days from one time to another; empty when one is missing. */
const daysBetween = (start: Time, end: Time) =>
  timeOf(start) && timeOf(end) ? String(Math.floor((secondsOf(end) - secondsOf(start)) / DAY)) : ''

/** Every object has a `constructor`, also without one from the server. */
const ownText = (value: unknown) => (typeof value === 'string' ? value : '')

/** The pages about one record, by their kind. */
export const detailKinds = {
  wonBid: {
    route: 'company/zb/info',
    title: '中标详情',
    load: shown(api.company.zb_info.post, (bid) => ({
      heading: bid.proName,
      date: dayText(bid.add_time),
      tag: bid.proType,
      sections: [
        {
          title: '中标详情',
          facts: [
            { label: '项目编号', value: bid.proNum },
            { label: '项目名称', value: bid.proName },
            { label: '项目属地', value: bid.base },
            { label: '总投资', value: bid.totalInvestment },
            { label: '中标金额', value: yuan(bid.winningBidAmount) },
            { label: '中标日期', value: bid.winningDate },
            { label: '税率', value: bid.tax },
            { label: '联营合作人', value: ownText(bid.constructor) },
            { label: '建筑师等级', value: bid.constructorLevel },
            { label: '签订日期', value: bid.signingDate },
            { label: '工期', value: withUnit(daysBetween(bid.startDate, bid.completionDate), '天') },
            { label: '竣工日期', value: dayText(bid.completionDate) },
            { label: '签订地点', value: bid.signPlace },
          ],
        },
        ...(bid.sgts
          ? [
              {
                title: '施工图审查',
                entries: bid.sgts.map((review): Entry => ({
                  title: review.designUnitName,
                  lines: [
                    ['审查完成日期', review.reviewCompletionDate],
                    ['施工图审查合格书编号', review.drawingCertificateNumber],
                    ['勘察单位名称', review.surveyUnitName],
                  ],
                })),
              },
            ]
          : []),
        ...(bid.jgba
          ? [
              {
                title: '竣工备案',
                entries: bid.jgba.map((filing): Entry => ({
                  title: `竣工备案编号：${filing.completionRecordNo}`,
                  lines: [
                    ['省级竣工备案编号', filing.provincialCompletionRecordNo],
                    ['开工日期', filing.actualStartDate],
                    ['竣工验收日期', filing.actualCompletionAcceptanceDate],
                  ],
                })),
              },
            ]
          : []),
      ],
    })),
  },
  honour: {
    route: 'company/rongyu/info',
    title: '荣誉详情',
    load: shown(api.company.ryxx_info.post, (honour) => ({
      heading: honour.ryname,
      date: honour.rydate,
      tag: honour.ffjg,
      sections: [
        {
          title: '相关详情',
          facts: [
            { label: '相关工程', value: honour.gongcheng },
            { label: '荣誉名称', value: honour.ryname },
            { label: '荣誉时间', value: honour.rydate },
            { label: '项目经理', value: honour.jingli },
            { label: '信息来源', value: honour.laiyuan },
          ],
        },
        {
          title: '荣誉快照',
          // Older records keep it among the attachments.
          picture: honour.kuaizhao || (isImageUrl(honour.otherfile ?? '') ? honour.otherfile : ''),
          missing: '暂无荣誉快照',
        },
      ],
    })),
  },
  integrity: {
    route: 'company/chengxin/info',
    title: '诚信详情',
    load: shown(api.company.cx_info.post, (decision) => ({
      heading: decision.reasons,
      date: decision.decisionDate,
      tag: decision.creditIcon,
      sections: [
        {
          title: '相关详情',
          facts: [
            { label: '诚信记录编号', value: decision.integrityRecordNo },
            { label: '决定内容', value: decision.decisionContent },
            { label: '实施部门', value: decision.implementationDepartment },
            { label: '发布有效期', value: decision.publishValidityPeriod },
            { label: '文号', value: decision.documentDumber },
          ],
        },
      ],
    })),
  },
} satisfies Record<string, { route: `company/${string}/info`; title: string; load: (id: Id) => Promise<Details | undefined> }>
