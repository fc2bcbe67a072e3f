type Rgb = [red: number, green: number, blue: number]

/** What text needs to be read by everybody. */
const READABLE = 4.5

/** "#abc", "#aabbcc" or "rgb(170, 187, 204)"; nothing for any other text. */
function readColour(text: string): Rgb | undefined {
  const [, digits, numbers] = /^(?:#([\da-f]{3}|[\da-f]{6})|rgb\(([\d\s,]+)\))$/i.exec(text.trim()) ?? []
  const full = digits?.length === 3 ? digits.replace(/./g, '$&$&') : digits
  return (full?.match(/../g)!.map((pair) => parseInt(pair, 16)) ?? numbers?.split(',').map(Number)) as Rgb | undefined
}

const write = (colour: Rgb) => `#${colour.map((part) => Math.round(part).toString(16).padStart(2, '0')).join('')}`

/** How light a colour looks, from 0 to 1. */
function lightOf(colour: Rgb) {
  const [red, green, blue] = colour.map((part) => (part <= 10 ? part / 3295 : ((part / 255 + 0.055) / 1.055) ** 2.4)) as Rgb
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

/** A darker shade, as full as the colour itself. */
function darker(colour: Rgb, share: number): Rgb {
  const [low, high] = [Math.min(...colour), Math.max(...colour)]
  const room = (sum: number) => 255 - Math.abs(sum - 255)
  const sum = (low + high) * share
  const spread = high === low ? 0 : ((high - low) / room(low + high)) * room(sum)
  return colour.map((part) => (sum - spread) / 2 + (high === low ? 0 : ((part - low) / (high - low)) * spread)) as Rgb
}

/** The colour itself, or the lightest shade of it that can be read on a light ground, as light words can on it. */
function darkFor(colour: Rgb, light: Rgb) {
  const most = (lightOf(light) + 0.05) / READABLE - 0.05
  let shade = colour
  for (let share = 1; lightOf(shade) > most && share > 0; share -= 0.01) shade = darker(colour, share)
  return shade
}

/** Words and their ground as somebody has chosen them; the darker of both is darkened until the words can be read. */
export function readable(words: string, ground: string): [words: string, ground: string] {
  const [one, other] = [readColour(words), readColour(ground)]
  if (!one || !other) return [words, ground]
  return lightOf(one) < lightOf(other) ? [write(darkFor(one, other)), ground] : [words, write(darkFor(other, one))]
}

/** So much of a colour on white. */
export function paled(colour: string, share: number) {
  const found = readColour(colour)
  return found ? write(found.map((part) => 255 + (part - 255) * share) as Rgb) : colour
}
