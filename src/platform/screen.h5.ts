export const lockPortrait = () => {}
export const setBadge = (_count: number) => {}
export const hideScreen = (_hidden: boolean) => {}
