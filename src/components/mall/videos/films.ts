/** Keeps phones from showing a sign of their own until a video plays. */
const NO_POSTER = 'data:image/gif;base64,R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7'

/** A player that the page itself draws, so that other things can lie over it. */
export function newFilm() {
  const film = document.createElement('video')
  film.className = 'player'
  Object.assign(film, { loop: true, preload: 'auto', poster: NO_POSTER, playsInline: true })
  film.setAttribute('webkit-playsinline', '')
  // Who hasn't played yet shows its first picture once it has been wound there.
  film.addEventListener('loadeddata', () => film.paused && (film.currentTime = 0))
  return film
}

/**
 * The players of a feed: of the open video, the next one and the one before. They go round, however long the feed is,
 * so that the next video is there before it is seen.
 */
export function openFilms(places: HTMLCollection, added: (film: HTMLVideoElement) => void) {
  const films = new Map<Element, HTMLVideoElement>()

  return {
    at: (index: number) => films.get(places[index]!),

    gather(current: number) {
      const near = [current, current + 1, current - 1].flatMap((index) => places[index] ?? [])
      const spare = [...films.keys()].filter((place) => !near.includes(place))
      for (const place of near as HTMLElement[]) {
        let film = films.get(place)
        if (!film) {
          const from = spare.pop()
          film = from && films.get(from)
          if (!film) added((film = newFilm()))
          if (from) films.delete(from)
          films.set(place, film)
          film.pause()
          place.firstElementChild!.append(film)
        }
        const address = place.dataset.src ?? ''
        if (film.getAttribute('src') !== address) film.src = address
      }
    },

    /** Only this one goes on. */
    pauseAllBut: (open?: HTMLVideoElement) => films.forEach((film) => film !== open && film.pause()),
    rewindAllBut: (open?: HTMLVideoElement) => films.forEach((film) => film !== open && film.currentTime && (film.currentTime = 0)),

    /** Lets go of what they have loaded. */
    close() {
      for (const film of films.values()) {
        film.pause()
        film.removeAttribute('src')
        film.load()
      }
      films.clear()
    },
  }
}
