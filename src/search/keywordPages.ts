import { api } from '@/api'
import { readPage } from '@/api/answers'
import { roles } from '@/components/recruit/roles'
import { rememberJobSearch, rememberWorkerSearch, type WorkerSearch } from '@/components/recruit/searchHistory'
import { readStored } from '@/storage/storage'
import { BEIJING, type ChosenArea } from '@/utils/areas'

/** An earlier search as its chip shows it; one for workers also brings back its areas. */
export type PastSearch = Pick<WorkerSearch, 'searchName' | 'historyName'> & Partial<WorkerSearch>

interface KeywordPage {
  title: string
  keywordKey: 'searchName' | 'wokerSearchName'
  historyKey: 'searchHistryList' | 'workerSearchHistryList'
  history(): PastSearch[]
  remember(keyword: string): void
  suggest(typed: string): Promise<string[]>
  /** Keywords that the server proposes before anything is typed. */
  discover?(): Promise<string[]>
}

const wholeOfBeijing: ChosenArea & { active: boolean; isChoose: boolean } = {
  area_id: 2,
  area_name: '全北京市',
  area_parent_id: 1,
  area_deep: 2,
  province: '北京',
  province_id: 1,
  city: '北京市',
  city_id: 2,
  county: '',
  county_id: '',
  merger_name: '中国,北京,北京市',
  children: [],
  active: true,
  isChoose: true,
}

const jobs: KeywordPage = {
  title: roles[1].searchHint,
  keywordKey: roles[1].keywordKey,
  historyKey: roles[1].historyKey,
  history: () => (readStored('searchHistryList') || []).map((keyword) => ({ searchName: keyword, historyName: keyword })),
  remember: rememberJobSearch,
  suggest: async (typed) => (await api.search.type_word({ position_name: typed })).result ?? [],
  discover: async () => readPage(await api.search.search_findings()).rows.map((entry) => entry.type_name),
}

const workers: KeywordPage = {
  title: roles[2].searchHint,
  keywordKey: roles[2].keywordKey,
  historyKey: roles[2].historyKey,
  history: () => readStored('workerSearchHistryList') || [],
  remember(keyword) {
    const areas = readStored(roles[2].cityKey) || []
    const context = [readStored('workerHiddenTitle') || '', areas[0]?.area_name || BEIJING.area_name]
    rememberWorkerSearch(keyword, context, areas.length ? areas : [wholeOfBeijing])
  },
  suggest: async (typed) => readPage(await api.search.keyword_list({ keyword: typed })).rows.map((entry) => entry.keyword),
}

export const keywordPages = { jobs, workers }
