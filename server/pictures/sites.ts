import { type Draw, shade, svg } from './draw'

const crane = (x: number, colour = '#f0a020') =>
  `<path transform="translate(${x} 0)" fill="none" stroke="${colour}" stroke-width="7" d="M0 300V44m-46 16H150M0 44l-46 16M0 44l150 16M116 60v42"/>`

const windows = (x: number, y: number, columns: number, rows: number, fill: string) =>
  Array.from({ length: columns * rows }, (_, index) => `M${x + (index % columns) * 26} ${y + Math.floor(index / columns) * 30}h14v16h-14z`)
    .join('')
    .replace(/.+/, `<path fill="${fill}" d="$&"/>`)

const bars = (x: number, y: number, count: number, step: number, height: number) =>
  Array.from({ length: count }, (_, index) => `M${x + index * step} ${y}v-${height}`).join('')

/** Each stands on the ground at 270, before a sky of 400 × 300. */
const scenes = [
  // A building on its way up.
  `${crane(86)}<path fill="#e7ebf1" d="M160 104h190v170H160z"/><path fill="#93a0b3" d="M160 150h190v12H160zm0 58h190v12H160z"/>
<path stroke="#b5653a" stroke-width="5" d="${bars(172, 104, 10, 18, 30)}"/>`,
  // A front behind scaffolding.
  `<path fill="#dfe4ec" d="M70 50h260v224H70z"/>${windows(96, 76, 9, 6, '#8fa9c9')}<path fill="#2aa567" opacity=".42" d="M58 128h284v146H58z"/>
<path fill="none" stroke="#5d6b80" stroke-width="4" d="M58 36v238M114 36v238M172 36v238M230 36v238M286 36v238M342 36v238M50 80h300M50 128h300M50 176h300M50 224h300"/>`,
  // A digger in its pit.
  `<path fill="#b98a58" d="M0 214q90-34 180-6t220-14v106H0z"/><path fill="#3d4757" d="M92 232h128q22 0 22 20t-22 20H92q-22 0-22-20t22-20"/>
<path fill="#f5a11f" d="M96 172h106l16 24v36H96z"/><path fill="#cfe4fb" d="M160 182h36l12 18v14h-48z"/>
<path fill="none" stroke="#e08a12" stroke-width="16" stroke-linejoin="round" d="M120 176 196 92l94 46 10 62"/>
<path fill="#4e5969" d="M278 196h44l-8 42q-40 2-46-20z"/>`,
  // A room being done up.
  `<path fill="#f3ead9" d="M0 0h400v300H0z"/><path fill="#e3d3b8" d="M0 238h400v62H0z"/><path fill="#cfe4fb" stroke="#fff" stroke-width="10" d="M216 46h126v124H216zM279 46v124"/>
<path fill="#7fb2e8" d="M0 0h168v238H0z"/><path fill="#fff" opacity=".25" d="M124 0h44v238h-44z"/>
<path fill="none" stroke="#c98a3f" stroke-width="9" d="M96 270 134 88h34l40 182M124 136h54M114 182h74M104 228h94"/>
<path fill="#f7f9fc" d="M262 216h56l-6 54h-44z"/><path fill="#3b7bea" d="M260 210h60v14h-60z"/>`,
  // Reinforcement before the concrete comes.
  `<path fill="#c8b08c" d="M0 190h400v110H0z"/><path fill="none" stroke="#a2542c" stroke-width="6" d="M10 206h380M0 228h400M0 252h400M0 278h400M60 190 20 300M120 190 92 300M180 190 166 300M240 190l4 110M300 190l22 110M352 190l36 110"/>
<path fill="none" stroke="#a2542c" stroke-width="7" d="${bars(70, 200, 4, 15, 130)}${bars(250, 200, 5, 15, 150)}M62 170h60M62 130h60M62 96h60M242 164h76M242 124h76M242 84h76"/>`,
  // A road getting its surface.
  `<path fill="#7fb069" d="M0 196h400v104H0z"/><path fill="#59616e" d="M150 196h96l154 104H0z"/><path fill="#f4f7fa" d="M196 200h6l4 24h-13zM191 236h17l5 32h-26z"/>
<circle cx="122" cy="232" r="34" fill="#3d4757"/><circle cx="122" cy="232" r="14" fill="#93a0b3"/><circle cx="262" cy="238" r="28" fill="#3d4757"/>
<path fill="#f5a11f" d="M136 176h140v46H136z"/><path fill="#cfe4fb" stroke="#f5a11f" stroke-width="8" d="M176 120h62v56h-62z"/><path fill="#e08a12" d="M164 108h86v14h-86z"/>`,
  // The steel frame of a hall.
  `<path fill="none" stroke="#3b6fb5" stroke-width="12" d="M40 274V132l160-56 160 56v142M120 274V104M200 274V78M280 274V104"/>
<path fill="none" stroke="#6b97cf" stroke-width="5" d="M40 150 120 122 200 96l80 26 80 28M40 132l80 18M120 104l80 18M280 104l-80 18M360 132l-80 18M40 200h320M40 238h320"/>`,
  // Homes that are done.
  `<path fill="#f4f0e6" d="M50 70h96v204H50zM254 92h96v182h-96z"/><path fill="#fff8ec" d="M150 38h100v236H150z"/><path fill="#d9795d" d="M44 60h108v14H44zM144 28h112v14H144zM248 82h108v14H248z"/>
${windows(62, 92, 3, 5, '#8fa9c9')}${windows(166, 60, 3, 6, '#8fa9c9')}${windows(266, 114, 3, 4, '#8fa9c9')}
<g fill="#5fa35a"><circle cx="32" cy="246" r="26"/><circle cx="200" cy="262" r="20"/><circle cx="368" cy="250" r="24"/></g>`,
]

