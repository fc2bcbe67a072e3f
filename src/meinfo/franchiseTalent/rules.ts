interface Section {
  title: string
  lines: string[]
  /** Of the image store. */
  picture?: string
}

/** What promoters earn, and for what. */
export const sections: Section[] = [
  {
    title: '一、直推奖励（1 元/人）',
    lines: ['每直接邀请一位新用户，奖励1元。', '新用户须在凌晨3:00至8:00注册，活动期间发布简历或职位，并在活动中抽中红包，方为有效。'],
  },
  {
    title: '二、间推奖励（1 元/人）',
    lines: [
      '您邀请的用户把Velmora网二维码分享到真实的工友群，并带来一位满足全部直推条件的新用户，您再得1元。',
      '每天须向客服提交至少10张新用户分享到群聊的截图，分享时间为每天3:00至8:00。',
      '群须真实且不少于100人，截图须显示群名称、群人数、分享内容和发送时间；审核通过后计入当天。',
    ],
    picture: 'wechat/images/me/franchiseTalent/tgy6.png',
  },
  { title: '三、结算规则', lines: ['累计满400位有效新用户后开始结算。'] },
  { title: '四、活动时间', lines: ['2026年3月4日至2026年4月3日（农历正月十六至二月十六），为期一个月。'] },
]
