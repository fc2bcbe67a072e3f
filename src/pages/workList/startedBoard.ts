import { useBoard } from './useBoard'

function start() {
  const board = useBoard()
  board.area.restore(board.role.value)
  return { board, posts: board.reload() }
}

let started: ReturnType<typeof start> | undefined

/** Asks for the first posts at the start of the app, while the page's code still loads. */
export function startBoard() {
  started = start()
}

/** The board that has been started, or a new one; `posts` settles when its first page is there. */
export function takeBoard() {
  const board = started ?? start()
  started = undefined
  return board
}
