import { ref } from 'vue'
import { api } from '@/api'
import type { JointRequest } from '@/api/types/office'
import { showFiles } from '@/components/showFiles'
import { useUploadList } from '@/composables/uploads/useUploadList'
import { openSheet, toast } from '@/screen/feedback'
import { isPaper } from '../requests/requestTexts'
import PaperLetterSheet from './PaperLetterSheet.vue'

const NOTHING = 0

/** The letters that authorise customers: files that are uploaded here, or paper that goes by courier. */
export function useLetters(sent: (request: JointRequest) => void) {
  /** The request whose letter is on its way. */
  const sending = ref(NOTHING)
  const files = ref<string[]>([])
  const upload = useUploadList(files, () => ({ maxCount: 1, fileType: ['jpg', 'jpeg', 'png', 'pdf'] }))

  async function sendFile({ bid }: JointRequest) {
    files.value = []
    const [empower] = await upload.add()
    if (!empower) return false
    await api.office.submit_empower.get({ bid, express_cname: '', express_no: '', empower })
    return true
  }

  async function send(request: JointRequest) {
    if (sending.value) return
    sending.value = request.bid
    try {
      const isDone = await (isPaper(request) ? openSheet<boolean>(PaperLetterSheet, { request }) : sendFile(request))
      if (!isDone) return
      toast('提交成功')
      sent(request)
    } finally {
      sending.value = NOTHING
    }
  }

  return {
    sending,
    send,
    view: (request: JointRequest) => (isPaper(request) ? openSheet(PaperLetterSheet, { request }) : showFiles(request.empower, '授权书')),
  }
}
