const steps: Record<number, string> = {
  20: '待完善',
  30: '签约中',
  40: '入网审核中',
  60: '分账开通中',
  70: '分账关系绑定中',
  75: '等待开通支付',
  80: '待交付',
  90: '已交付使用',
}

/** How far an accepted company has come on the platform. */
export const corpStep = (status: number | string) => steps[Number(status)] ?? ''
