/** On the screen, in px. */
export interface Place {
  left: number
  top: number
  width: number
  height: number
}

export interface GuideStep {
  /** Where the element is, if it is there. */
  place: () => Promise<Place | undefined>
  /** The middle part stands out. */
  text: [start: string, strong: string, end: string]
  /** What a tap on the element does. */
  run: () => unknown
}

/** What each menu is for, by its number. */
export const menuTips = [
  { number: 1, name: '企业资质', purpose: '，选择招标文件中要求的企业资质' },
  { number: 2, name: '选业绩', purpose: '筛选中标业绩符合条件的企业' },
  { number: 4, name: '备案地', purpose: '筛选符合招标项目所在施工地点的企业' },
  { number: 5, name: '人员资质', purpose: '选择招标文件中要求的项目经理人员资质' },
  { number: 6, name: '价格排序', purpose: '可将筛选出的符合条件的企业按授权费服务费进行排序' },
]
