import { openFilms } from './films'
import { followTaps } from './filmTaps'
import { openSeekBar } from './seekBar'
import { isSwipeOn, placeAt, watchVideos } from './watching'

const REWIND_MS = 500

/**
 * Plays the videos of a feed. It runs where the page is drawn, so that on phones, too, they follow the finger at once.
 * What the feed wants stands in its elements' attributes; `turn` tells it which video is open, `twice` of a double tap, `end` of a swipe beyond the last one.
 */
export function playReel(root: HTMLElement) {
  const scroller = root.querySelector<HTMLElement>('.places')!
  const places = scroller.children
  const films = openFilms(places, listen)
  const watch = watchVideos({
    has: (index) => Boolean(places[index]),
    turn,
    play,
    pause: rest,
    slideTo: (index) => slideTo(index, 'smooth'),
    isOnward: () => root.dataset.onward === '1',
    isHeld: () => fingers > 0 || bar.isHeld(),
  })
  const bar = openSeekBar(root.querySelector('.bar')!, () => open(), watch.resume)
  const endTaps = followTaps(root, { once: toggle, twice: () => tell('twice') })
  const tell = (event: string, detail: object = {}) => root.dispatchEvent(new CustomEvent(event, { detail }))

  let fingers = 0
  let touchedAt = 0
  /** Nothing may sound before the user has touched the page. */
  let isSilent = false
  let isShown = false
  let rewind: ReturnType<typeof setTimeout> | undefined
  let frame = 0
  /** The one that was last told to play. */
  let told: HTMLVideoElement | undefined

  const open = () => films.at(watch.current())
  const isWanted = () => root.dataset.playing === '1' && !document.hidden

  /** Shows what keeps the open video from playing. */
  function showState() {
    const film = open()
    const isWaiting = film && isShown && film.readyState < film.HAVE_FUTURE_DATA
    root.dataset.state = film?.error ? 'failed' : watch.isPaused() ? 'paused' : isWaiting ? 'waiting' : isSilent ? 'silent' : ''
  }

  function rest() {
    films.pauseAllBut()
    showState()
  }

  async function play() {
    const film = (told = open())
    films.pauseAllBut(film)
    if (!film) return
    if (film.error) film.load()
    film.muted = isSilent
    showState()
    try {
      await film.play()
    } catch (error) {
      if ((error as Error).name !== 'NotAllowedError' || film !== open()) return
      if (isSilent) return watch.pause()
      isSilent = true
      play()
    }
  }

  const retry = () => open()?.error && watch.resume()

  function turn(index: number) {
    films.gather(index)
    bar.follow()
    tell('turn', { index })
    // The one before is still sliding away.
    clearTimeout(rewind)
    rewind = setTimeout(() => films.rewindAllBut(open()), REWIND_MS)
  }

  function slideTo(index: number, scrollBehavior: 'auto' | 'smooth') {
    Object.assign(scroller.style, { scrollBehavior })
    scroller.scrollTop = index * scroller.clientHeight
  }

  /** The finger has let go, and the list has moved on. */
  function settle() {
    if (!fingers && isWanted()) watch.turn(placeAt(scroller.scrollTop, scroller.clientHeight))
  }

  function drawProgress() {
    bar.follow()
    cancelAnimationFrame(frame)
    if (open()?.paused === false) frame = requestAnimationFrame(drawProgress)
  }

  function listen(film: HTMLVideoElement) {
    const whenOpen = (act: () => void) => () => film === open() && act()
    for (const event of ['waiting', 'canplay', 'playing', 'error']) film.addEventListener(event, whenOpen(showState))
    film.addEventListener('play', whenOpen(drawProgress))
    film.addEventListener(
      'pause',
      whenOpen(() => film.paused && watch.stopped()),
    )
    film.addEventListener(
      'timeupdate',
      whenOpen(() => watch.follow(film.currentTime, film.duration)),
    )
  }

  function toggle() {
    const isPlaying = !watch.isPaused() && !open()?.error
    if (isPlaying && !isSilent) return watch.pause()
    if (isPlaying) isSilent = false
    watch.resume()
  }

  /** The feed has got more videos, or other ones, or its page has come or gone. */
  function follow() {
    const isChanged = isWanted() !== isShown
    isShown = isWanted()
    if (places[watch.current()]) {
      films.gather(watch.current())
      // A browser's page has forgotten where it was.
      if (isChanged && isShown) slideTo(watch.current(), 'auto')
      if (isChanged) watch.show(isShown)
      else if (open() !== told) watch.resume()
      return
    }
    films.pauseAllBut()
    watch.clear()
    watch.show(isShown)
    const start = Number(root.dataset.start)
    if (!places[start]) return
    slideTo(start, 'auto')
    watch.turn(start)
  }

  function noteFingers({ type, touches, changedTouches }: TouchEvent) {
    const { clientY } = changedTouches[0]!
    fingers = touches.length
    if (type === 'touchstart') touchedAt = clientY
    else if (isSwipeOn(touchedAt, clientY) && !places[watch.current() + 1]) tell('end')
    settle()
  }

  for (const event of ['touchstart', 'touchend', 'touchcancel'] as const) scroller.addEventListener(event, noteFingers, { passive: true })
  scroller.addEventListener('scroll', settle, { passive: true })
  document.addEventListener('visibilitychange', follow)
  window.addEventListener('online', retry)
  const changes = new MutationObserver(follow)
  changes.observe(scroller, { childList: true })
  changes.observe(root, { attributes: true, subtree: true, attributeFilter: ['data-playing', 'data-src'] })
  follow()

  return function stop() {
    changes.disconnect()
    document.removeEventListener('visibilitychange', follow)
    window.removeEventListener('online', retry)
    cancelAnimationFrame(frame)
    clearTimeout(rewind)
    watch.clear()
    endTaps()
    films.close()
  }
}
