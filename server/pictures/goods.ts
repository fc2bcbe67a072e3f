import { type Draw, shade, svg } from './draw'

const paints = [
  ['gold', '#ffd24d', '#f7a916'],
  ['steel', '#dfe6ef', '#a9b6c6'],
  ['blue', '#4d8dff', '#0b57dc'],
  ['orange', '#ff9a4d', '#f26a1b'],
].map(([id, from, to]) => shade(id, from, to, true)).join('')

const shine = '<linearGradient id="shine" x2="0" y2="1"><stop stop-color="#fff" stop-opacity=".4"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient>'

/** On a grid of 100. What comes in several colours takes them from `--shell`. */
const goods = {
  helmet: `<ellipse cx="50" cy="83" rx="36" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M27 70q23 22 46 0" fill="none" stroke="#4e5969" stroke-width="3"/>
<g fill="var(--shell, #fbb41c)"><path d="M15 64V56a35 33 0 0 1 70 0v8z"/><path d="M9 67q0-5 5-5h72q6 0 8 5l1 3q0 3-4 3H13q-4 0-4-3z"/></g>
<path d="M15 62V56a35 33 0 0 1 70 0v6z" fill="url(#shine)"/>
<path d="M40 62V27q0-7 10-7t10 7v35z" fill="#fff" opacity=".4"/><path d="M45 62V26q0-4 5-4t5 4v36z" fill="#fff" opacity=".5"/>
<path d="M23 54q1-15 12-21" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".7"/>
<path d="M9 67h85l1 3q0 3-4 3H13q-4 0-4-3z" opacity=".14"/>`,
  glove: `<ellipse cx="52" cy="90" rx="28" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M35 70V59L22 47q-5-5-1-9t10 0l9 7V22q0-5 5-5t5 5v17V16q0-5 5-5t5 5v23V20q0-5 5-5t5 5v21V29q0-4 4.5-4t4.5 4v27q0 9-6 14z" fill="url(#orange)"/>
<path d="M50 39v9M60 39v9M70 41v8" stroke="#c9500c" stroke-width="2" stroke-linecap="round" opacity=".5"/>
<path d="M35 66h40v18q0 4-4 4H39q-4 0-4-4z" fill="url(#steel)"/>
<path d="M41 70v14M48 70v14M55 70v14M62 70v14M69 70v14" stroke="#8d9bad" stroke-width="2" stroke-linecap="round"/>
<path d="M35 66h40v4H35z" fill="#4e5969"/>`,
  vest: `<ellipse cx="50" cy="90" rx="30" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M32 13l9-3q9 11 18 0l9 3q2 14 11 22l-5 9v39q0 4-4 4H30q-4 0-4-4V44l-5-9q9-8 11-22z" fill="url(#orange)"/>
<path d="M26 52h48v10H26zM26 69h48v10H26z" fill="#ffe58f"/>
<path d="M26 55h48v4H26zM26 72h48v4H26z" fill="#f4f7fa"/>
<path d="M34 12l5-2v42h-7V22zM66 12l-5-2v42h7V22z" fill="#ffe58f"/>
<path d="M50 18v69" stroke="#b9480c" stroke-width="2"/>`,
  boot: `<ellipse cx="52" cy="86" rx="38" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M25 16h31q2 0 2 3l2 24q1 7 9 10l13 5q8 3 8 12v6H22q-3-24 2-32 1-12-1-25 0-3 2-3z" fill="#8a5a34"/>
<path d="M66 51l16 7q8 3 8 12v6H64q-5-15 2-25z" fill="#a9744a"/>
<path d="M23 14h34q3 0 3 3v6q0 3-3 3H23q-3 0-3-3v-6q0-3 3-3z" fill="#5d3b21"/>
<path d="M20 74h70v5q0 4-4 4H24q-4 0-4-4z" fill="#2f3a4a"/>
<path d="M46 33h13M47 40h14M49 47h15" stroke="#ffd24d" stroke-width="3" stroke-linecap="round"/>`,
  drill: `<ellipse cx="42" cy="90" rx="28" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M76 35h19v3H76z" fill="#8d9bad"/>
<path d="M62 27h10l6 5v9l-6 5H62z" fill="#4e5969"/>
<path d="M8 30q0-8 8-8h42q6 0 6 6v17q0 6-6 6H45l5 24H27l-3-24h-8q-8 0-8-8z" fill="url(#blue)"/>
<path d="M16 22h42q6 0 6 6v4H8v-2q0-8 8-8z" fill="#fff" opacity=".25"/>
<path d="M45 51h8q-1 9-6 11z" fill="#f5483b"/>
<path d="M14 37h10M14 42h10" stroke="#0a3f9f" stroke-width="2.5" stroke-linecap="round"/>
<path d="M22 73h33q3 0 3 3v9q0 3-3 3H22q-3 0-3-3v-9q0-3 3-3z" fill="#2f3a4a"/>
<path d="M25 80h10" stroke="#7ee0a1" stroke-width="3" stroke-linecap="round"/>`,
  hammer: `<ellipse cx="46" cy="88" rx="28" ry="4" fill="#1d2129" opacity=".1"/>
<g transform="rotate(34 50 50) translate(-1 -4)">
<path d="M45 34h11l2 54q0 6-7.5 6T43 88z" fill="url(#gold)"/><path d="M44 60h13l1 28q0 6-7.5 6T43 88z" fill="#2f3a4a"/>
<path d="M30 13h34q13 0 22 15-13-3-22 3v5H39v-5h-9z" fill="url(#steel)"/><path d="M22 15q0-4 4-4h6v22h-6q-4 0-4-4z" fill="#7d8a9b"/>
</g>`,
  cement: `<ellipse cx="50" cy="90" rx="34" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M22 18q28-5 56 0l-3 8q5 28 3 60-28 5-56 0-2-32 3-60z" fill="#e9e2d3"/>
<path d="M22 18q28-5 56 0l-3 8q-25-4-50 0z" fill="#cdbf9f"/>
<path d="M22.5 44q27.5-4 55 0l.8 26q-28 4-56.5 0z" fill="url(#blue)"/>
<path d="M34 57h32M40 64h20" stroke="#fff" stroke-width="4" stroke-linecap="round"/>
<path d="M32 32q-2 3-2 7M69 74q2 4 1 8" stroke="#cdbf9f" stroke-width="2.5" fill="none" stroke-linecap="round"/>`,
  rebar: `<ellipse cx="48" cy="86" rx="34" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M14 56 66 14M21 64 73 22M28 72 80 30M35 80 87 38" stroke="#b4c0ce" stroke-width="9"/>
<path d="M14 56 66 14M21 64 73 22M28 72 80 30M35 80 87 38" stroke="#8592a4" stroke-width="9" stroke-dasharray="1.8 4"/>
<g fill="#eef3f8" stroke="#8592a4" stroke-width="1.5"><circle cx="14" cy="56" r="4.8"/><circle cx="21" cy="64" r="4.8"/><circle cx="28" cy="72" r="4.8"/><circle cx="35" cy="80" r="4.8"/></g>
<path d="M29 38l26 30M50 21l26 30" stroke="#f26a1b" stroke-width="4" stroke-linecap="round"/>`,
  paint: `<ellipse cx="50" cy="90" rx="30" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M22 34q28-44 56 0" fill="none" stroke="#8d9bad" stroke-width="3"/>
<path d="M20 34h60l-5 50q-25 8-50 0z" fill="#f4f7fa"/>
<path d="M66 34h14l-5 50q-5 2-12 2.7z" fill="#dfe6ef"/>
<path d="M22.5 52h55l-2.3 24h-50.4z" fill="#27b36a"/>
<path d="M34 61h32M40 68h20" stroke="#fff" stroke-width="3.5" stroke-linecap="round"/>
<ellipse cx="50" cy="34" rx="30" ry="8" fill="#c5d0dd"/><ellipse cx="50" cy="34" rx="25" ry="5.5" fill="#7fdcaa"/>
<path d="M28 36q6 4 12 5v8q0 4-3.5 4T33 49v-5q-5-2-5-8z" fill="#7fdcaa"/>`,
  pipe: `<ellipse cx="50" cy="86" rx="38" ry="4" fill="#1d2129" opacity=".1"/>
<g stroke-linecap="round"><path d="M42 44 74 22" stroke="#dbe3ec" stroke-width="27"/><path d="M36 36 69 13" stroke="#fff" stroke-width="7"/></g>
<circle cx="42" cy="44" r="13.5" fill="#b9c6d6"/><circle cx="42" cy="44" r="9" fill="#4e5969"/>
<g stroke-linecap="round"><path d="M57 69 84 50" stroke="#cdd8e5" stroke-width="27"/><path d="M52 61 79 42" stroke="#f4f7fa" stroke-width="7"/></g>
<circle cx="57" cy="69" r="13.5" fill="#a9b8ca"/><circle cx="57" cy="69" r="9" fill="#3c4859"/>
<circle cx="28" cy="70" r="13.5" fill="url(#orange)"/><circle cx="28" cy="70" r="8.5" fill="#8a3a0a"/>`,
  tape: `<ellipse cx="50" cy="84" rx="36" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M62 70h31v9H62z" fill="#ffe08a"/><path d="M68 70v4M74 70v6M80 70v4M86 70v6" stroke="#8a5a00" stroke-width="1.8"/><path d="M92 68h3v13h-3z" fill="#8d9bad"/>
<path d="M12 44q0-26 28-26t32 28v29q0 5-5 5H17q-5 0-5-5z" fill="#2f3a4a"/>
<circle cx="40" cy="48" r="22" fill="url(#gold)"/><circle cx="40" cy="48" r="13" fill="#fff3cc"/>
<path d="M34 48h12M40 42v12" stroke="#e8950a" stroke-width="3.5" stroke-linecap="round"/>`,
  goggles: `<ellipse cx="50" cy="76" rx="34" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M4 42h12v12H4zM84 42h12v12H84z" fill="#2f3a4a"/>
<path d="M20 28h60q10 0 10 10v12q0 16-16 16-10 0-15-7t-9-7-9 7-15 7q-16 0-16-16V38q0-10 10-10z" fill="#0b57dc"/>
<path d="M22 34h56q6 0 6 6v9q0 11-11 11-7 0-11-6t-12-6-12 6-11 6q-11 0-11-11v-9q0-6 6-6z" fill="#bfe0ff"/>
<path d="M24 46l10-10M31 50l13-13" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".9"/>`,
}

const shells: Record<string, string> = { red: '#ef4a3c', blue: '#2f74f0', white: '#eef2f7', orange: '#f57c1f', yellow: '#fbb41c' }

/** `goods/helmet-red.svg`: the kind, and its colour if it has one. */
export const drawGoods: Draw = ({ path, random }) => {
  const [, kind = '', colour = ''] = /goods\/(\w+)(?:-(\w+))?/.exec(path) ?? []
  const drawn = goods[kind as keyof typeof goods] ?? random.pick(Object.values(goods))
  return svg(800, 800, `<defs>${paints}${shine}${shade('ground', '#eef4fc', '#dfe9f7', true)}</defs>
<path fill="url(#ground)" d="M0 0h120v120H0z"/><g transform="translate(10 8)" style="--shell:${shells[colour] ?? shells.yellow}">${drawn}</g>`, '0 0 120 120')
}
