import { markRaw, shallowReactive, shallowRef, type Component } from 'vue'
import { hostOnTop } from './hosts'

/** What is being told. Every page shows it, so that it outlives the page that told it; `mask` holds taps there. */
export const notice = shallowRef<{ text: string; page: unknown; mask: boolean }>()
let noticeEnd: ReturnType<typeof setTimeout>

/** A long text stands for as long as reading it takes. */
const READING_MS = 110

/** A short notice; an empty text shows nothing. */
export function toast(title: string | undefined | null, duration = 1500, mask = false) {
  if (!title) return
  const page = hostOnTop()
  if (!page) return void uni.showToast({ title, duration, mask, icon: 'none' })
  clearTimeout(noticeEnd)
  notice.value = { text: title, page, mask }
  noticeEnd = setTimeout(() => (notice.value = undefined), Math.max(duration, title.length * READING_MS))
}

interface Question {
  title?: string
  content?: string
  confirmText?: string
  cancelText?: string
  /** A way to find out, which leaves the question open. */
  link?: { text: string; open: () => unknown }
  /** Leaves only the confirm button. */
  notice?: boolean
  /** Takes the question back: it is no matter any more. */
  until?: Promise<unknown>
}

/** Something that waits on its page for an answer. It stays until its way out has been drawn. */
export interface Asked {
  id: number
  page: unknown
  open: boolean
  question?: Question
  choice?: { title: string; items: string[]; present?: number }
  /** Documents of the phone, at most so many. */
  documents?: { count: number }
  /** A sheet of its own: it takes `show`, and emits `done` with the answer, then `closed`. */
  sheet?: { component: Component; props: object }
  answer: (value?: unknown) => void
}

/** In the order in which they came; each page shows its own, one at a time, and those of a sheet over the sheet. */
export const asked = shallowReactive<Asked[]>([])
let count = 0

export const forget = (entry: Asked) => void asked.splice(asked.indexOf(entry), 1)

function ask<Answer>(page: unknown, what: Pick<Asked, 'question' | 'choice' | 'documents' | 'sheet'>, until?: Promise<unknown>) {
  return new Promise<Answer | undefined>((resolve) => {
    const entry: Asked = shallowReactive({
      id: ++count,
      page,
      open: true,
      ...what,
      answer(value) {
        entry.open = false
        resolve(value as Answer)
      },
    })
    asked.push(entry)
    until?.then(() => entry.answer())
  })
}

/** Gives copies of the documents that the user picks, or nothing when they don't. */
export const askForDocuments = (count: number) => ask<{ path: string; name: string }[]>(hostOnTop(), { documents: { count } })

/** Opens a sheet over the page on top; gives its answer, or nothing when the user closes it. */
export const openSheet = <Answer>(component: Component, props: object) =>
  ask<Answer>(hostOnTop(), { sheet: { component: markRaw(component), props } })

/** Asks the user; gives nothing when the question went without an answer. */
export async function decide({ title = '提示', until, ...question }: Question): Promise<boolean | undefined> {
  const page = hostOnTop()
  if (page) return ask(page, { question: { title, ...question } }, until)
  const { notice = false, ...texts } = question
  return new Promise((resolve) => {
    uni.showModal({
      title,
      showCancel: !notice,
      ...texts,
      success: ({ confirm, cancel }) => resolve(confirm || (cancel ? false : undefined)),
      fail: () => resolve(undefined),
    })
  })
}

/** The same, where anything but the confirm button is a no. */
export const confirm = async (question: Question) => Boolean(await decide(question))

/**
 * Lets the user choose one of a few; gives its place, or nothing when they close the sheet. `present` is the place of
 * what holds now, if any.
 */
export async function choose(items: string[], title = '', present?: number): Promise<number | undefined> {
  const page = hostOnTop()
  if (page) return ask(page, { choice: { title, items, present } })
  return new Promise((resolve) => {
    uni.showActionSheet({
      itemList: items,
      success: ({ tapIndex }) => resolve(tapIndex),
      fail: () => resolve(undefined),
    })
  })
}
