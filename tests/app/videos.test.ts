import { setTimeout as pause } from 'node:timers/promises'
import { expect, test } from 'vitest'
import { WORKER } from '@/testing/visits'
import { swipeUp } from '../phone'
import { usePhones } from './harness'
import type { AppPhone } from './phone'

const newPhone = usePhones()

/** The clips that play, on whatever page. */
const playing = ({ device }: AppPhone) =>
  Promise.all(
    device.screen.page
      .frames()
      .map((frame) =>
        frame.evaluate(() =>
          [...document.querySelectorAll('video')].filter(({ paused }) => !paused).map(({ src }) => src.split('/').pop()),
        ),
      ),
  ).then((names) => names.flat())
const expectPlayingOn = (phone: AppPhone, clips: string[]) => expect.poll(() => playing(phone)).toEqual(clips)

test('the phone draws the short videos: one is heard, also under its comments, and none under another page', async () => {
  const phone = await newPhone()
  await phone.login(WORKER, true)
  await phone.open('pages_d/short_video/appSwiper/index')
  const glass = phone.device.screen.page
  const expectPlaying = (...clips: string[]) => expectPlayingOn(phone, clips)
  await expectPlaying('1.mp4')
  // A player shows its first picture only once it has played.
  const next = phone.page.locator('video').nth(1)
  await expect.poll(() => next.evaluate((film: HTMLVideoElement) => film.played.length && film.paused)).toBe(true)

  await swipeUp(glass)
  await expectPlaying('2.mp4')
  const second = phone.page.locator('uni-cell').nth(1)
  const countOf = async (name: string) => Number(await second.getByLabel(name).innerText())
  const likes = await countOf('点赞')
  // Sent together, or a busy machine makes two taps of it.
  await Promise.all([1, 2].map(() => glass.touchscreen.tap(150, 300)))
  await expect.poll(() => countOf('点赞')).toBe(likes + 1)
  await expectPlaying('2.mp4')

  const comments = await countOf('评论')
  const { x, y } = (await second.getByLabel('评论').boundingBox())!
  // The second tap of an impatient finger is none on what has opened.
  for (const _ of 'ab') {
    await glass.touchscreen.tap(x + 10, y + 10)
    await pause(90)
  }
  await phone.see(`评论 ${comments}`)
  await expectPlaying('2.mp4')
  await phone.tap('说说你的看法吧～')
  await phone.type('说说你的看法吧', '转给班组看看')
  await phone.tap('发送')
  await phone.see('转给班组看看')
  phone.device.pressBack()
  await expect.poll(() => countOf('评论')).toBe(comments + 1)

  await glass.touchscreen.tap(150, 300)
  await expectPlaying()
  await phone.tap('最新')
  await expectPlaying('12.mp4')
  await phone.open('pages_d/users/visit_list/index')
  await expectPlaying()
})

test('a short video that does not load comes at a tap', async () => {
  const phone = await newPhone()
  await phone.standin.next({ path: 'clips/1.mp4', status: 500, times: 1 })
  await phone.open('pages_d/short_video/appSwiper/index')
  await phone.see('视频加载失败，点按重试')
  await phone.device.screen.page.touchscreen.tap(150, 300)
  const plays = () =>
    phone.page
      .locator('video')
      .first()
      .evaluate((film: HTMLVideoElement) => film.currentTime > 0)
  await expect.poll(plays).toBe(true)
})

test('a short video that a call has stopped goes on at a tap; beyond the last one a swipe asks for more', async () => {
  const phone = await newPhone()
  const glass = phone.device.screen.page
  await phone.open('pages_d/short_video/appSwiper/index')
  await expectPlayingOn(phone, ['1.mp4'])
  await phone.page
    .locator('video')
    .first()
    .evaluate((film: HTMLVideoElement) => film.pause())
  await phone.page.locator('img[src$="play.png"]').waitFor()
  await glass.touchscreen.tap(150, 300)
  await expectPlayingOn(phone, ['1.mp4'])

  await phone.standin.next({ path: 'video/feed', status: 500, times: 3 })
  for (const clip of [2, 3, 4, 5, 6]) {
    await swipeUp(glass)
    await expectPlayingOn(phone, [`${clip}.mp4`])
  }
  await phone.see('请求失败，请重试')
  const cells = phone.page.locator('uni-cell')
  await expect.poll(() => swipeUp(glass).then(() => cells.count()), { interval: 500 }).toBe(12)
})

test.each([
  ['pages_d/short_video/appSwiper/index', 'video/feed'],
  ['pages_d/discover/discoverVideo/app', 'note/list'],
])('videos of %s that come after the user has left play on the way back', async (route, path) => {
  const phone = await newPhone()
  await phone.standin.next({ path, delay: 2000, times: 1 })
  await phone.open(route)
  phone.device.run("uni.navigateTo({ url: '/pages/gzh/gzh' })")
  await phone.see('保存二维码')
  await pause(3000)
  expect(await playing(phone)).toEqual([])
  phone.device.pressBack()
  await expectPlayingOn(phone, ['1.mp4'])
})

test('a guest who logs in over a short video comes back to it', async () => {
  const phone = await newPhone()
  await phone.open('pages_d/short_video/appSwiper/index')
  await expectPlayingOn(phone, ['1.mp4'])
  await swipeUp(phone.device.screen.page)
  await expectPlayingOn(phone, ['2.mp4'])
  await phone.page.locator('uni-cell').nth(1).getByLabel('点赞').tap()
  await phone.logInThere(WORKER)
  await phone.see('登录成功')
  await expectPlayingOn(phone, ['2.mp4'])
})
