type Place = Partial<Record<'top' | 'left' | 'width' | 'height', string>>

/** `plus.maps` beside a page: the system lays its maps over all that the page draws. */
export function installMap() {
  if (!('plus' in window)) return

  class Point {
    constructor(
      readonly longitude: number,
      readonly latitude: number,
    ) {}

    /** Pixels from the west and the north of the world. */
    at(zoom: number) {
      const angle = Math.PI / 4 + (this.latitude * Math.PI) / 360
      const share = [this.longitude / 360, -Math.log(Math.tan(angle)) / (2 * Math.PI)] as const
      return share.map((part) => part * 256 * 2 ** zoom) as [number, number]
    }
  }

  class Marker {
    sign = document.createElement('img')
    onclick = (_marker: Marker) => {}

    constructor(readonly point: Point) {
      this.sign.style.cssText = 'position: absolute; width: 32px; transform: translate(-50%, -100%)'
      this.sign.addEventListener('click', (event) => {
        event.stopPropagation()
        this.onclick(this)
      })
    }

    setIcon = (path: string) => (this.sign.src = path)
  }

  class SystemMap {
    frame = document.createElement('div')
    markers = new Set<Marker>()
    center = new Point(116.4, 39.9)
    zoom = 12
    onclick = () => {}

    constructor(style: Place & { center?: Point }) {
      this.frame.textContent = '地图'
      this.frame.style.cssText = 'position: absolute; z-index: 9999; overflow: hidden; background: #dde5d3'
      this.frame.addEventListener('click', () => this.onclick())
      this.setStyles(style)
    }

    draw() {
      const [x, y] = this.center.at(this.zoom)
      this.frame.replaceChildren('地图')
      for (const { sign, point } of this.markers) {
        const [left, top] = point.at(this.zoom)
        Object.assign(sign.style, { left: `calc(50% + ${left - x}px)`, top: `calc(50% + ${top - y}px)` })
        this.frame.append(sign)
      }
    }

    setStyles({ top, left, width, height, center = this.center }: Place & { center?: Point }) {
      Object.assign(this.frame.style, { top, left, width, height })
      this.center = center
      this.draw()
    }

    setZoom(zoom: number) {
      this.zoom = zoom
      this.draw()
    }

    addOverlay(marker: Marker) {
      this.markers.add(marker)
      this.draw()
    }

    removeOverlay(marker: Marker) {
      this.markers.delete(marker)
      this.draw()
    }

    show = () => (this.frame.hidden = false)
    hide = () => (this.frame.hidden = true)
    close = () => this.frame.remove()
  }

  const maps = { Point, Marker, create: (_id: string, style: Place) => new SystemMap(style) }
  Object.assign((window as unknown as { plus: object }).plus, { maps })
}
