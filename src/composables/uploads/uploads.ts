import type { ApiResponse } from '@/api/endpoint'
import { ApiFailure, inPassing, takeFailure, whileLoggedIn } from '@/api/failure'
import { trackOutward } from '@/api/track'
import { config } from '@/config'
import { uploadPaths } from '@/mall/endpoints/site'
import { currentRoute, noteTopPage } from '@/navigation/navigate'
import { isOfMall } from '@/navigation/pages'
import { pickDocuments } from '@/platform/documents'
import { attempt } from '@/platform/outcome'
import { CAMERA, offerSettings, READ_STORAGE, requestAppPermission, type PermissionRequest } from '@/platform/permission'
import { pickPictures, type PickedFile } from '@/platform/pictures'
import { choose, toast } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import { useMallLoginStore } from '@/store/mallLogin'
import { extensionOf } from '@/utils/fileNames'
import { noteUpload } from './uploadsUnderWay'

const sources = {
  camera: { label: '拍照', page: '拍照', mark: 'upload=1', permission: CAMERA },
  album: { label: '相册选择', page: '打开相册', mark: 'upload=2', permission: READ_STORAGE },
  file: { label: '系统文件', page: '打开文件管理', mark: 'upload=4', permission: undefined },
} as const

export type FileSource = keyof typeof sources

/** Asks where the files are; nothing when the user closes the sheet. */
export async function chooseSource(offered: FileSource[] = ['camera', 'album']) {
  const chosen = await choose(
    offered.map((source) => sources[source].label),
    '文件上传',
  )
  return chosen === undefined ? undefined : offered[chosen]
}

interface Picking extends Pick<PermissionRequest, 'title' | 'content'> {
  compressed?: boolean
}

/**
 * Lets the user pick up to `count` files; none when they don't, or when the app may not or can't, which they are
 * told. Not every chooser knows the limit: `storeFiles` holds to it.
 */
export async function pickFiles(source: FileSource, count: number, { compressed = false, ...why }: Picking = {}): Promise<PickedFile[]> {
  const { page, mark, permission } = sources[source]
  if (permission && (await requestAppPermission({ permissionID: permission, ...why })) !== 1) return []
  trackOutward(page, mark)
  const picked = await (source === 'file' ? pickDocuments(count) : pickPictures(source, count, compressed ? ['compressed'] : undefined))
  if (picked.state === 'done') return picked.value
  if (picked.state === 'refused') await offerSettings()
  else if (picked.state !== 'cancelled') toast(`${page}失败，请重试`)
  return []
}

interface Target {
  url: string
  header?: () => Record<string, string>
  /** The answer as the platform writes it. */
  read?: (answer: { status: number; msg?: string; data?: { url?: string } }) => ApiResponse<StoredFile | undefined>
}

const mallTarget = (path: string): Target => ({
  url: `${config.HTTP_REQUEST_URL}api/${path}`,
  header: () => ({ [config.TOKENNAME]: `Bearer ${useMallLoginStore().token}` }),
  read: ({ status, msg = '', data }) => ({ code: status, message: msg, result: data?.url ? { img_url: data.url } : undefined }),
})

const targets = {
  member: { url: `${config.BASE_URL}mobile/Users/uplodeing` },
  settle: { url: `${config.BASE_URL}/mobile/settled/uplodeing` },
  mall: mallTarget(uploadPaths.image),
  mallVideo: mallTarget(uploadPaths.video),
} satisfies Record<string, Target>

type UploadEndpoint = keyof typeof targets

const FAILED = '上传失败，请重试'
const NO_ANSWER = 0

/** A stored file: its address, and what the server has read on it. */
interface StoredFile {
  img_url: string
  [reading: string]: string | undefined
}

async function send(filePath: string, endpoint: UploadEndpoint): Promise<StoredFile> {
  const { url, header, read }: Target = targets[endpoint]
  const sending = () =>
    attempt(async () => {
      const { data } = await uni.uploadFile({ url, filePath, name: 'file', header: header?.() })
      const answer = JSON.parse(data)
      return (read ? read(answer) : answer) as ApiResponse<StoredFile | undefined>
    })
  const sent = await whileLoggedIn(sending)
  const answer = sent.state === 'done' ? sent.value : undefined
  const stored = Number(answer?.code) === 200 ? answer!.result : undefined
  if (stored?.img_url) return stored

  const message = (Number(answer?.code) !== 200 && answer?.message) || FAILED
  throw inPassing(new ApiFailure(Number(answer?.code ?? NO_ANSWER), message, answer?.result))
}

/** Stores a file: what pages of the mall ask for at the mall. The user is told of a failure. */
export const storeFile = (filePath: string, endpoint: UploadEndpoint = isOfMall(currentRoute()) ? 'mall' : 'member') =>
  noteUpload(send(filePath, endpoint))

export const uploadFile = async (filePath: string, endpoint?: UploadEndpoint) => (await storeFile(filePath, endpoint)).img_url

interface Limits {
  /** How many files are taken. */
  room: number
  /** Extensions that they may have, in lower case; none: any. */
  fileType?: string[]
  /** What one of them is called. */
  unit: string
}

/**
 * Stores files one after another, so that a slow network gets each of them through, and gives every address
 * to `stored`. What doesn't fit or is refused is left out, and the user is told which it was and why; once no
 * answer comes, the rest isn't tried. Resolves to whether all are stored.
 */
export async function storeFiles(files: PickedFile[], { room, fileType = [], unit }: Limits, stored: (address: string) => void) {
  const isOnTop = noteTopPage()
  const missing = new Map<string, number[]>()
  let left = room
  let failure: ApiFailure | undefined

  /** Resolves to why the file is left out. */
  async function store({ name, path }: PickedFile) {
    if (fileType.length && !fileType.includes(extensionOf(name ?? path))) return `文件仅支持${fileType.join()}格式文件`
    if (!left) return '超出最大数量！'
    if (failure?.code === NO_ANSWER) return failure.message
    try {
      stored(await uploadFile(path))
      left--
    } catch (error) {
      failure = takeFailure(error)
      return failure.message || FAILED
    }
  }

  for (const [index, file] of files.entries()) {
    const reason = await store(file)
    if (reason) missing.set(reason, [...(missing.get(reason) ?? []), index + 1])
  }
  const notices = [...missing].map(([reason, numbers]) =>
    numbers.length === files.length ? reason : `第${numbers.join('、')}${unit}：${reason}`,
  )
  if (isOnTop()) toast(notices.join('；'), 3000)
  return !missing.size
}

/** Camera or album, one picture, stored; nothing when the user changes their mind. */
export async function storePicture(endpoint?: UploadEndpoint): Promise<StoredFile | undefined> {
  const source = await chooseSource()
  const [picture] = source ? await pickFiles(source, 1) : []
  return picture && withLoading('上传中', () => storeFile(picture.path, endpoint))
}

export const uploadPicture = async (endpoint?: UploadEndpoint) => (await storePicture(endpoint))?.img_url
