import { ref } from 'vue'
import { useUnsaved } from './useUnsaved'

interface Draft {
  text: string
  pictures: string[]
}

/** A text with pictures that is being written, and the ways out of its page. */
export function useTextDraft(page: () => string) {
  const draft = ref<Draft>({ text: '', pictures: [] })
  let stored = JSON.stringify(draft.value)
  const { takeBack, ...ways } = useUnsaved(page, () =>
    JSON.stringify(draft.value) === stored ? undefined : draft.value,
  )

  return {
    draft,
    ...ways,
    /** Starts from what is stored, or goes on with what was left behind. */
    start(text = '', pictures: string[] = []) {
      stored = JSON.stringify({ text, pictures })
      draft.value = takeBack() ?? { text, pictures }
    },
    /** It has been sent: nothing is lost on the way back. */
    saved: () => void (stored = JSON.stringify(draft.value)),
  }
}
