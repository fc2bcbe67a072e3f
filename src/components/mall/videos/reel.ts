import { openFilms } from './films'
import { followTaps } from './filmTaps'
import { openSeekBar } from './seekBar'
import { isLastSecond, placeAt } from './watching'

const REWIND_MS = 500
const NEXT_MS = 500

/**
 * Plays the videos of a feed. It runs where the page is drawn, so that on phones, too, they follow the finger at once.
 * What the feed wants stands in its elements' attributes; `turn` tells it which video is open, `twice` of a double tap.
 */
export function playReel(root: HTMLElement) {
  const scroller = root.querySelector<HTMLElement>('.places')!
  const places = scroller.children
  const films = openFilms(places, listen)
  const bar = openSeekBar(root.querySelector('.bar')!, () => open(), resume)
  const endTaps = followTaps(root, { once: toggle, twice: () => tell('twice') })
  const tell = (event: string, detail: object = {}) => root.dispatchEvent(new CustomEvent(event, { detail }))

  let current = -1
  let fingers = 0
  let isPaused = false
  /** Nothing may sound before the user has touched the page. */
  let isSilent = false
  let wasWanted = false
  let onward: ReturnType<typeof setTimeout> | undefined
  let rewind: ReturnType<typeof setTimeout> | undefined
  let frame = 0
  /** The one that was last told to play. */
  let told: HTMLVideoElement | undefined

  const open = () => films.at(current)
  const isWanted = () => root.dataset.playing === '1' && !document.hidden

  /** Shows what keeps the open video from playing. */
  function showState() {
    const film = open()
    const isWaiting = film && isWanted() && film.readyState < film.HAVE_FUTURE_DATA
    root.dataset.state = film?.error ? 'failed' : isPaused ? 'paused' : isWaiting ? 'waiting' : isSilent ? 'silent' : ''
  }

  async function play() {
    const film = (told = open())
    films.pauseAllBut(film)
    clearTimeout(onward)
    onward = undefined
    if (!film || isPaused || !isWanted()) {
      film?.pause()
      return showState()
    }
    if (film.error) film.load()
    film.muted = isSilent
    showState()
    try {
      await film.play()
    } catch (error) {
      if ((error as Error).name !== 'NotAllowedError' || film !== open()) return
      if (isSilent) isPaused = true
      isSilent = true
      play()
    }
  }

  function resume() {
    isPaused = false
    play()
  }

  const retry = () => open()?.error && resume()

  function turn(index: number) {
    current = index
    films.gather(index)
    resume()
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
    const index = placeAt(scroller.scrollTop, scroller.clientHeight)
    if (!fingers && isWanted() && index !== current && places[index]) turn(index)
  }

  function goOn() {
    onward = undefined
    if (!fingers && !bar.isHeld()) slideTo(current + 1, 'smooth')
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
    film.addEventListener('timeupdate', whenOpen(() => {
      const isDue = root.dataset.onward === '1' && places[current + 1] && isLastSecond(film.currentTime, film.duration)
      if (isDue && !film.paused) onward ??= setTimeout(goOn, NEXT_MS)
    }))
  }

  function toggle() {
    const film = open()
    if (isSilent && !isPaused) isSilent = false
    else isPaused = !film?.paused && !film?.error
    play()
  }

  /** The feed has got more videos, or other ones, or its page has come or gone. */
  function follow() {
    const isChanged = isWanted() !== wasWanted
    wasWanted = isWanted()
    if (places[current]) {
      films.gather(current)
      // A browser's page has forgotten where it was.
      if (isChanged && isWanted()) slideTo(current, 'auto')
      if (isChanged || open() !== told) resume()
      return
    }
    films.pauseAllBut()
    current = -1
    const start = Number(root.dataset.start)
    if (!places[start]) return
    slideTo(start, 'auto')
    turn(start)
  }

  function noteFingers({ touches }: TouchEvent) {
    fingers = touches.length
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
    for (const timer of [onward, rewind]) clearTimeout(timer)
    endTaps()
    films.close()
  }
}
