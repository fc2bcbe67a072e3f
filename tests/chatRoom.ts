import type { Phone } from './phone'

export const TAB = 'pages/message/index'
export const ROOM = 'meinfo/message/room/room'
export const WORKER = { phone: '13800000002', name: '周建国', id: 'im_10002' }
export const EMPLOYER = { phone: '13800000003', name: '陈志强', id: 'im_10003' }

export const bubble = ({ page }: Phone, words: string) => page.locator('.bubble').filter({ visible: true, hasText: words })
/** The "!" beside what could not be sent. */
export const failed = ({ page }: Phone) => page.getByLabel('未发送').filter({ visible: true })

/** With an impatient finger. */
export async function write(phone: Phone, words: string) {
  await phone.type('请输入聊天内容...', words)
  const { x, y } = (await phone.text('发送').boundingBox())!
  await phone.tap('发送')
  await phone.page.touchscreen.tap(x + 9, y + 9)
}

/** The worker's room with the employer. */
export async function openRoom(phone: Phone) {
  await phone.open(ROOM, { pageId: `C2C${EMPLOYER.id}` })
  await phone.see('好的，到了给您打电话。')
}

export async function workerInRoom(phone: Phone) {
  await phone.login(WORKER.phone)
  await openRoom(phone)
}

export async function choosePicture({ page, tap }: Phone, label: string, name: string) {
  const chooser = page.waitForEvent('filechooser')
  await page.getByLabel(label).tap()
  await tap('相册选择')
  await (await chooser).setFiles({ name, mimeType: 'image/png', buffer: await page.screenshot() })
}
