import { askForDocuments } from '@/screen/feedback'
import { done, type Outcome } from './outcome'
import type { PickedFile } from './pictures'

/** Files of any kind, from the device's own file manager. */
export async function pickDocuments(count: number): Promise<Outcome<PickedFile[]>> {
  const files = await askForDocuments(count)
  return files ? done(files) : { state: 'cancelled' }
}
