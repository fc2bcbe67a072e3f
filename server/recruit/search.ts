import { endpoints } from '../../src/api/endpoints/all'
import { handle } from '../core/handle'
import { recommendedTypes, workTypes } from './workTypes'

const { search } = endpoints

const open = { guest: true } as const

const found = ['钢结构安装工', '装修木工', '贴砖工', '塔吊司机', '消防工', '光伏安装工', '安全员', '幕墙安装工']

handle(search.search_findings, () => [...Object.keys(recommendedTypes).slice(0, 4), ...found].map((type_name) => ({ type_name })), open)

/** Work types that begin with the typed text. */
handle(
  search.type_word,
  ({ query }) =>
    workTypes
      .map(({ job_name }) => job_name)
      .filter((name) => name.startsWith(String(query.position_name)) && name !== query.position_name)
      .slice(0, 10),
  open,
)

/** Work types that go with the typed text, for worker searches and as chips over the results. */
handle(
  search.keyword_list,
  ({ query }) => {
    const keyword = String(query.keyword)
    const named = workTypes.filter(({ job_name }) => job_name.includes(keyword))
    const related = workTypes.filter((type) => !named.includes(type) && named.some(({ job_parent }) => job_parent === type.job_parent))
    return [...named, ...related].slice(0, 10).map(({ id, job_name }) => ({ keyword: job_name, type_id: id }))
  },
  open,
)
