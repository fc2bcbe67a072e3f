import { reactive } from 'vue'
import { leafOf, type PathEntry } from '@/components/tree/paths'
import { pickPath } from '@/components/tree/pickPath'
import { staffCertificates } from '@/components/tree/sources'
import { choose, openSheet } from '@/screen/feedback'
import BidSheet from './BidSheet.vue'
import { bidsText, noBidNeeds, type Needs } from './needs'

export interface Narrowed {
  /** Names the choice; empty while there is none. */
  text: string
  needs: Needs
}

/** The control of a list that narrows it by more than a name. */
export interface Narrowing {
  hint: string
  /** Gives the user's choice, or nothing when they leave it as it was. */
  pick: () => Promise<Narrowed | undefined>
  /** Forgets what was typed. */
  clear?: () => void
}

export function staffNarrowing(): Narrowing {
  let value: PathEntry['value'] | undefined
  return {
    hint: '请选择人员资格证书',
    clear: () => (value = undefined),
    async pick() {
      const path = await pickPath({ title: '按建筑从业者资格证书筛选', source: staffCertificates, value })
      if (!path) return
      value = path.length ? leafOf(path) : undefined
      const text = path
        .map((entry) => entry.text)
        .reverse()
        .join(' ')
      return { text, needs: { personnel: value } }
    },
  }
}

const grades = ['A', 'B', 'C', 'D', 'M']

export const gradeNarrowing = (): Narrowing => ({
  hint: '请选择纳税等级',
  async pick() {
    const grade = grades[(await choose(grades, '纳税等级')) ?? -1]
    return grade ? { text: grade, needs: { grade } } : undefined
  },
})

/** What was typed and not confirmed is there again when the sheet opens next. */
export function bidsNarrowing(): Narrowing {
  const form = reactive(noBidNeeds())
  return {
    hint: '按项目经理、中标日期、中标金额筛选',
    clear: () => Object.assign(form, noBidNeeds()),
    async pick() {
      if (!(await openSheet<true>(BidSheet, { form }))) return
      return { text: bidsText(form), needs: { bids: { ...form } } }
    },
  }
}
