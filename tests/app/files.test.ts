import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { EMPLOYER, WORKER } from '@/testing/visits'
import { expectHandedOver, expectNoWord, usePhones } from './harness'

const newPhone = usePhones()

test('a worker adds a project with a photo', async () => {
  const phone = await newPhone()
  await phone.login(WORKER)
  await phone.open('recruit/myResume/index')
  await phone.tap('项目经验')
  await phone.tap('添加项目经验')
  await phone.type('请输入团队人员介绍、优势特长、工作成绩等', '老旧小区改造')
  await phone.page.getByLabel('上传').tap()
  await phone.tap('拍照')
  await phone.page.getByLabel('删除').waitFor()
  await phone.tap('确认保存')
  await phone.see('提交成功')
  await phone.see('老旧小区改造')
})

test.each(['Android', 'iOS'] as const)('on %s who comes back from the camera without a picture reads nothing of it', async (os) => {
  const phone = await newPhone({ os, turnBack: ['camera'] })
  await phone.login(WORKER, true)
  await phone.open('recruit/projectIntroduction/index')
  await phone.page.getByLabel('上传').tap()
  await phone.tap('拍照')
  await expectNoWord(phone)
  await phone.open('pages_d/discover/discoverCreate/index')
  await phone.tap('添加视频')
  await phone.tap('拍摄')
  await expectNoWord(phone)
})

test.each(['Android', 'iOS'] as const)('on %s a large document comes whole from the file manager', async (os) => {
  const phone = await newPhone({ os })
  phone.device.document.buffer = Buffer.alloc(7_000_000, '0123456789')
  await phone.login(EMPLOYER)
  await phone.open('cooperate/index/index')
  await phone.tap('请上传招标文件')
  await phone.tap('系统文件')
  await phone.see('文件')
  const { _doc } = phone.device.files.folders
  const [copy] = readdirSync(_doc!, { recursive: true, encoding: 'utf8' }).filter((name) => name.endsWith('招标文件.pdf'))
  expect(readFileSync(join(_doc!, copy!)).equals(phone.device.document.buffer)).toBe(true)
})

test.each(['Android', 'iOS'] as const)('on %s a contract can be read before it is signed', async (os) => {
  const phone = await newPhone({ os })
  await phone.login(EMPLOYER)
  await phone.open('meinfo/orderlist/orderlist')
  await phone.tap('合同')
  await phone.tap('合同签约')
  await phone.tap('去签约')
  await phone.tap('预览')
  await expect.poll(() => phone.device.handedOver).toMatchObject([{ to: 'reader', what: expect.stringMatching(/\.doc$/) }])
})

test('who is offered an empty document picks another one', async () => {
  const phone = await newPhone()
  phone.device.document.buffer = Buffer.alloc(0)
  await phone.login(EMPLOYER)
  await phone.open('cooperate/index/index')
  await phone.tap('请上传招标文件')
  await phone.tap('系统文件')
  await phone.see('无法读取该文件，请选择其他文件')
  phone.device.document.buffer = Buffer.from('%PDF-1.4')
  await phone.page.getByLabel('选择文件').tap()
  await phone.see('文件')
})

test('a note gets a video from the album; who refuses the camera is shown the way to the settings', async () => {
  const phone = await newPhone({ refuse: ['camera'] })
  await phone.login(WORKER, true)
  await phone.open('pages_d/discover/discoverCreate/index')
  await phone.tap('添加视频')
  await phone.tap('拍摄')
  await phone.tap('去设置')
  await expectHandedOver(phone, [{ to: 'settings' }])

  await phone.standin.next({ path: 'upload/video', delay: 1500 })
  await phone.tap('添加视频')
  await phone.tap('从相册选择')
  await phone.see('上传中')
  phone.device.pressBack()
  await phone.see('内容尚未保存，确定要离开吗？')
  phone.device.pressBack()
  await phone.see('点击可预览视频')
})
