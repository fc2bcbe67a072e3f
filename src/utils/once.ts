/** Asks until there is something, and keeps it for the run. Who asks meanwhile gets the same answer. */
export function once<Entry>(load: () => Promise<Entry[]>) {
  let asked: Promise<Entry[]> | undefined
  const forget = () => void (asked = undefined)

  return () => {
    if (!asked) {
      asked = load()
      asked.then((found) => found.length || forget(), forget)
    }
    return asked
  }
}
