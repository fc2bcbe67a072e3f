/** The app on a phone is alone with its storage. */
export const followOtherTabs = (_isReplaced: () => boolean) => {}
