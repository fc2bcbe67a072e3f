import { icons, type IconName } from '../../src/components/icons'
import { type Draw, label, line, svg } from './draw'

/** An icon of the app on a soft round ground: `badge/bell.svg`. */
export const drawBadge: Draw = ({ path }) => {
  const name = path.match(/badge\/(\w+)/)?.[1] as IconName
  return svg(96, 96, `<circle cx="24" cy="24" r="24" fill="#eaf1fe"/><g transform="translate(12 12)">${line(icons[name] ?? icons.star, '#0658e5')}</g>`, '0 0 48 48')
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
export const drawRules: Draw = () => svg(750, 1100, `<path fill="#fff" d="M0 0h750v1100H0z"/>
${label(375, 70, 44, '#e23a2b', '七日分享活动规则', 'text-anchor="middle" font-weight="600"')}
${rules.map((text, row) => {
    const isHead = /^[一二三]、/.test(text)
    return label(48, 170 + row * 84, isHead ? 34 : 29, isHead ? '#1d2129' : '#4e5969', text, isHead ? 'font-weight="600"' : '')
  }).join('')}`)