const skies: [above: string, below: string][] = [
  ['#bfdcff', '#eef6ff'],
  ['#a9d2f5', '#fdf3e0'],
  ['#ffd9b0', '#fff4e4'],
  ['#c9d6e6', '#f1f4f8'],
]

/** What stands on a site, without its sky. */
export const sceneOf = (number: number) => scenes[number % scenes.length]

/** `site/3.png`: a photo from a building site, each number another. */
export const drawPhoto: Draw = ({ path, random }) => {
  const number = Number(/(\d+)\.\w+$/.exec(path)?.[1] ?? random.int(0, 99))
  const [above, below] = skies[(number + Math.floor(number / scenes.length)) % skies.length]!
  return svg(
    800,
    600,
    `<defs>${shade('sky', above, below, true)}</defs><path fill="url(#sky)" d="M0 0h400v300H0z"/>
<circle cx="${60 + ((number * 67) % 290)}" cy="48" r="22" fill="#fff6d6"/><path fill="#9db6d8" opacity=".6" d="M0 190h50v-46h46v30h60v-54h40v70h70v-40h54v26h80v114H0z"/>
<path fill="#c9a273" d="M0 268h400v32H0z"/>${scenes[number % scenes.length]}`,
    '0 0 400 300',
  )
}

const skyline = (fill: string) =>
  `<path fill="${fill}" d="M0 300V190h60v-40h70v70h40V110h80v60h50v-30h60v80h40V90h20V60h10v30h20v130h60v-60h80v30h50v-70h70v180Z"/>`

/** Behind headers and on banners. */
export const drawBanner: Draw = () =>
  svg(
    690,
    300,
    `<defs>${shade('sky', '#cfe0ff', '#eef5ff')}</defs><path fill="url(#sky)" d="M0 0h690v300H0z"/>
<circle cx="560" cy="70" r="30" fill="#fff" opacity=".8"/><g stroke="#7ea6ee" stroke-width="6" fill="none"><path d="M470 300V50M400 62h230M470 50l-70 12M470 50l160 12M600 62v60"/></g>
<g opacity=".4">${skyline('#7ea6ee')}</g><g transform="translate(0 60)" opacity=".7">${skyline('#9dbdf5')}</g>`,
  )

/** Fills the lower end of a tall picture. */
export const skylineFoot = (width: number, height: number) =>
  `<g opacity=".14">${[0.6, 0.9].map((scale) => `<g transform="translate(0 ${height - 300 * scale}) scale(${(scale * width) / 390})">${skyline('#0658e5')}</g>`).join('')}</g>`
