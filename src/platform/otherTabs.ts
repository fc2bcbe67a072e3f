/** The app on a phone is alone with its storage. */
export const followOtherTabs = (_isReplaced: () => boolean) => {}

/** It is always the one that the user looks at. */
export const isInSight = () => true
export const untilTurnedTo = async () => {}
