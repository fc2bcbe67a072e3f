import type { Device } from '../device'
import { Listeners } from '../listeners'

type Box = Partial<Record<'top' | 'left' | 'width' | 'height', string>>

interface Tag {
  tag: 'rect' | 'img' | 'font'
  position: Box
  text?: string
  src?: string
  rectStyles?: { color?: string; radius?: string }
  textStyles?: { size?: string; weight?: string; color?: string }
}

/** Cards that the system draws over any page. */
export const nativeObj = ({ screen }: Device) => ({
  View: class extends Listeners {
    constructor(
      readonly id: string,
      box: Box,
      tags: Tag[],
    ) {
      super()
      screen.draw(drawCard, { id, box, tags })
    }

    show = () => screen.draw(styleCard, { id: this.id, style: { visibility: 'visible' } })
    setStyle = (style: Box) => screen.draw(styleCard, { id: this.id, style })
    close = () => screen.draw(removeCard, this.id)
  },
})

function drawCard({ id, box, tags }: { id: string; box: Box; tags: Tag[] }) {
  const card = document.createElement('aside')
  card.id = id
  Object.assign(card.style, { visibility: 'hidden', ...box })
  for (const { tag, position, text = '', src = '', rectStyles = {}, textStyles = {} } of tags) {
    const part = document.createElement(tag === 'img' ? 'img' : 'div')
    if (part instanceof HTMLImageElement) part.src = src
    else part.textContent = text
    Object.assign(part.style, position, {
      background: rectStyles.color,
      borderRadius: rectStyles.radius,
      color: textStyles.color,
      fontSize: textStyles.size,
      fontWeight: textStyles.weight,
    })
    card.append(part)
  }
  document.body.append(card)
}

function styleCard({ id, style }: { id: string; style: object }) {
  Object.assign(document.getElementById(id)?.style ?? {}, style)
}

function removeCard(id: string) {
  document.getElementById(id)?.remove()
}
