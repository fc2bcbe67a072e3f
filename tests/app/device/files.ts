import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'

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

  remove = () => rmSync(this.folders._doc!, { recursive: true })
}
