import { endpoints } from '../../src/api/endpoints/all'
import { requireFields } from '../core/fields'
import { handle } from '../core/handle'
import { pageOf } from '../core/paging'

const { me } = endpoints

const questions = [
  { title: '如何发布招工信息？', content: '在“管理”中点击“发布职位”，填写工种、人数和工资后提交，审核通过后即可展示。' },
  { title: '实名认证需要哪些材料？', content: '需要本人身份证正反面照片和一张本人名下的银行卡。' },
  { title: '为什么我的职位没有通过审核？', content: '职位描述中不能包含联系方式，工资需为真实待遇。请按提示修改后重新提交。' },
  { title: '拨打电话时对方看不到我的号码？', content: '平台使用虚拟号码保护双方隐私，通话结束后号码自动失效。' },
  { title: '如何申请开具发票？', content: '在“我的订单”中选择已支付的订单，点击“申请发票”，填写抬头后提交。' },
  { title: '忘记密码怎么办？', content: '在登录页点击“忘记密码”，通过短信验证码设置新密码。' },
]

handle(me.customerservice, ({ query }) => pageOf(questions, query), { guest: true })

handle(me.customerserviceBanner, () => ({ adv_code: '/images/site/12.png' }), { guest: true })

handle(me.feedbackType, () => ['功能建议', '内容报错', '信息不实', '费用问题', '举报', '其他'].map((name) => ({ name })), { guest: true })

handle(me.feedback, ({ query }) => {
  requireFields(query, { content: '请输入反馈内容' })
})
