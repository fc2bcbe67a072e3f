import { computed, reactive } from 'vue'
import { api } from '@/api'
import type { AuthorisedPerson } from '@/api/types/cooperation'
import type { IdCardReading, IdentityForm } from '@/api/types/identity'
import { storePicture } from '@/composables/uploads/uploads'
import { noteTopPage } from '@/navigation/navigate'
import { confirm } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import type { Check } from './useSubmit'

export type IdCardSide = 'front' | 'back'

/** An ID card as forms send it. */
export type IdCardRecord = Pick<
  IdentityForm,
  | 'name'
  | 'personal_id'
  | 'personal_id_face'
  | 'personal_id_back'
  | 'validPeriod'
  | 'issueAuthority'
  | 'sex'
  | 'ethnicity'
  | 'birthDate'
  | 'address'
>

const empty = (): IdCardRecord => ({
  name: '',
  personal_id: '',
  personal_id_face: '',
  personal_id_back: '',
  validPeriod: '',
  issueAuthority: '',
  sex: undefined,
  ethnicity: undefined,
  birthDate: undefined,
  address: undefined,
})

/** The ID card of whom an order names. */
export const cardOf = (person: AuthorisedPerson) => ({
  name: person.personal_name,
  personal_id: person.personal_idcard_num,
  personal_id_face: person.personal_idcard_face,
  personal_id_back: person.personal_idcard_back,
  validPeriod: person.personal_idcard_valid,
  issueAuthority: person.personal_idcard_auth,
})

/** Whether what was checked together belongs together. */
export const hasPassed = (result: { subCode?: unknown } | null) => String(result?.subCode) === '101'

/** Do phone, name and ID number belong together? The user is told why not. */
export async function checkIdentity(mobile: string, { name, personal_id }: Pick<IdCardRecord, 'name' | 'personal_id'>) {
  const isOnTop = noteTopPage()
  const { result } = await api.login.meta_detail_verify({ mobile, userName: name, identifyNum: personal_id })
  if (hasPassed(result)) return true
  if (isOnTop()) confirm({ title: result?.bizText || '提示', content: result?.subText || '信息校验未通过，请检查', notice: true })
  return false
}

/** Reads nothing, or not all, on a bad photo. */
type ReadSide = (type: 1 | 2, url: string) => Promise<{ result: IdCardReading | null }>
const readByMember: ReadSide = (type, url) => api.me.ocr_main.post({ type, url })
/** For stores and orders, whose ID cards may be anybody's. */
export const readAnybody: ReadSide = (type, url) => api.settle.ocrinfo.post({ type, url })

/** How the upload of a photo has ended, and after how many milliseconds. */
type TellUpload = (side: IdCardSide, isStored: boolean, ms: number) => void

/** Somebody's ID card: photographed, read and corrected. A photo counts once it could be read. */
export function useIdCard(readSide = readByMember, uploaded: TellUpload = () => {}) {
  const card = reactive(empty())
  const state = reactive({ locked: false })
  let touched = false

  async function store(side: IdCardSide) {
    const begun = Date.now()
    let stored: Awaited<ReturnType<typeof storePicture>>
    try {
      stored = await storePicture()
    } finally {
      uploaded(side, Boolean(stored), Date.now() - begun)
    }
    return stored
  }

  async function readFront(url: string, more: Partial<IdCardRecord>) {
    const read = (await readSide(1, url)).result
    const { sex, ethnicity, birthDate, address = read?.address ?? undefined } = more
    const [name, personal_id] = [read?.name ?? '', read?.idNumber ?? '']
    Object.assign(card, { personal_id_face: url, name, personal_id, sex, ethnicity, birthDate, address })
  }

  async function readBack(url: string) {
    const read = (await readSide(2, url)).result
    Object.assign(card, { personal_id_back: url, issueAuthority: read?.issueAuthority ?? '', validPeriod: read?.validPeriod ?? '' })
  }

  return {
    card,
    state,
    /** Nothing can be uploaded again yet. */
    isBlank: computed(() => !card.personal_id_face && !card.personal_id_back),

    /** Takes what is on file, unless the user was quicker; `lock` keeps its photos until `reset`. */
    prefill(known: Partial<IdCardRecord>, lock = true) {
      if (touched) return
      Object.assign(card, known)
      state.locked = lock
    },

    /** Photographs a side; resolves to whether it could be read. */
    async take(side: IdCardSide) {
      if (state.locked) return false
      const stored = await store(side)
      if (!stored) return false
      touched = true
      const { img_url, ...more } = stored
      await withLoading('识别中', () => (side === 'front' ? readFront(img_url, more) : readBack(img_url)))
      return true
    },

    touch: () => void (touched = true),

    reset() {
      touched = true
      state.locked = false
      Object.assign(card, empty())
    },

    photoChecks: (): Check[] => [
      [!card.personal_id_face, '请上传身份证正面'],
      [!card.personal_id_back, '请上传身份证反面'],
    ],
    textChecks: (): Check[] => [
      [!card.name.trim(), '请输入姓名'],
      [!card.personal_id.trim(), '请输入身份证号码'],
    ],
  }
}

export type IdCard = ReturnType<typeof useIdCard>
