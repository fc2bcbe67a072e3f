import type { Sex } from '../invent/people'

interface Actor {
  phone: string
  name: string
  sex: Sex
  /** 1 looks for work, 2 hires. */
  role: 1 | 2
  about: string
}

/** The members a flow can log in as. All share one password. */
export const cast = {
  newcomer: { phone: '13800000001', name: '赵小军', sex: 1, role: 1, about: '新用户，没有简历' },
  worker: { phone: '13800000002', name: '周建国', sex: 1, role: 1, about: '求职者，简历完整（木工、瓦工）' },
  employer: { phone: '13800000003', name: '陈志强', sex: 1, role: 2, about: '招聘者，公司认证通过，有在招职位' },
  industryPending: { phone: '13800000004', name: '刘海涛', sex: 1, role: 2, about: '公司入驻停在选择行业' },
  sizePending: { phone: '13800000005', name: '孙丽华', sex: 2, role: 2, about: '公司入驻停在选择规模' },
  identityPending: { phone: '13800000006', name: '马国庆', sex: 1, role: 2, about: '公司入驻停在实名认证' },
  legalPersonPending: { phone: '13800000007', name: '高文斌', sex: 1, role: 2, about: '公司入驻等待法人授权' },
  officeOwner: { phone: '13800000008', name: '林振华', sex: 1, role: 2, about: '建筑企业会员，有智能办公室' },
  serviceCentre: { phone: '13800000009', name: '何晓燕', sex: 2, role: 2, about: '服务中心负责人' },
  serviceStaff: { phone: '13800000010', name: '罗少华', sex: 1, role: 2, about: '服务中心工作人员' },
  platformStaff: { phone: '13800000011', name: '谢文静', sex: 2, role: 2, about: '平台客服' },
  shopkeeper: { phone: '13800000012', name: '唐美玲', sex: 2, role: 2, about: '商城店长' },
  blacklisted: { phone: '13800000013', name: '冯永刚', sex: 1, role: 1, about: '已被拉入黑名单，可以申诉' },
  promoter: { phone: '13800000014', name: '郑海霞', sex: 2, role: 1, about: '推广员，申请已通过' },
  referrer: { phone: '13800000015', name: '宋正平', sex: 1, role: 2, about: '建企推荐人' },
  shopClerk: { phone: '13800000016', name: '梁雨桐', sex: 2, role: 2, about: '商城店员' },
  otherClerk: { phone: '13800000017', name: '袁志明', sex: 1, role: 2, about: '同一门店的另一名店员' },
  shopDriver: { phone: '13800000018', name: '何志强', sex: 1, role: 2, about: '门店配送员' },
  mallAdmin: { phone: '13800000019', name: '方敏', sex: 2, role: 2, about: '商城管理员' },
  storeInReview: { phone: '13800000021', name: '许志远', sex: 1, role: 2, about: '入驻申请审核中' },
  storeRefused: { phone: '13800000022', name: '韩雪梅', sex: 2, role: 2, about: '入驻申请被驳回' },
  storeToSign: { phone: '13800000023', name: '邓立新', sex: 1, role: 2, about: '入驻审核通过，合同待签署' },
  storeSigned: { phone: '13800000024', name: '曹桂兰', sex: 2, role: 2, about: '入驻完成，合同已签' },
} as const satisfies Record<string, Actor>

export type Part = keyof typeof cast

export const castPassword = 'abc123456'
