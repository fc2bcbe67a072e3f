import { pause } from '@/utils/time'

let resolve = () => {}
const shown = new Promise<void>((done) => (resolve = done))

/** Pages that a start leads to call it once their content is there. */
export const firstScreenShown = () => resolve()

const LONGEST_WAIT_MS = 4000

/** The rest of the start-up waits for the first screen, but not for ever. */
export const afterFirstScreen = () => Promise.race([shown, pause(LONGEST_WAIT_MS)])
