import { ref, type Ref } from 'vue'
import { toast } from '@/utils/feedback'
import { extensionOf } from '@/utils/fileNames'
import { without } from '@/utils/taps'
import { chooseSource, pickFiles, storeFiles, type FileSource, type PickedFile } from './uploads'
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

  const isTooMany = (picked: PickedFile[]) => files.value.length + picked.length > rules().maxCount
  const isForeign = ({ name, path }: PickedFile) => !rules().fileType!.includes(extensionOf(name ?? path))

  function refusal(source: FileSource, picked: PickedFile[]) {
    const { fileType = [] } = rules()
    if (isTooMany(picked)) return '超出最大数量！'
    if (source === 'file' && fileType.length && picked.some(isForeign)) return `文件仅支持${fileType.join()}格式文件`
  }

  /** Asks for a source and files; gives the addresses that came to the list. */
  async function add(): Promise<string[]> {
    const { picturesOnly } = rules()
    const source = await chooseSource(picturesOnly ? ['camera', 'album'] : ['camera', 'album', 'file'])
    return source ? addFrom(source) : []
  }

  async function addFrom(source: FileSource) {
    const left = Math.max(1, rules().maxCount - files.value.length)
    const picked = await pickFiles(source, source === 'camera' ? 1 : left)
    const reason = refusal(source, picked)
    if (reason) toast(reason)
    if (reason || !picked.length) return []

    const added: string[] = []
    busy.value = true
    const all = storeFiles(picked, source === 'file' ? '个文件' : '张图', (file) => {
      added.push(file)
      files.value = [...new Set([...files.value, file])]
    })
    noteUpload(all)
    await all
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
