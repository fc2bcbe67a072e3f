import { attempt, type Outcome } from './outcome'

/** Reads a code with the camera; gives its text, or the page that it stands for. */
export const readCode = (): Promise<Outcome<string>> =>
  attempt(async () => {
    const { path, result } = await uni.scanCode({ onlyFromCamera: true })
    return path || result
  })
