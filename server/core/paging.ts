interface PageFields {
  page?: number | string
  page_size?: number | string
  pageSize?: number | string
}

/** A page of a list, as all lists of the platform answer. */
export function pageOf<Row>(rows: Row[], { page, page_size, pageSize }: PageFields) {
  const size = Number(page_size || pageSize) || 10
  const start = (Math.max(Number(page) || 1, 1) - 1) * size
  return { data: rows.slice(start, start + size), total: rows.length, last_page: Math.max(Math.ceil(rows.length / size), 1) }
}
