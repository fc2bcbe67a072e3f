import { cpSync, existsSync, mkdirSync, readdirSync, rmSync, statSync } from 'node:fs'
import { basename, join } from 'node:path'
import type { Device, Failed } from '../device'
import { fetchFile } from './downloader'

type Then<Value> = (value: Value) => void

interface PictureRequest {
  src: string
  savePath: string
  success: Then<object>
  fail: Failed
}

/** Files and folders, each an object with methods. */
export function io(device: Device) {
  const { files } = device

  class Entry {
    readonly name: string
    readonly isDirectory: boolean

    constructor(readonly fullPath: string) {
      this.name = basename(fullPath)
      this.isDirectory = statSync(fullPath).isDirectory()
    }

    getMetadata(then: Then<object>) {
      const { size, mtime } = statSync(this.fullPath)
      device.answer(then, { size, modificationTime: mtime })
    }

    getDirectory(name: string, _options: object, then: Then<Entry>) {
      const path = join(this.fullPath, name)
      mkdirSync(path, { recursive: true })
      device.answer(then, new Entry(path))
    }

    copyTo(folder: Entry, name: string, then: Then<Entry>) {
      const path = join(folder.fullPath, name)
      cpSync(this.fullPath, path)
      device.answer(then, new Entry(path))
    }

    createReader = () => ({
      readEntries: (then: Then<Entry[]>) =>
        device.answer(
          then,
          readdirSync(this.fullPath).map((name) => new Entry(join(this.fullPath, name))),
        ),
    })

    remove(then: Then<void>) {
      rmSync(this.fullPath)
      device.answer(then, undefined)
    }

    removeRecursively = () => rmSync(this.fullPath, { recursive: true })
  }

  function find(path: string, then: Then<Entry>, failed: Failed) {
    const place = files.locate(path)
    if (existsSync(place)) device.answer(then, new Entry(place))
    else device.answer(failed, { code: 14, message: '文件不存在' })
  }

  return {
    PRIVATE_DOC: '_doc',
    convertLocalFileSystemURL: files.locate,
    convertAbsoluteFileSystem: (path: string) => path.replace(files.folders._doc!, '_doc'),
    resolveLocalFileSystemURL: find,
    requestFileSystem: (folder: string, then: Then<{ root: Entry }>, failed: Failed) => find(folder, (root) => then({ root }), failed),

    getVideoInfo: ({ filePath, success }: { filePath: string; success: Then<object> }) =>
      device.answer(success, { size: statSync(files.locate(filePath)).size, duration: 6, width: 720, height: 1280 }),

    async getImageInfo({ src, savePath, success, fail }: PictureRequest) {
      const { path, status } = /^http/.test(src) ? await fetchFile(device, src, savePath) : { path: src, status: 200 }
      if (status === 200) device.answer(success, { path, ...files.sizeOf(path) })
      else device.answer(fail, { code: 8, message: '图片加载失败' })
    },
  }
}
