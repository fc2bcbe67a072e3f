import type { Phone } from './phone'

/** Fills in a note with a picture and a topic. */
export async function writeNote({ page, tap, type }: Phone, title: string) {
  const chooser = page.waitForEvent('filechooser')
  await tap('添加照片')
  await tap('相册选择')
  await (await chooser).setFiles({ name: 'site.png', mimeType: 'image/png', buffer: Buffer.from('iVBORw0KGgo=', 'base64') })
  await type('填写标题会有更多赞噢~', title)
  await tap('去添加')
  await tap('工地日常')
  await tap('确定')
}
