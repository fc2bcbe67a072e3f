import type { Device } from '../device'

/** Texts by key; they stay when the app stops. What finds no room is lost, and nobody hears of it. */
export const storage = ({ stored, isFull }: Device) => ({
  getItem: (key: string) => stored.get(key) ?? null,
  setItem: (key: string, value: string) => void (isFull || stored.set(key, value)),
  removeItem: (key: string) => void stored.delete(key),
  clear: () => stored.clear(),
  getLength: () => stored.size,
  key: (index: number) => [...stored.keys()][index],
})
