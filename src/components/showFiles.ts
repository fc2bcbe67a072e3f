import { downLoadNetImage } from '@/composables/outside/openFiles'
import { openSheet, toast } from '@/screen/feedback'
import { filesIn, isImageUrl, type Files } from '@/utils/fileNames'
import DownloadList from './DownloadList.vue'

/** Opens a record's only file at once, and lists several; none make an empty list. */
export function showFiles(given: Files, title = '下载列表') {
  const files = filesIn(given)
  const [file] = files
  if (files.length !== 1) return openSheet(DownloadList, { title, files })
  if (isImageUrl(file!)) return uni.previewImage({ urls: [file!], fail: () => toast('预览图片失败') })
  return downLoadNetImage(file!)
}
