import { shallowReactive } from 'vue'
import { hostOnTop } from './hosts'

/** A short notice; an empty text shows nothing. */
export function toast(title: string | undefined | null, duration = 1500, mask = false) {
  if (title) uni.showToast({ title, duration, mask, icon: 'none' })
}

interface Question {
  title?: string
  content?: string
  confirmText?: string
  cancelText?: string
  /** Leaves only the confirm button. */
  notice?: boolean
}

/** A question that waits on its page for an answer. */
export type Asked = { page: unknown } & (
  | { kind: 'question'; question: Question; answer: (yes: boolean) => void }
  | { kind: 'choice'; title: string; items: string[]; answer: (index?: number) => void }
)

/** In the order in which they came; each page shows its own, one at a time. */
export const asked = shallowReactive<Asked[]>([])

function ask<Answer>(make: (answer: (value: Answer) => void) => Asked) {
  return new Promise<Answer>((resolve) => {
    const entry = make((value) => {
      asked.splice(asked.indexOf(entry), 1)
      resolve(value)
    })
    asked.push(entry)
  })
}

/** Asks the user; anything but the confirm button is a no. */
export function confirm({ title = '提示', ...question }: Question): Promise<boolean> {
  const page = hostOnTop()
  if (page) return ask((answer) => ({ page, kind: 'question', question: { title, ...question }, answer }))
  const { notice = false, ...texts } = question
  return new Promise((resolve) => {
    uni.showModal({
      title,
      showCancel: !notice,
      ...texts,
      success: ({ confirm }) => resolve(confirm),
      fail: () => resolve(false),
    })
  })
}

/** Lets the user choose one of a few; gives its place, or nothing when they close the sheet. */
export function choose(items: string[], title = ''): Promise<number | undefined> {
  const page = hostOnTop()
  if (page) return ask((answer) => ({ page, kind: 'choice', title, items, answer }))
  return new Promise((resolve) => {
    uni.showActionSheet({
      itemList: items,
      success: ({ tapIndex }) => resolve(tapIndex),
      fail: () => resolve(undefined),
    })
  })
}
