/** What the app calls and the oldest phones lack: web views from Chrome 70, the app's script engine, iOS from 13. */

function add(owner: object, name: string, value: unknown) {
  if (!(name in owner)) Object.defineProperty(owner, name, { value, writable: true, configurable: true })
}

add(Array.prototype, 'at', function at<Item>(this: Item[], index: number) {
  return this[index < 0 ? this.length + index : index]
})

add(Object, 'fromEntries', <Value>(entries: Iterable<[string, Value]>) => {
  const record: Record<string, Value> = {}
  for (const [key, value] of entries) record[key] = value
  return record
})

add(Promise, 'allSettled', (promises: Iterable<unknown>) =>
  Promise.all(
    Array.from(promises, (promise) =>
      Promise.resolve(promise).then(
        (value) => ({ status: 'fulfilled', value }),
        (reason) => ({ status: 'rejected', reason }),
      ),
    ),
  ),
)
