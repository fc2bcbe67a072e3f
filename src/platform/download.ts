import { attempt, type Outcome } from './outcome'

export interface Download {
  /** A temporary place. */
  path: string
  status: number
}

/** Fetches a file; any answer of the server counts as done. */
export const download = (url: string, onPercent?: (percent: number) => void): Promise<Outcome<Download>> =>
  attempt(
    () =>
      new Promise<Download>((resolve, reject) => {
        const task = uni.downloadFile({
          url,
          success: ({ tempFilePath, statusCode }) => resolve({ path: tempFilePath, status: statusCode }),
          fail: reject,
        })
        if (onPercent) task.onProgressUpdate(({ progress }) => onPercent(progress))
      }),
  )
