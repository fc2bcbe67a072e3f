import { codeCells } from '@/utils/qrCode'

interface Place {
  x: number
  y: number
}

interface Area extends Place {
  width: number
  height: number
}

interface Lettering {
  size: number
  colour: string
  bold?: boolean
}

/** What a poster is made of, in canvas pixels, from back to front. */
export type Drawing =
  | (Area & { picture: string; round?: boolean })
  | (Area & { box: string })
  /** A QR code of the text. */
  | (Place & { code: string; side: number })
  /**
   * `y` is the upper edge, or the line that the letters stand on when `standing`. A text that is
   * wider than `width` ends in "…".
   */
  | (Place & Lettering & { text: string; width?: number; standing?: boolean })
  /** Texts side by side, each in a box of its width; what passes the edge is cut off. */
  | (Place & Lettering & { tags: string[]; box: string; height: number })

const TAG_PADDING = 10
const TAG_GAP = 10

function write(context: UniApp.CanvasContext, { size, colour, bold }: Lettering) {
  context.font = `normal ${bold ? 'bold' : 'normal'} ${size}px arial,sans-serif`
  context.setFillStyle(colour)
}

function drawPicture(context: UniApp.CanvasContext, file: string, { x, y, width, height }: Area, round = false) {
  context.save()
  if (round) {
    context.beginPath()
    context.arc(x + width / 2, y + height / 2, width / 2, 0, 2 * Math.PI)
    context.clip()
  }
  context.drawImage(file, x, y, width, height)
  context.restore()
}

function fit(context: UniApp.CanvasContext, text: string, width = Infinity) {
  const isTooWide = (line: string) => context.measureText(line).width > width
  if (!isTooWide(text)) return text
  const letters = [...text]
  while (letters.length && isTooWide(`${letters.join('')}…`)) letters.pop()
  return `${letters.join('')}…`
}

/** Puts one drawing on the canvas; `files` holds the loaded pictures by their addresses. */
export function draw(context: UniApp.CanvasContext, drawing: Drawing, files: Map<string, string>) {
  if ('picture' in drawing) return drawPicture(context, files.get(drawing.picture)!, drawing, drawing.round)
  if ('tags' in drawing) {
    let { x } = drawing
    context.setTextBaseline('middle')
    for (const text of drawing.tags) {
      write(context, drawing)
      const width = context.measureText(text).width + 2 * TAG_PADDING
      context.setFillStyle(drawing.box)
      context.fillRect(x, drawing.y, width, drawing.height)
      context.setFillStyle(drawing.colour)
      context.fillText(text, x + TAG_PADDING, drawing.y + drawing.height / 2)
      x += width + TAG_GAP
    }
    return
  }
  if ('text' in drawing) {
    write(context, drawing)
    // The framework's type names this line otherwise than the canvas does.
    context.setTextBaseline(drawing.standing ? ('alphabetic' as 'normal') : 'top')
    context.fillText(fit(context, drawing.text, drawing.width), drawing.x, drawing.y)
    return
  }
  if ('code' in drawing) {
    const { size, cells } = codeCells(drawing.code)
    const unit = drawing.side / size
    context.setFillStyle('#ffffff')
    context.fillRect(drawing.x, drawing.y, drawing.side, drawing.side)
    context.setFillStyle('#000000')
    // A little wider than a unit, so that no seams show.
    for (const [x, y] of cells) context.fillRect(drawing.x + x * unit, drawing.y + y * unit, unit + 0.3, unit + 0.3)
    return
  }
  context.setFillStyle(drawing.box)
  context.fillRect(drawing.x, drawing.y, drawing.width, drawing.height)
}
