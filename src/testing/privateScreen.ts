/** The plug-in that hides the screen, for unit tests. */
export const hideScreen = (_hidden: boolean) => {}
