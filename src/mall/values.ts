/** The page of a list that is asked for. */
export interface Paging {
  page?: number
  limit?: number
}
