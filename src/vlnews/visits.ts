import type { Visits } from '@/testing/visits'

export const visits: Visits = {
  'vlnews/newsDetail/index': { query: { id: 1 } },
}
