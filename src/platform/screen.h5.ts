export const lockPortrait = () => {}
export const setBadge = (_count: number) => {}
