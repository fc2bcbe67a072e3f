import type { App } from 'vue'
import type { Loose } from './endpoint'

/** How a call ends that did not succeed. `code` is 0 when no answer came, or none that can be read. */
export class ApiFailure extends Error {
  override name = 'ApiFailure'

  constructor(
    readonly code: number,
    message: string,
    readonly result: Loose,
    /** The user has seen what went wrong; a caller need not say more. */
    readonly told: boolean,
  ) {
    super(message)
  }
}

const isTold = (reason: unknown) => reason instanceof ApiFailure && reason.told

/** Keeps failures that the user has been told of, and that nobody caught, out of the console. */
export function installFailureHandling(app: App) {
  app.config.errorHandler = (error) => {
    if (!isTold(error)) console.error(error)
  }
  if (typeof window !== 'undefined') {
    window.addEventListener('unhandledrejection', (event) => {
      if (isTold(event.reason)) event.preventDefault()
    })
  }
}
