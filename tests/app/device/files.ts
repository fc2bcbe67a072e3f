import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'

export const drawnSize = /width="(\d+)" height="(\d+)"/

/** The app's files: `_www` came with it, `_doc` it fills itself. */
export class Files {
  readonly folders: Record<string, string>

  constructor(app: string) {
    this.folders = { _www: app, _doc: mkdtempSync(join(tmpdir(), 'phone-')) }
  }

  locate = (path: string) =>
    path.startsWith('file://') ? fileURLToPath(path) : path.replace(/^_\w+/, (name) => this.folders[name] ?? name)

  write(path: string, data: Buffer) {
    const place = this.locate(path)
    mkdirSync(dirname(place), { recursive: true })
    writeFileSync(place, data)
  }

  /** Writes from a place in the file on; gives the file's size. */
  writeAt(path: string, data: Buffer, at: number) {
    const whole = at ? Buffer.concat([readFileSync(this.locate(path)).subarray(0, at), data]) : data
    this.write(path, whole)
    return whole.length
  }

  /** Of a picture: the app's own, or a drawing of the stand-in. */
  sizeOf(picture: string) {
    const data = readFileSync(this.locate(picture))
    if (data.toString('latin1', 1, 4) === 'PNG') return { width: data.readUInt32BE(16), height: data.readUInt32BE(20) }
    const [, width, height] = drawnSize.exec(data.toString()) ?? []
    return { width: Number(width), height: Number(height) }
  }

  remove = () => rmSync(this.folders._doc!, { recursive: true })
}
