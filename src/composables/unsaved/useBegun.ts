import { onScopeDispose, reactive } from 'vue'
import { presentUser } from '@/storage/user'

/**
 * The form of a sheet, which closes at a tap beside it: what was entered stands there again when its member opens it
 * next, as long as the app runs. `sent` ends that. A `blank` form that nobody has touched begins anew.
 */
export function useBegun<Form extends object>(name: string, blank: Form) {
  const { begun } = presentUser()
  const untouched = JSON.stringify(blank)
  const form = reactive((begun.get(name) ?? blank) as Form)
  begun.set(name, form)
  onScopeDispose(() => JSON.stringify(form) === untouched && begun.delete(name))
  return { form, sent: () => void begun.delete(name) }
}
