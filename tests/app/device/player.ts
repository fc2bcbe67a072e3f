import { NativeElement } from './elements'
import type { Screen } from './screen'

interface Order {
  id: number
  act: 'play' | 'pause' | 'seek'
  position?: number
}

/** A video of a page that the phone draws itself. */
export class Player extends NativeElement {
  #screen: Screen

  constructor(type: string, screen: Screen) {
    super(type)
    this.#screen = screen
  }

  play = () => this.#obey({ id: this.id, act: 'play' })
  pause = () => this.#obey({ id: this.id, act: 'pause' })
  seek = (position: number) => this.#obey({ id: this.id, act: 'seek', position })

  /** A new player is drawn first. */
  #obey(order: Order) {
    setImmediate(() => this.#screen.draw(obey, order))
  }
}

function obey({ id, act, position = 0 }: Order) {
  for (const { contentDocument } of document.querySelectorAll('iframe')) {
    const film = contentDocument?.getElementById(`native-${id}`) as HTMLVideoElement | null
    if (act === 'seek' && film) film.currentTime = position
    // Who pauses it before it has begun breaks off its start.
    else film?.[act as 'play']()?.catch(() => {})
  }
}
