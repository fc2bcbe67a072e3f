import { whileLoggedIn } from '@/api/failure'
import { trackOutward } from '@/api/track'
import { noteTopPage } from '@/navigation/navigate'
import { download } from '@/platform/download'
import { fileExists, forgetFile, keepFile, openFile, saveToAlbum } from '@/platform/files'
import { requestAppPermission, WRITE_STORAGE } from '@/platform/permission'
import { confirm, toast } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import { readStored, writeStored } from '@/storage/storage'
import { fileNameOf, isImageUrl } from '@/utils/fileNames'
import { pause } from '@/utils/time'

const KEY = 'downFileList'
const keptFiles = () => readStored(KEY) ?? []
const mayStore = async () => (await requestAppPermission({ permissionID: WRITE_STORAGE })) === 1

/** The copy kept from an earlier download; one whose file is gone is forgotten. */
async function keptCopy(url: string) {
  const kept = keptFiles().find(({ fileId }) => fileId === url)
  if (!kept) return
  if (await fileExists(kept.filePath)) return kept.filePath
  writeStored(
    KEY,
    keptFiles().filter(({ filePath }) => filePath !== kept.filePath),
  )
}

/** Fetches a file of the member. After their login it comes for nobody. */
export const fetchFile = (url: string) =>
  whileLoggedIn(
    () => download(url),
    (late) => late.state === 'done' && forgetFile(late.value.path),
  )

/** Opens a remote file, or saves a remote picture to the album; each file is downloaded once. */
export async function downLoadNetImage(url: string) {
  if (!url) return toast('暂无下载')
  const isOnTop = noteTopPage()
  const name = fileNameOf(url)
  const kept = await keptCopy(url)
  if (kept) return show(kept, url, name)
  if (!(await mayStore())) return

  const path = await fetchAndKeep(url)
  if (!path) return
  if (isImageUrl(url)) return save(path, name)
  if (isOnTop() && (await confirm({ content: `是否打开“${name}”？`, confirmText: '打开' }))) await open(path, name)
}

async function fetchAndKeep(url: string) {
  const fetched = await withLoading('正在下载', () => fetchFile(url))
  const kept = fetched.state === 'done' && fetched.value.status === 200 && (await keepFile(fetched.value.path))
  if (!kept || kept.state !== 'done') return toast('下载失败')
  writeStored(KEY, [...keptFiles(), { fileId: url, filePath: kept.value }])
  return kept.value
}

/** The notice has time to be read before another app covers it. */
async function show(path: string, url: string, name: string) {
  toast('加载中...', 850)
  trackOutward('打开文件', 'open=1')
  await pause(1000)
  await (isImageUrl(url) ? save(path, name) : open(path, name))
}

async function save(path: string, name: string) {
  const saved = await saveToAlbum(path, name)
  toast(saved.state === 'done' ? '保存成功' : '保存失败')
}

async function open(path: string, name: string) {
  const { state } = await openFile(path, name)
  if (state === 'unavailable') toast('文件类型不支持')
  else if (state !== 'done') toast('打开失败')
}

/** Saves a remote picture to the album and keeps no copy. */
export async function savePicture(url: string, done = '保存成功') {
  const fetched = await withLoading('保存中...', () => fetchFile(url))
  if (fetched.state !== 'done') return toast('下载失败')
  const { path, status } = fetched.value
  const isSaved = status === 200 && (await saveToAlbum(path, fileNameOf(url))).state === 'done'
  toast(isSaved ? done : '保存失败')
}
