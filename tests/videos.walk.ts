import { expect, test } from 'vitest'
import { useApp } from './harness'
import { swipeUp } from './phone'

const app = useApp()
const BUYER = '13800000002'

/** The clip that plays; fails while none does, or more than one. */
const playing = () =>
  app.page
    .waitForFunction(() => {
      const films = [...document.querySelectorAll('video')].filter(({ paused, currentTime }) => !paused && currentTime)
      return films.length === 1 && films[0]!.src.split('/').pop()
    })
    .then((found) => found.jsonValue())

const open = () => app.page.locator('.place').filter({ has: app.page.locator('video') })

test('one video plays at a time; likes and comments stay with theirs', async () => {
  await app.login(BUYER, true)
  await app.open('pages_d/short_video/appSwiper/index', { id: 302 })
  expect(await playing()).toBe('2.mp4')
  await swipeUp(app.page)
  await expect.poll(playing).toBe('1.mp4')

  const second = open().nth(1)
  const likes = Number(await second.getByLabel('点赞').innerText())
  await app.standin.next({ path: 'video/mark', delay: 1500 })
  await second.getByLabel('点赞').tap()
  await swipeUp(app.page)
  await expect.poll(playing).toBe('3.mp4')
  await app.answered()
  expect(await open().first().getByLabel('点赞').innerText()).toBe(String(likes + 1))

  await open().nth(1).getByLabel('评论').tap()
  await app.see(/^评论 \d+/)
  await app.tap('说说你的看法吧～')
  await app.type('说说你的看法吧', '转给班组看看')
  await app.tap('发送')
  await app.see('转给班组看看')
  await app.shot('video-comments')
  expect(await playing()).toBe('3.mp4')
})

test('one tap pauses, two like; a video rests while its page is covered, and goes on after it', async () => {
  await app.login(BUYER, true)
  await app.open('pages_d/short_video/appSwiper/index')
  await playing()
  const paused = () =>
    app.page
      .locator('video')
      .first()
      .evaluate((film: HTMLVideoElement) => film.paused)
  await app.page.touchscreen.tap(150, 300)
  await expect.poll(paused).toBe(true)
  await app.page
    .locator('.film')
    .first()
    .evaluate((film: HTMLElement) => [1, 2].forEach(() => film.click()))
  await app.page.getByLabel('点赞').first().and(app.page.locator('.on')).waitFor()

  await app.tap(/ABS安全帽/)
  await app.see(/已售/)
  expect(await app.page.locator('video').count()).toBe(0)
  await app.page.goBack()
  await playing()
})

/** As often as it takes: on a busy machine the browser takes some swipes back. */
async function swipeTo(clip: string) {
  const swipeOn = async () => {
    if ((await playing()) !== clip) await swipeUp(app.page)
    return playing()
  }
  await expect.poll(swipeOn, { interval: 1000 }).toBe(clip)
}

test('who swipes on hears that no more videos have come, and the next swipe asks again, also beyond the last one', async () => {
  await app.open('pages_d/short_video/appSwiper/index')
  await playing()
  await app.standin.next({ path: 'video/feed', status: 500, times: 3 })
  for (const clip of ['2.mp4', '3.mp4', '4.mp4', '5.mp4', '6.mp4']) {
    await swipeTo(clip)
    await app.answered()
  }
  await app.page.getByRole('status').waitFor()
  await swipeTo('7.mp4')
})

test('a video leads on to the next one, but not from under its comments', async () => {
  await app.open('pages_d/short_video/appSwiper/index')
  await playing()
  await app.tap('开启自动播放')
  const film = app.page.locator('video').first()
  const windToEnd = () => film.evaluate((film: HTMLVideoElement) => (film.currentTime = film.duration - 1.2))
  await app.page.getByLabel('评论').first().tap()
  await app.see(/^评论 \d+/)
  await windToEnd()
  await expect.poll(() => film.evaluate((film: HTMLVideoElement) => film.ended || film.currentTime < 1)).toBe(true)
  expect(await playing()).toBe('1.mp4')
  await app.page.getByLabel('关闭').tap()
  await app.text(/^评论 \d+/).waitFor({ state: 'hidden' })
  await windToEnd()
  await expect.poll(playing).toBe('2.mp4')
})

test('what a call has stopped goes on at a tap', async () => {
  await app.open('pages_d/short_video/appSwiper/index')
  await playing()
  await app.page
    .locator('video')
    .first()
    .evaluate((film: HTMLVideoElement) => film.pause())
  await app.page.locator('.video-feed[data-state=paused]').waitFor()
  await app.page.touchscreen.tap(150, 300)
  await playing()
})

test('a video that does not load says so, and comes at a tap', async () => {
  await app.standin.next({ path: 'clips/1.mp4', status: 500, times: 1 })
  await app.open('pages_d/short_video/appSwiper/index')
  await app.see('视频加载失败，点按重试')
  await app.page.touchscreen.tap(150, 300)
  expect(await playing()).toBe('1.mp4')
})

test('the goods of a video that a dead network kept away come with the network, and nobody is told', async () => {
  await app.meetNext(/video\/goods/, (route) => route.abort())
  await app.open('pages_d/short_video/appSwiper/index')
  await playing()
  await app.answered()
  await app.gone('请求失败，请重试')
  await app.context.setOffline(true)
  await app.context.setOffline(false)
  await app.see(/ABS安全帽/)
})
