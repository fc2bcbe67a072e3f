import { decompressSync, strFromU8 } from 'fflate'

/** The text that was compressed by gzip or zlib. */
export const inflate = async (data: Uint8Array) => strFromU8(decompressSync(data))
