/** The tables behind it are slow to build: they load with the first text. */
export async function inflate(data: Uint8Array) {
  const { decompressSync, strFromU8 } = await import('fflate')
  return strFromU8(decompressSync(data))
}
