const bytesOf = (point: number) => (point < 0x80 ? 1 : point < 0x800 ? 2 : point < 0x10000 ? 3 : 4)

/** As much of a text as fits into so many bytes (UTF-8). */
export function fitting(text: string, most: number) {
  let bytes = 0
  let end = 0
  for (const sign of text) {
    bytes += bytesOf(sign.codePointAt(0)!)
    if (bytes > most) break
    end += sign.length
  }
  return text.slice(0, end)
}
