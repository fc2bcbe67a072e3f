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

  /** Of a picture: those of the stand-in are drawings that say it. */
  sizeOf(picture: string) {
    const [, width, height] = drawnSize.exec(readFileSync(this.locate(picture), 'utf8')) ?? []
    return { width: Number(width), height: Number(height) }
  }

  remove = () => rmSync(this.folders._doc!, { recursive: true })
}
