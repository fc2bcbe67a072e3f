/** The page of a list that is asked for. */
export interface PageOf {
  page?: number
  limit?: number
}
