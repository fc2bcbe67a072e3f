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

/** Removes all files that the app has fetched, or been given, from the phone. */
export const forgetFiles = (): Promise<Outcome> =>
  attempt(async () => {
    const reader = (await entryAt('_doc/')).createReader()
    const found = await new Promise<unknown>((resolve, reject) => reader.readEntries(resolve, reject))
    const own = (found as PlusIoDirectoryEntry[]).filter(({ name }) => ownFolders.test(name!))
    own.forEach((folder) => folder.removeRecursively())
  })

/** Removes one of them, by the path that it came with. */
export const forgetFile = (path: string): Promise<Outcome> =>
  attempt(async () => {
    const file = await entryAt(path)
    await new Promise<void>((resolve, reject) => file.remove(() => resolve(), reject))
  })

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
