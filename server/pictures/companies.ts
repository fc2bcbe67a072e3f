import { colours, type Draw, label, shade, svg } from './draw'

const symbols = [
  'M13 48V37l9-6v17zM24 48V29l9-6v25zM35 48V33l10 6v9z',
  'M29 12 46 22v4H12v-4zM15 29h5v14h-5zM26.5 29h5v14h-5zM38 29h5v14h-5zM12 45h34v4H12z',
  'M12 46 25 18l7 12 4-6 10 22H35l-5-10-5 10z',
  'M14 14h30v8H23v7h17v8H23v9h-9z',
]

/** Two lines of two letters, as short names read best. */
const nameTile = (name: string) => `<path fill="#e8f1ff" d="M0 0h58v58H0z"/>
${label(29, 27, 13, '#0658e5', name.slice(0, 2), 'text-anchor="middle" font-weight="700"')}
${label(29, 43, 13, '#0658e5', name.slice(2, 4), 'text-anchor="middle" font-weight="700"')}`

/** `company/logo.svg?name=岳峙建工`: the same name always has the same logo. */
export const drawLogo: Draw = ({ name, random }) =>
  svg(
    232,
    232,
    name.length > 3 && random.chance(0.5)
      ? nameTile(name)
      : `<path fill="${random.pick([...colours, '#0f7a5c', '#2f4a7a', '#b8452f'])}" d="M0 0h58v58H0z"/><path fill="#fff" d="${random.pick(symbols)}"/>`,
    '0 0 58 58',
  )

const awnings = ['#ef6a4c', '#3b7bea', '#2aa567', '#f0a020']

/** `shop/3.svg?name=…`: the front of a service centre, a print shop or a store. */
export const drawShop: Draw = ({ name, random }) => {
  const awning = random.pick(awnings)
  const stripes = Array.from(
    { length: 8 },
    (_, index) => `<path fill="${index % 2 ? '#fff' : awning}" d="M${40 + index * 40} 118h40v34a20 18 0 0 1-40 0z"/>`,
  ).join('')
  return svg(
    800,
    600,
    `<defs>${shade('sky', '#cfe4fb', '#f4f9ff', true)}</defs><path fill="url(#sky)" d="M0 0h400v300H0z"/>
<path fill="#d7dde6" d="M0 262h400v38H0z"/><path fill="#f3ead9" d="M30 40h340v222H30z"/><path fill="${awning}" d="M40 56h320v50H40z"/>
${label(200, 81, Math.min(26, 300 / Math.max(name.length, 4)), '#fff', name || '欢迎光临', 'text-anchor="middle" font-weight="700"')}
<path fill="#8fb8e6" stroke="#fff" stroke-width="7" d="M56 156h150v84H56z"/><path fill="#5d7fae" stroke="#fff" stroke-width="7" d="M234 156h100v106H234zM284 156v106"/>
<path fill="#fff" opacity=".35" d="M70 236 126 160h26l-56 76z"/>${stripes}<path fill="#5fa35a" d="M4 246a18 22 0 0 1 36 0v16H4zM364 246a16 22 0 0 1 32 0v16h-32z"/>`,
    '0 0 400 300',
  )
}
