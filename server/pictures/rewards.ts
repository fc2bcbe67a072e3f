import { icons, type IconName } from '../../src/components/icons'
import { codeSquares } from '../../src/utils/qrCode'
import { type Draw, label, line, shade, svg } from './draw'

/** An icon of the app on a soft round ground: `badge/bell.svg`. */
export const drawBadge: Draw = ({ path }) => {
  const name = path.match(/badge\/(\w+)/)?.[1] as IconName
  return svg(
    96,
    96,
    `<circle cx="24" cy="24" r="24" fill="#eaf1fe"/><g transform="translate(12 12)">${line(icons[name] ?? icons.star, '#0658e5')}</g>`,
    '0 0 48 48',
  )
}

const rules = [
  '一、活动内容',
  '连续七天分享小程序，每天可得一份奖励。',
  '第1、3、6天可抽现金红包，其余各天得免费权益。',
  '七天全部完成，另得一次转盘抽奖机会。',
  '二、领取方式',
  '现金红包请在24小时内到小程序中领取。',
  '免费权益自动存入“我的权益”。',
  '三、其他说明',
  '每人每天分享一次有效，次日零点重新计算。',
  '以不正当方式参与的，平台有权取消其奖励。',
]

/** The rules of the seven days, as tall as they are. */
export const drawRules: Draw = () =>
  svg(
    750,
    1100,
    `<path fill="#fff" d="M0 0h750v1100H0z"/>
${label(375, 70, 44, '#e23a2b', '七日分享活动规则', 'text-anchor="middle" font-weight="600"')}
${rules
  .map((text, row) => {
    const isHead = /^[一二三]、/.test(text)
    return label(48, 170 + row * 84, isHead ? 34 : 29, isHead ? '#1d2129' : '#4e5969', text, isHead ? 'font-weight="600"' : '')
  })
  .join('')}`,
  )

/** A poster with a white place for the member's code; the second style is red, its place smaller. */
export const drawInvitePoster: Draw = ({ path }) => {
  const isSecond = /codebanner[24]/.test(path)
  const [from, to] = isSecond ? ['#ff8a5c', '#e23a2b'] : ['#4d8dff', '#0658e5']
  const [x, y, side] = isSecond ? [75, 350, 200] : [58, 290, 240]
  return svg(
    702,
    1200,
    `<defs>${shade('fall', from, to, true)}</defs><path fill="url(#fall)" d="M0 0h351v600H0z"/>
<circle cx="300" cy="60" r="110" fill="#fff" opacity=".08"/><circle cx="30" cy="230" r="80" fill="#fff" opacity=".08"/>
${label(175, 66, 20, '#fff', 'Velmora网 · 建筑招聘')}${label(175, 130, 44, '#fff', '招工找活', 'text-anchor="middle" font-weight="700"')}
${label(175, 190, 24, '#fff', isSecond ? '注册即抽现金红包' : '免费发布 免费联系')}
<rect x="${x}" y="${y}" width="${side}" height="${side}" rx="14" fill="#fff"/>${label(175, 574, 16, '#fff', '微信扫一扫 立即加入')}`,
    '0 0 351 600',
  )
}

function inviteOf(name: string, origin: string) {
  const { size, squares } = codeSquares(`${origin}/`)
  return `${label(38, 63, 14, '#fff', name, 'font-weight="600"')}<svg x="74" y="225" width="96" height="96" viewBox="0 0 ${size} ${size}">${squares}</svg>`
}

/** An invitation card, on which the app writes who invites to what; with a name as it was saved. */
export const drawInviteCard: Draw = ({ name, origin }) =>
  svg(
    630,
    976,
    `<defs>${shade('fall', '#4d8dff', '#0658e5', true)}</defs>
<path fill="url(#fall)" d="M0 0h244v378H0z"/><rect x="24" y="112" width="196" height="240" rx="12" fill="#fff"/>
${label(122, 148, 18, '#1d2129', '邀您加入Velmora网', 'text-anchor="middle" font-weight="600"')}${label(122, 178, 11, '#4e5969', '招工找活，免费联系')}
${label(122, 336, 9, '#6b7785', '微信扫码加入')}${name && inviteOf(name, origin)}`,
    '0 0 244 378',
  )

/** How the screenshot of a share to a group has to look. */
export const drawGroupShare: Draw = () =>
  svg(
    690,
    500,
    `<path fill="#ededed" d="M0 0h690v500H0z"/><path fill="#fff" d="M0 0h690v84H0z"/>
${label(345, 42, 30, '#1d2129', '济南木工交流群(186)', 'text-anchor="middle" font-weight="600"')}
${label(345, 122, 22, '#6b7785', '上午6:30')}
<rect x="590" y="156" width="72" height="72" rx="10" fill="#4d8dff"/><rect x="190" y="156" width="380" height="250" rx="12" fill="#fff"/>
${label(380, 190, 24, '#1d2129', 'Velmora网，免费的招聘求职平台')}<rect x="214" y="216" width="332" height="166" rx="10" fill="#eaf1fe"/>
${label(380, 300, 44, '#0658e5', '招工找活', 'text-anchor="middle" font-weight="700"')}
${label(345, 458, 24, '#e23a2b', '群名称、群人数、发送时间、分享内容都要看得见')}`,
  )
