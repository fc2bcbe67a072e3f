import { downLoadNetImage } from '@/composables/outside/openFiles'
import { toast } from '@/screen/feedback'
import { filesIn } from '@/utils/fileNames'
import { showFiles } from '../showFiles'

/** Saves the files of a construction contract, joined by ",". */
export function openContract(images: string | undefined) {
  const [file, ...more] = filesIn(images)
  if (!file) toast('暂无施工合同可以下载')
  else if (more.length) showFiles(images, '施工合同')
  else downLoadNetImage(file)
}
