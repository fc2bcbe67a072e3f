interface Query {
  pageType: number
  from: string
  name: string
  sign_service_id: string
}

/** What the page is for, by how it was opened. */
export function entryOf({ pageType, from, name, sign_service_id }: Query) {
  const addsCard = pageType === 1
  /** A service centre signs its contract; the identity may be another one's. */
  const signsFor = sign_service_id
  return {
    addsCard,
    signsFor,
    showsCard: addsCard || Boolean(signsFor) || from === 'expert',
    needsCard: addsCard || Boolean(signsFor),
    locks: !signsFor && !name,
    applies: from === 'share',
    returns: pageType === 2 || from === 'share',
  }
}
