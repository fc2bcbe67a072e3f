type Options = Omit<PlusZipCompressImageOptions, 'format'> & { dst: string }

/** Writes a picture anew as a JPEG; gives its place, and its size in bytes. */
export const jpegCopy = (options: Options) =>
  new Promise<{ path: string; size: number }>((resolve, reject) =>
    plus.zip.compressImage({ ...options, format: 'jpg' }, ({ size }) => resolve({ path: options.dst, size }), reject),
  )
