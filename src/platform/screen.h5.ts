export const lockPortrait = () => {}
export const setBadge = (_count: number) => {}
export const hideContents = (_hidden: boolean) => {}
