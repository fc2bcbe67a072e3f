import { ref, type Ref } from 'vue'
import { roles } from '@/components/recruit/roles'
import { rememberJobSearch, rememberWorkerSearch } from '@/components/recruit/searchHistory'
import { openPage } from '@/navigation/navigate'
import { toast } from '@/screen/feedback'
import { readStored, writeStored } from '@/storage/storage'
import type { RoleNumber } from '@/store/status'
import type { ChosenArea } from '@/utils/areas'
import type { PostTab } from './useBoardTabs'

/** The search field of the board: the last keyword, or suggestions that take turns. */
export function useSearchField(role: Ref<RoleNumber>, areas: Ref<ChosenArea[]>, post: () => PostTab) {
  const keyword = ref('')
  const suggestions = ref<string[]>([])
  const turn = ref(0)

  /** The suggestion in sight becomes the keyword. */
  function takeSuggestion() {
    const suggestion = suggestions.value[turn.value]
    if (!suggestion) return
    keyword.value = suggestion
    writeStored('searchName', suggestion)
    rememberJobSearch(suggestion)
  }

  return {
    keyword,
    suggestions,
    turn,

    read() {
      keyword.value = readStored(roles[role.value].keywordKey) || ''
      suggestions.value = role.value === 2 ? [] : readStored('searchList') || []
      turn.value = 0
    },

    /** Opens the page where a keyword is typed. */
    open() {
      if (role.value !== 2) {
        takeSuggestion()
        openPage('search/workSearch/index')
        return
      }
      writeStored('workerHiddenTitle', post().hidden_title)
      writeStored('workerCityName', areas.value[0]?.area_name ?? '')
      openPage('search/workerSearch/index')
    },

    /** Searches at once. */
    search() {
      if (!keyword.value) return toast('搜索内容不能为空')
      if (role.value === 1) takeSuggestion()
      if (role.value === 2) {
        const context = [post().hidden_title, areas.value[0]?.area_name ?? '']
        rememberWorkerSearch(keyword.value, context, areas.value)
      }
      openPage('search/work/index', { name: keyword.value })
    },
  }
}

export type SearchField = ReturnType<typeof useSearchField>
