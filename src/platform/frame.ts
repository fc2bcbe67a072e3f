import { pause } from '@/utils/time'

/** Resolves once the screen has had time to draw what stands on the page now. */
export const drawn = () => pause(50)
