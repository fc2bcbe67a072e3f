import { ref } from 'vue'
import { useUnsavedForm } from './useUnsaved'

/** A text with pictures that is being written, and the ways out of its page. */
export function useTextDraft(page: () => string) {
  const draft = ref({ text: '', pictures: [] as string[] })
  const unsaved = useUnsavedForm(page, {
    get data() {
      return draft.value
    },
  })

  return {
    draft,
    ...unsaved,
    /** Starts from what is stored, or goes on with what was left behind. */
    start: (text = '', pictures: string[] = []) => void (draft.value = { text, pictures }),
  }
}
