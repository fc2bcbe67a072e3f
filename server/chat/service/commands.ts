import type { Connection } from './connections'

interface Command<Query> {
  query: Query
  /** Who asks. */
  userID: string
  connection: Connection
}

type Answer<Query> = (command: Command<Query>) => object | void

const answers = new Map<string, Answer<unknown>>()

/** Answers a command of the chat client. All others get a bare OK, which is enough for it. */
export const answer = <Query = unknown>(name: string, how: Answer<Query>) => void answers.set(name, how as Answer<unknown>)

export const answerTo = (name: string) => answers.get(name)
