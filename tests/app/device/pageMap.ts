type Place = Partial<Record<'top' | 'left' | 'width' | 'height', string>>

/** `plus.maps` beside a page: the system lays its maps over all that the page draws. */
export function installMap() {
  if (!('plus' in window)) return

  class Point {
    constructor(
      readonly longitude: number,
      readonly latitude: number,
    ) {}
  }

  class SystemMap {
    frame = document.createElement('div')
    onclick = () => {}

    constructor(place: Place) {
      this.frame.textContent = '地图'
      this.frame.style.cssText = 'position: absolute; z-index: 9999; background: #dde5d3'
      this.frame.addEventListener('click', () => this.onclick())
      this.setStyles(place)
    }

    setStyles({ top, left, width, height }: Place) {
      Object.assign(this.frame.style, { top, left, width, height })
    }

    show = () => (this.frame.hidden = false)
    hide = () => (this.frame.hidden = true)
    close = () => this.frame.remove()
    addOverlay() {}
    removeOverlay() {}
    setZoom() {}
  }

  class Marker {
    setIcon() {}
  }

  const maps = { Point, Marker, create: (_id: string, place: Place) => new SystemMap(place) }
  Object.assign((window as unknown as { plus: object }).plus, { maps })
}
