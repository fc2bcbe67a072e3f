import { downLoadNetImage } from '@/composables/openFiles'
import { openSheet, toast } from '@/utils/feedback'
import { isImageUrl } from '@/utils/fileNames'
import FilesSheet from './FilesSheet.vue'

interface Options {
  title?: string
  /** What the user is told when there is no file. */
  none?: string
  /** Shows a single picture in place of saving it. */
  preview?: boolean
}

/** Opens the files of a record, a list or joined by ",": a single one at once, several from a sheet. */
export function openFiles(given: string | string[] | null | undefined, { title = '下载列表', none = '暂无下载', preview }: Options = {}) {
  const files = [given ?? ''].flat().flatMap((text) => text.split(',')).map((file) => file.trim()).filter(Boolean)
  const [first, ...more] = files
  if (!first) toast(none)
  else if (more.length) openSheet(FilesSheet, { title, files })
  else if (preview && isImageUrl(first)) uni.previewImage({ urls: [first], fail: () => toast('预览图片失败') })
  else downLoadNetImage(first)
}
