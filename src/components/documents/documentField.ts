/** Swept by the framework at every start, as are the photos that it takes. */
const FOLDER = 'uniapp_temp_documents'
/** Larger files are copied in parts: a phone has little memory. */
const PART = 3 * 2 ** 20
const LONGEST_NAME = 60

let count = 0

/**
 * Lays a field for files over the element and opens it at once, where the phone lets a page do so. It runs where the page is
 * drawn, and copies what the user picks to where the app can read it. Tells of `read` as that begins, then of `picked` or `unreadable`.
 */
export function openField(root: HTMLElement) {
  const field = document.createElement('input')
  const tell = (event: string, detail: object = {}) => root.dispatchEvent(new CustomEvent(event, { detail }))

  async function give() {
    const files = [...(field.files ?? [])]
    if (!files.length) return
    field.disabled = true
    tell('read')
    try {
      const copies = []
      for (const file of files) copies.push({ path: await copy(file), name: file.name })
      tell('picked', { files: copies })
    } catch {
      tell('unreadable')
    }
    Object.assign(field, { value: '', disabled: false })
  }

  Object.assign(field, { type: 'file', multiple: Number(root.dataset.count) > 1, className: 'field' })
  field.setAttribute('aria-label', '选择文件')
  field.addEventListener('change', give)
  field.addEventListener('cancel', () => tell('left'))
  root.append(field)
  field.click()
}

async function copy(file: File) {
  const place = `${Date.now()}_${++count}`
  const name = file.name.replace(/[^\w.\u4e00-\u9fff-]/g, '_').slice(-LONGEST_NAME)
  const doc = await call<PlusIoDirectoryEntry>((then, fail) => plus.io.resolveLocalFileSystemURL('_doc', then, fail))
  const folder = await folderIn(await folderIn(doc, FOLDER), place)
  const entry = await call<PlusIoFileEntry>((then, fail) => folder.getFile(name, { create: true }, then, fail))
  for (let at = 0; at < file.size; at += PART) await write(entry, at, await base64Of(file.slice(at, at + PART)))
  const { size } = await call<PlusIoMetadata>((then, fail) => entry.getMetadata(then, fail))
  // Some apps offer files that they can't hand over.
  if (!size || size !== file.size) throw new Error(`${size} of ${file.size} bytes`)
  return `_doc/${FOLDER}/${place}/${name}`
}

type Call<Value> = (then: (value: Value) => void, fail: (error: unknown) => void) => void
const call = <Value>(start: Call<Value>) => new Promise<Value>(start)

const folderIn = (parent: PlusIoDirectoryEntry, name: string) =>
  call<PlusIoDirectoryEntry>((then, fail) => parent.getDirectory(name, { create: true }, then, fail))

/** Each part gets a new writer, which looks how long the file is: nobody says what one counts as it writes. */
async function write(entry: PlusIoFileEntry, at: number, base64: string) {
  const writer = await call<PlusIoFileWriter>((then, fail) => entry.createWriter(then, fail))
  writer.seek(at)
  await call((then, fail) => {
    Object.assign(writer, { onwrite: then, onerror: fail })
    writer.writeAsBinary(base64)
  })
}

const base64Of = (part: Blob) =>
  call<string>((then, fail) => {
    const reader = new FileReader()
    reader.onload = () => then(String(reader.result).split(',')[1] ?? '')
    reader.onerror = () => fail(reader.error)
    reader.readAsDataURL(part)
  })
