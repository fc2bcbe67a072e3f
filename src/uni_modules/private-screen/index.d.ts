/** Keeps what is on the screen out of the system's list of open apps, on Android out of every picture of the screen. */
export function hideScreen(hidden: boolean): void
