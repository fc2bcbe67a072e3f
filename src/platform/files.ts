import { isDocument } from '@/utils/fileNames'
import { attempt, unavailable, type Outcome } from './outcome'
import { offerSettings } from './permission'

/** Copies a temporary file to where it stays; gives its new path. */
export const keepFile = (path: string): Promise<Outcome<string>> =>
  attempt(async () => (await uni.saveFile({ tempFilePath: path })).savedFilePath)

export const fileExists = async (path: string) => (await attempt(() => uni.getSavedFileInfo({ filePath: path }))).state === 'done'

/** Where the framework and the app put what is downloaded, photographed and picked. */
const ownFolders = /^uniapp_(save|temp)/

const entryAt = (path: string) =>
  new Promise<PlusIoDirectoryEntry>((resolve, reject) => plus.io.resolveLocalFileSystemURL(path, resolve, reject))

const held = new Set<string>()

/** The file stays when a login ends, for as long as the app runs or until it is released: a message waits with it. */
export const holdFile = (path: string) => void held.add(path)
export const releaseFile = (path: string) => void held.delete(path)

const entriesOf = (folder: PlusIoDirectoryEntry) =>
  new Promise<PlusIoDirectoryEntry[]>((resolve, reject) =>
    folder.createReader().readEntries((found) => resolve(found as unknown as PlusIoDirectoryEntry[]), reject),
  )

const remove = (file: PlusIoDirectoryEntry) => new Promise<void>((resolve, reject) => file.remove(() => resolve(), reject))

async function forget(entry: PlusIoDirectoryEntry) {
  const isHeld = [...held].some((path) => path.split('/').includes(entry.name!))
  if (isHeld && entry.isDirectory) for (const inner of await entriesOf(entry)) await forget(inner)
  else if (entry.isDirectory) entry.removeRecursively()
  else if (!isHeld) await remove(entry)
}

/** Removes all files that the app has fetched, or been given, from the phone. */
export const forgetFiles = (): Promise<Outcome> =>
  attempt(async () => {
    const folders = await entriesOf(await entryAt('_doc/'))
    await Promise.all(folders.filter(({ name }) => ownFolders.test(name!)).map(forget))
  })

/** Removes one of them, by the path that it came with. */
export const forgetFile = (path: string): Promise<Outcome> => attempt(async () => remove(await entryAt(path)))

const NO_READER = 1300301

/** iPhones open no file with Chinese letters in its name: what is kept has a number for a name. */
const openable = async (path: string) =>
  /[^ -~]/.test(path) && uni.getSystemInfoSync().platform === 'ios' ? (await uni.saveFile({ tempFilePath: path })).savedFilePath : path

/** Opens a document with an app that can read it; "unavailable" when there is none, and for other files. */
export async function openFile(path: string, _name?: string): Promise<Outcome> {
  if (!isDocument(path)) return unavailable
  const opened = await attempt(async () => void (await uni.openDocument({ filePath: await openable(path), showMenu: true })))
  return opened.state === 'failed' && opened.code === NO_READER ? unavailable : opened
}

/** iOS asks only now; who has refused is shown the way to the settings. */
export async function saveToAlbum(path: string, _name?: string): Promise<Outcome> {
  const saved = await attempt(async () => void (await uni.saveImageToPhotosAlbum({ filePath: path })))
  if (saved.state === 'refused') await offerSettings()
  return saved
}
