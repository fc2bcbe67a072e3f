import { api } from '@/api'
import { quietly } from '@/api/failure'
import { roleOf, roles } from '@/components/recruit/roles'
import { useStatusStore } from '@/store/status'
import { emptyFilter, jobListQuery, PAGE_SIZE, resumeListQuery } from './boardQuery'
import { useBoardArea } from './useBoardArea'

type Ask<Query, Answer> = (query: Query) => Promise<Answer>

/** On its way since the start of the app. */
let early: { ask: unknown; query: string; answer: Promise<unknown> } | undefined

function askEarly<Query, Answer>(ask: Ask<Query, Answer>, query: Query) {
  const answer = ask(query)
  // The list that takes the answer tells of its failure.
  quietly(answer)
  early = { ask, query: JSON.stringify(query), answer }
}

/** Asks for the first posts, or workers, while the code of their page still loads. */
export function askForFirstPage() {
  const role = roleOf(useStatusStore().recruitId)
  const filter = emptyFilter()
  useBoardArea(filter).restore(role)
  if (roles[role].lists === 'jobs') askEarly(api.work.jobList.get, jobListQuery(filter, 1, PAGE_SIZE))
  else askEarly(api.work.job_resume_list, resumeListQuery(filter, 1, PAGE_SIZE))
}

/** Asks for a page of the board, unless it is the first one and on its way. */
export function askForPage<Query, Answer>(ask: Ask<Query, Answer>, query: Query) {
  const first = early
  early = undefined
  const isSame = first?.ask === ask && first.query === JSON.stringify(query)
  return isSame ? (first.answer as Promise<Answer>) : ask(query)
}
