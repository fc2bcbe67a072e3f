import { ref, type Ref } from 'vue'
import { forPhotos } from '@/platform/permission'
import { without } from '@/screen/taps'
import { chooseSource, pickFiles, storeFiles, type FileSource } from './uploads'
import { noteUpload } from './uploadsUnderWay'

export interface UploadRules {
  maxCount: number
  /** Extensions that documents may have, in lower case; none: any. */
  fileType?: string[]
  picturesOnly?: boolean
}

/** The addresses of a form's files: each is added once it is stored, and the form can't be sent before. */
export function useUploadList(files: Ref<string[]>, rules: () => UploadRules) {
  const busy = ref(false)

  /** Asks for a source and files; gives the addresses that came to the list. */
  async function add(): Promise<string[]> {
    const { picturesOnly } = rules()
    const source = await chooseSource(picturesOnly ? ['camera', 'album'] : ['camera', 'album', 'file'])
    return source ? addFrom(source) : []
  }

  async function addFrom(source: FileSource) {
    const { maxCount, fileType } = rules()
    const room = Math.max(0, maxCount - files.value.length)
    const isPhoto = source === 'camera'
    const why = { content: forPhotos('上传或者拍摄'), ...(isPhoto && { title: '拍摄/相册权限说明' }) }
    const picked = await pickFiles(source, isPhoto ? 1 : Math.max(1, room), why)
    if (!picked.length) return []

    const added: string[] = []
    busy.value = true
    const limits = source === 'file' ? { room, fileType, unit: '个文件' } : { room, unit: '张图' }
    await noteUpload(
      storeFiles(picked, limits, (file) => {
        added.push(file)
        files.value = [...new Set([...files.value, file])]
      }),
    )
    busy.value = false
    return added
  }

  return {
    busy,
    add,
    addFrom,
    remove: (file: string) => void (files.value = without(files.value, (each) => each === file)),
  }
}
