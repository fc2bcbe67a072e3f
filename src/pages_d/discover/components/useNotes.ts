import { onScopeDispose, type WatchSource } from 'vue'
import { readRecord } from '@/api/answers'
import { useMallList } from '@/composables/lists/useMallList'
import { afterLogin } from '@/composables/records/useChanges'
import { useSideRecord } from '@/composables/records/useRecord'
import { mall } from '@/mall/api'
import type { Note, NoteQuery } from '@/mall/endpoints/notes'

type Listener = (matches: (note: Note) => boolean, fields: Partial<Note>) => void
const listeners = new Set<Listener>()

/** Shows what a tap has changed on notes wherever an open page has them. */
export const changeNotes: Listener = (matches, fields) => listeners.forEach((listener) => listener(matches, fields))
export const changeNote = (id: number, fields: Partial<Note>) => changeNotes((note) => note.id === id, fields)

export function whenNotesChange(listener: Listener) {
  listeners.add(listener)
  onScopeDispose(() => listeners.delete(listener))
}

/** A list of notes that stays true to what is done with them elsewhere. */
export function useNoteList(query: () => NoteQuery, options: { limit?: number; by?: WatchSource[] } = {}) {
  const list = useMallList<Note>((paging) => mall.notes.communityListApi({ ...query(), ...paging }), { ...options, key: ({ id }) => id })
  whenNotesChange((matches, fields) => list.rows.some(matches) && list.update(matches, fields))
  afterLogin(() => list.total !== undefined && list.renew())
  return list
}

/** What the operator has opened: without an answer everything, and the server refuses what isn't. */
export function useNoteSettings() {
  const settings = useSideRecord(async () => readRecord(await mall.notes.communityConfigApi()))
  settings.load()
  return {
    settings,
    allows: (name: 'community_status' | 'community_comment_status' | 'community_comment_add') =>
      settings.data ? Boolean(settings.data[name]) : Boolean(settings.failure),
  }
}
