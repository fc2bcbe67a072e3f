import { Hono } from 'hono'
import { readFields } from '../core/request'

const files = new Map<string, File>()

const folder = '/uploads/gonggong/'

/** Where a file of this name may be sent to, and is found then. */
export const uploadAddress = (name: string) => `${folder}${crypto.randomUUID()}${/\.\w+$/.exec(name)?.[0].toLowerCase() ?? ''}`

/** Keeps the file in memory and answers its address. */
export function saveUpload(file: File) {
  const address = uploadAddress(file.name)
  files.set(address, file)
  return address
}

export const uploads = new Hono()
  .get('/gonggong/:name', (c) => {
    const file = files.get(c.req.path)
    if (!file) return c.notFound()
    return c.body(file.stream(), 200, { 'Content-Type': file.type || 'application/octet-stream' })
  })
  // Browsers send the bare file to an address that they were given, phones a form.
  .put('/gonggong/:name', async (c) => {
    files.set(c.req.path, new File([await c.req.arrayBuffer()], '', { type: c.req.header('content-type') }))
    return c.body(null)
  })
  .post('/gonggong/:name', async (c) => {
    const { file } = await c.req.parseBody()
    if (file instanceof File) files.set(c.req.path, file)
    return c.body(null, file instanceof File ? 200 : 400)
  })

/** Both upload endpoints of the platform: multipart, with the file in the field `file`. */
export const uploadEndpoint = new Hono().post('/', async (c) => {
  const { file } = await readFields(c)
  if (!(file instanceof File)) return c.json({ code: 100, message: '请选择文件', result: null })
  return c.json({ code: 200, message: '', result: { img_url: saveUpload(file) } })
})
