import { attempt, type Outcome } from './outcome'

/** Reads a code with the camera; gives its text. */
export const readCode = (): Promise<Outcome<string>> =>
  attempt(async () => (await uni.scanCode({ onlyFromCamera: true })).result)
