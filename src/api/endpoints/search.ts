import { call } from '../endpoint'
import type { None } from '../types/values'

export const search = {
  search_findings: call<None, { type_name: string }[]>('GET', 'job_member_resume/search_findings'),
  type_word: call<{ position_name: string }, string[]>('GET', 'job_member_resume/type_word'),
  keyword_list: call<{ keyword: string }, { keyword: string }[]>('GET', 'job_member_resume/keyword_list'),
}
