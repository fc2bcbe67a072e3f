import { api } from '@/api'
import { readPage } from '@/api/answers'

/** The member's open posts, jobs and subcontracts, in their order. */
export async function openPosts(pageSize = 100) {
  const { rows } = readPage(await api.work.getJobListing({ page: 1, pageSize, status: 1, position_type: '1,2' }))
  return rows.map((post) => ({ ...post, jpt: post.jpt ?? [] }))
}
