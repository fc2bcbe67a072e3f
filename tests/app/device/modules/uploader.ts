import { readFileSync } from 'node:fs'
import { basename } from 'node:path'
import type { Device } from '../device'
import { Listeners } from '../listeners'

type Then = (upload: Upload, status: number) => void

class Upload extends Listeners {
  responseText = ''
  #form = new FormData()
  #headers: Record<string, string> = {}

  constructor(
    readonly device: Device,
    readonly url: string,
    readonly seconds: number,
    readonly then: Then,
  ) {
    super()
  }

  setRequestHeader(name: string, value: string) {
    this.#headers[name] = value
  }

  addData(name: string, value: string) {
    this.#form.append(name, value)
  }

  addFile(path: string, { key }: { key: string }) {
    this.#form.append(key, new Blob([readFileSync(this.device.files.locate(path))]), basename(path))
  }

  async start() {
    const signal = AbortSignal.timeout(this.seconds * 1000)
    const request = { method: 'POST', headers: this.#headers, body: this.#form, signal }
    const response = await this.device.network.send(this.url, request)
    this.responseText = response?.body.toString() ?? ''
    this.device.answer(this.then, this, response?.status ?? 0)
  }
}

/** Sends files of the phone as fields of a form. */
export const uploader = (device: Device) => ({
  createUpload: (url: string, { timeout }: { timeout: number }, then: Then) => new Upload(device, url, timeout, then),
})
