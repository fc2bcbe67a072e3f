import { java } from './native'
import type { PickedFile } from './pictures'

const REQUEST = 4301
const CHUNK = 1_048_576

export function pickOnAndroid(count: number): Promise<PickedFile[]> {
  const activity = plus.android.runtimeMainActivity() as unknown as {
    onActivityResult?: (request: number, result: number, data: unknown) => void
  }
  return new Promise((resolve, reject) => {
    activity.onActivityResult = (request, _result, data) => {
      if (request !== REQUEST) return
      activity.onActivityResult = undefined
      if (!data) return reject(new Error('cancel'))
      try {
        resolve(
          pickedAddresses(data)
            .slice(0, count)
            .map((uri) => copy(activity, uri)),
        )
      } catch (error) {
        reject(error)
      }
    }
    const intent = plus.android.newObject('android.content.Intent', 'android.intent.action.GET_CONTENT')
    java(intent, 'setType', '*/*')
    java(intent, 'addCategory', 'android.intent.category.OPENABLE')
    java(intent, 'putExtra', 'android.intent.extra.ALLOW_MULTIPLE', count > 1)
    java(activity, 'startActivityForResult', intent, REQUEST)
  })
}

function pickedAddresses(data: unknown): unknown[] {
  const several = java(data, 'getClipData')
  if (!several) return [java(data, 'getData')]
  return Array.from({ length: java(several, 'getItemCount') }, (_, index) => java(java(several, 'getItemAt', index), 'getUri'))
}

/** Other apps lend their files for a moment only, so each is copied into this app's own storage. */
function copy(activity: unknown, uri: unknown): PickedFile {
  const resolver = java(activity, 'getContentResolver')
  const name = displayName(resolver, uri)
  const path = `_doc/picked/${Date.now()}_${name.replace(/[^\w.\u4e00-\u9fff-]/g, '_')}`
  const file = plus.android.newObject('java.io.File', plus.io.convertLocalFileSystemURL(path))
  java(java(file, 'getParentFile'), 'mkdirs')

  const input = java(resolver, 'openInputStream', uri)
  const output = plus.android.newObject('java.io.FileOutputStream', file)
  const source = java('java.nio.channels.Channels', 'newChannel', input)
  const target = java(output, 'getChannel')
  for (let at = 0, moved = 1; moved > 0; at += moved) moved = java(target, 'transferFrom', source, at, CHUNK)
  java(input, 'close')
  java(output, 'close')
  return { path, name }
}

function displayName(resolver: unknown, uri: unknown): string {
  const cursor = java(resolver, 'query', uri, null, null, null, null)
  java(cursor, 'moveToFirst')
  const name = java(cursor, 'getString', java(cursor, 'getColumnIndex', '_display_name'))
  java(cursor, 'close')
  return name
}
