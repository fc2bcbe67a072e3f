/** What greets a member on the job board, each of them once a launch. */
type Greeting = 'promoter' | 'registration' | 'week'

const shown = new Set<Greeting>()

/** True the first time. */
export function showOnce(greeting: Greeting) {
  if (shown.has(greeting)) return false
  shown.add(greeting)
  return true
}

export const wasShown = (greeting: Greeting) => shown.has(greeting)

/** It may come again, as when the member applies to become a promoter. */
export const forgetShown = (greeting: Greeting) => void shown.delete(greeting)
