import { endpoints } from '../../src/api/endpoints/all'
import { clockText, day, unixNow } from '../core/clock'
import { idList } from '../core/fields'
import { fail, handle } from '../core/handle'

const { index } = endpoints

const subjects: [title: string, tag: string][] = [
  ['全国建筑工地陆续复工，技术工人需求上涨', '行业动态'],
  ['装配式建筑占新建面积比例再创新高', '行业动态'],
  ['多地出台农民工工资保障新办法', '政策法规'],
  ['一图看懂施工总承包资质新标准', '政策法规'],
  ['春季施工安全检查重点有哪些', '安全生产'],
  ['钢筋工、木工日工资水平调查发布', '用工行情'],
  ['高处作业十条提醒，每一条都关系生命', '安全生产'],
  ['智慧工地：一部手机管好一个项目', '科技创新'],
  ['工程款结算常见的五个误区', '经营管理'],
  ['这座跨江大桥今天合龙', '重点工程'],
  ['建筑垃圾再利用，老城区改造的新办法', '绿色建筑'],
  ['塔吊司机的一天', '人物故事'],
]

const publishedAt = (id: number) => unixNow() - id * day * 1.3

const articles = Array.from({ length: 34 }, (_, place) => {
  const [title, tag] = subjects[place % subjects.length]!
  const id = place + 1
  return { id, title, tag, tag_url: '', banner: `/images/site/${id}.png` }
})

const shown = (article: (typeof articles)[number]) => ({ ...article, create_time: clockText(publishedAt(article.id)).slice(0, 10) })

handle(
  index.newsList,
  ({ query }) => {
    const hidden = idList(query.notin_id)
    const found = articles.filter(({ id }) => !hidden.includes(id))
    const size = Number(query.list_row) || 10
    const start = (Math.max(Number(query.page), 1) - 1) * size
    return { data: found.slice(start, start + size).map(shown), total: found.length, last_page: Math.ceil(found.length / size) }
  },
  { guest: true },
)

handle(
  index.newsInfo,
  ({ query }) => {
    const article = articles.find(({ id }) => id === Number(query.id)) ?? fail(100, '新闻不存在')
    return {
      ...shown(article),
      read_num: 1200 + article.id * 37,
      content: [
        `<p>${article.title}。记者从施工现场了解到，各项目部正按计划推进，工人陆续到岗。</p>`,
        `<p><img src="${article.banner}" style="width:100%"></p>`,
        '<h3>现场怎么说</h3>',
        '<p>项目负责人表示，今年工期紧、任务重，钢筋、木工、混凝土等班组都在扩充人手，平台上的招工信息能让双方更快对接。</p>',
        '<p>业内人士提醒，签订书面合同、实名进场、按月结算，是保障工人权益的三个关键环节。</p>',
        '<h3>接下来</h3>',
        '<p>主管部门将继续开展检查，督促企业落实工资专用账户和安全教育制度。</p>',
      ].join(''),
    }
  },
  { guest: true },
)
