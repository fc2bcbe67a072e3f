/** The script runs beside the screen and never holds it up: only the start's own requests go first. */
export const untilQuiet = () => new Promise<void>((resolve) => setTimeout(resolve, 3000))
