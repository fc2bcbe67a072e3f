import { basename, extname } from 'node:path'
import type { Device } from '../device'
import { Listeners } from '../listeners'

type Then = (download: Download, status: number) => void

/** Puts a file of the network into a folder of the phone; answers its path and the server's status. */
export async function fetchFile(device: Device, url: string, folder: string, headers = {}) {
  const response = await device.network.send(url, { headers })
  if (!response) return { path: '', status: 0 }
  // The stand-in draws every picture as SVG, whatever its name.
  const isDrawing = response.headers['content-type']?.startsWith('image/svg')
  const name = basename(decodeURIComponent(new URL(url).pathname))
  const path = folder + (isDrawing ? `${basename(name, extname(name))}.svg` : name)
  device.files.write(path, response.body)
  return { path, status: response.status }
}

class Download extends Listeners {
  filename = ''
  #headers: Record<string, string> = {}

  constructor(
    readonly device: Device,
    readonly url: string,
    readonly folder: string,
    readonly then: Then,
  ) {
    super()
  }

  setRequestHeader(name: string, value: string) {
    this.#headers[name] = value
  }

  async start() {
    const { path, status } = await fetchFile(this.device, this.url, this.folder, this.#headers)
    this.filename = path
    this.device.answer(this.then, this, status)
  }
}

export const downloader = (device: Device) => ({
  createDownload: (url: string, { filename }: { filename: string }, then: Then) => new Download(device, url, filename, then),
})
