import { objectiveC } from './native'
import type { PickedFile } from './pictures'

/** The system copies what is picked into this app's own storage. */
const IMPORT = 0

type Create = (name: string, initialiser: string, ...values: unknown[]) => PlusIosInstanceObject

/** iOS lets one file be picked at a time in this mode. */
export function pickOnIos(): Promise<PickedFile[]> {
  return new Promise((resolve, reject) => {
    const picker = (plus.ios.newObject as Create)(
      'UIDocumentPickerViewController',
      'initWithDocumentTypes:inMode:',
      ['public.item'],
      IMPORT,
    )
    const delegate = plus.ios.implements('UIDocumentPickerDelegate', {
      'documentPicker:didPickDocumentAtURL:': (_picker: unknown, url: unknown) => {
        resolve([{ path: objectiveC(url, 'absoluteString'), name: objectiveC(url, 'lastPathComponent') }])
      },
      'documentPickerWasCancelled:': () => reject(new Error('cancel')),
    })
    objectiveC(picker, 'setDelegate:', delegate)
    const app = objectiveC('UIApplication', 'sharedApplication')
    const root = objectiveC(objectiveC(app, 'keyWindow'), 'rootViewController')
    objectiveC(root, 'presentViewController:animated:completion:', picker, true, null)
  })
}
