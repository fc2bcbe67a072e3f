export const isImageUrl = (url: string) => /\.(jpg|jpeg|png|gif|bmp|webp)$/i.test(url)

/** The last part of an address or path, without its query. */
export const fileNameOf = (address: string) => {
  const name = address.split(/[?#]/)[0]!.split('/').at(-1)!
  try {
    return decodeURIComponent(name)
  } catch {
    return name
  }
}

/** "a/Plan.PDF" → "pdf" */
export const extensionOf = (address: string) => fileNameOf(address).split('.').at(-1)!.toLowerCase()

const documentKinds = 'pdf doc docx wps xls xlsx et csv ppt pptx dps txt rtf ofd dwg dxf zip rar 7z jpg jpeg png gif bmp webp'.split(' ')

/** Is it to be read? Another member may have sent an app, or a page with script, under any name. */
export const isDocument = (path: string) => documentKinds.includes(extensionOf(path))

/** The files of a record, as servers write them: addresses joined by ",", or a list. */
export type Files = string | (string | { url: string })[] | null | undefined

export const filesIn = (files: Files): string[] =>
  (typeof files === 'string' ? files.split(',') : (files ?? []))
    .map((file) => (typeof file === 'string' ? file : file.url)?.trim())
    .filter(Boolean)

export const documentsFirst = (files: string[]) => [...files.filter((file) => !isImageUrl(file)), ...files.filter(isImageUrl)]
