declare module '@/composables/records/useChanges' {
  interface Topics {
    goodsReviews: true
  }
}

/** What a buyer says of goods as a whole. */
export const verdicts = [
  { value: 3, title: '好评', face: '😊' },
  { value: 2, title: '中评', face: '😐' },
  { value: 1, title: '差评', face: '😞' },
] as const

export const verdictOf = (score: unknown) => verdicts.find(({ value }) => value === Number(score))?.title
