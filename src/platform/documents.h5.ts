import { attempt, type Outcome } from './outcome'
import { pickCount } from './pickCount'
import type { PickedFile } from './pictures'

export const pickDocuments = (count: number): Promise<Outcome<PickedFile[]>> =>
  attempt(async () => (await uni.chooseFile({ count: pickCount(count), type: 'all' })).tempFiles as PickedFile[])
