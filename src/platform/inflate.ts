import { fflate } from 'virtual:later'

/** The text that was compressed by gzip or zlib. */
export async function inflate(data: Uint8Array) {
  const { decompressSync, strFromU8 } = fflate()
  return strFromU8(decompressSync(data))
}
