import { useBoard } from './useBoard'

let started: ReturnType<typeof useBoard> | undefined

/** Asks for the first posts at the start of the app, while the page's code still loads. */
export function startBoard() {
  started = useBoard()
  started.catchUp()
}

/** The board that has been started, or a new one. */
export function takeBoard() {
  const board = started ?? useBoard()
  started = undefined
  return board
}
