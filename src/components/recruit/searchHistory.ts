import { readStored, writeStored } from '@/storage/storage'
import type { Stored } from '@/storage/storedKeys'
import type { ChosenArea } from '@/utils/areas'

/** A search for workers, with the areas that it was made in. */
export interface WorkerSearch {
  searchName: string
  /** What the history shows: keyword, post and city. */
  historyName: string
  activeList: ChosenArea[]
}

/** Puts an entry first unless the history has it. */
function remember<Key extends 'searchHistryList' | 'workerSearchHistryList'>(
  key: Key,
  entry: Stored<Key>[number],
  isSame: (other: Stored<Key>[number]) => boolean,
) {
  const history = (readStored(key) ?? []) as Stored<Key>[number][]
  if (!history.some(isSame)) writeStored(key, [entry, ...history] as Stored<Key>)
}

export function rememberJobSearch(keyword: string) {
  remember('searchHistryList', keyword, (other) => other === keyword)
}

/** `context` is what the search was about: the hidden title of an own post, and the city. */
export function rememberWorkerSearch(searchName: string, context: string[], activeList: ChosenArea[]) {
  const historyName = [searchName, ...context].filter(Boolean).join(' | ')
  const entry: WorkerSearch = { searchName, historyName, activeList }
  remember('workerSearchHistryList', entry, (other) => other.historyName === historyName)
}
