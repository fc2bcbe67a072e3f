/** Texts by key; they stay when the app stops. */
export const storage = (items: Map<string, string>) => ({
  getItem: (key: string) => items.get(key) ?? null,
  setItem: (key: string, value: string) => void items.set(key, value),
  removeItem: (key: string) => void items.delete(key),
  clear: () => items.clear(),
  getLength: () => items.size,
  key: (index: number) => [...items.keys()][index],
})
