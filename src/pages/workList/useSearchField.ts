import { ref, type Ref } from 'vue'
import { roles } from '@/components/recruit/roles'
import type { RoleNumber } from '@/store'
import type { AreaEntry } from '@/utils/areas'
import { toast } from '@/utils/feedback'
import { openPage } from '@/utils/navigate'
import { readStored, writeStored } from '@/utils/storage'
import type { PostTab } from './useBoardTabs'

interface WorkerSearch {
  historyName: string
  searchName: string
  activeList: Partial<AreaEntry>[]
}

/** Puts an entry first unless the history has it. */
function remember<Entry>(key: string, entry: Entry, same: (other: Entry) => boolean) {
  const history = readStored<Entry[]>(key) || []
  if (!history.some(same)) writeStored(key, [entry, ...history])
}

/** The search field of the board: the last keyword, or suggestions that take turns. */
export function useSearchField(role: Ref<RoleNumber>, areas: Ref<Partial<AreaEntry>[]>, post: Ref<PostTab>) {
  const keyword = ref('')
  const suggestions = ref<string[]>([])
  const turn = ref(0)

  function rememberJobSearch() {
    remember('searchHistryList', keyword.value, (other) => other === keyword.value)
  }

  function rememberWorkerSearch() {
    const historyName = [keyword.value, post.value.id && post.value.hidden_title, areas.value[0]?.area_name]
      .filter(Boolean)
      .join(' | ')
    const entry: WorkerSearch = { activeList: areas.value, historyName, searchName: keyword.value }
    remember('workerSearchHistryList', entry, (other) => other.historyName === historyName)
  }

  return {
    keyword,
    suggestions,
    turn,

    read() {
      keyword.value = readStored(roles[role.value].keywordKey) || ''
      suggestions.value = role.value === 2 ? [] : readStored<string[]>('searchList') || []
      turn.value = 0
    },

    /** Opens the page where a keyword is typed. */
    open() {
      if (role.value === 2) {
        writeStored('workerHiddenTitle', post.value.hidden_title)
        writeStored('workerCityName', areas.value[0]?.area_name ?? '')
        openPage('/search/workerSearch/index')
        return
      }
      const suggestion = suggestions.value[turn.value]
      if (suggestion) {
        keyword.value = suggestion
        writeStored('searchName', suggestion)
        rememberJobSearch()
      }
      openPage('/search/workSearch/index')
    },

    /** Searches at once. */
    search() {
      if (!keyword.value) return toast('搜索内容不能为空')
      const suggestion = suggestions.value[turn.value]
      if (role.value === 2) rememberWorkerSearch()
      else if (role.value === 1 && suggestion) {
        keyword.value = suggestion
        writeStored('searchName', suggestion)
        rememberJobSearch()
      }
      openPage('/search/work/index', { name: keyword.value })
    },
  }
}
