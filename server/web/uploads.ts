import { Hono } from 'hono'
import { readFields } from '../core/request'

const files = new Map<string, File>()

/** Keeps the file in memory and answers its address. */
export async function saveUpload(file: File) {
  const extension = /\.\w+$/.exec(file.name)?.[0].toLowerCase() ?? ''
  const name = `${crypto.randomUUID()}${extension}`
  files.set(name, file)
  return `/uploads/gonggong/${name}`
}

export const uploads = new Hono().get('/gonggong/:name', (c) => {
  const file = files.get(c.req.param('name'))
  if (!file) return c.notFound()
  return c.body(file.stream(), 200, { 'Content-Type': file.type || 'application/octet-stream' })
})

/** Both upload endpoints of the platform: multipart, with the file in the field `file`. */
export const uploadEndpoint = new Hono().post('/', async (c) => {
  const { file } = await readFields(c)
  if (!(file instanceof File)) return c.json({ code: 100, message: '请选择文件', result: null })
  return c.json({ code: 200, message: '', result: { img_url: await saveUpload(file) } })
})
