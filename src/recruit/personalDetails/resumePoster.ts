import type { Drawing } from '@/components/poster/drawing'
import { checkTimestampDifference } from '@/utils/recruitDict'
import { dutyText, givenName, sexAndAge, type ShownResume } from './resumeTexts'

const DARK = '#383838'
const GREY = '#808080'
const MOST_TYPES = 4
/** Leaves room for the badge beside it. */
const NAME_WIDTH = 166

/** The poster of a resume, 300 × 450; it never tells the verified name. */
export function resumePoster({ resume, type, log_worker, log_boss }: ShownResume): Drawing[] {
  const text = (x: number, y: number, content: string, size = 12, colour = DARK, bold = false): Drawing => ({
    text: content,
    x,
    y,
    size,
    colour,
    bold,
  })
  const name = givenName(resume)
  const badge = Math.max(118, 76 + Math.min(name.length * 14, NAME_WIDTH))
  const heading = (y: number, content: string) => text(10, y, content, 14, DARK, true)

  return [
    { picture: 'wechat/images/recruit/share_haibao.png', x: 0, y: 0, width: 300, height: 450 },
    { picture: resume.member_avatar || 'app/avator/2.png', x: 10, y: 60, width: 48, height: 48, round: true },
    { ...text(68, 65, name, 14, DARK, true), width: NAME_WIDTH },
    ...(resume.name ? [{ box: '#fff4e3', x: badge, y: 62, width: 40, height: 18 }, text(badge + 5, 66, '已实名', 10, '#ff8d1a')] : []),
    text(68, 90, sexAndAge(resume), 12, GREY),
    { box: '#EDEDED', x: 10, y: 125, width: 270, height: 1 },
    text(10, 145, checkTimestampDifference(resume.active_time)),
    text(130, 145, `${log_worker || 0}次`),
    text(230, 145, `${log_boss || 0}次`),
    text(10, 168, '活跃状态', 12, GREY),
    text(108, 168, '近期查看岗位', 12, GREY),
    text(215, 168, '近期被查看', 12, GREY),
    text(218, 202, dutyText(resume), 12, GREY),
    heading(200, '工作地区'),
    { ...text(10, 230, resume.area || ''), width: 280 },
    heading(260, '求职期望'),
    {
      tags: type.slice(0, MOST_TYPES).map(({ job_name }) => job_name),
      x: 10,
      y: 290,
      height: 23,
      size: 12,
      box: '#F0F5FC',
      colour: DARK,
    },
  ]
}
