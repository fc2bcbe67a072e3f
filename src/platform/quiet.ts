import { pause } from '@/utils/time'

/** The script runs beside the screen and never holds it up: only the start's own requests go first. */
export const untilQuiet = () => pause(3000)
