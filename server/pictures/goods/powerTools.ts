/** On a grid of 100. What comes in several colours takes them from `--shell`. */
export const powerTools = {
  drill: `<ellipse cx="42" cy="90" rx="28" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M76 35h19v3H76z" fill="#8d9bad"/>
<path d="M62 27h10l6 5v9l-6 5H62z" fill="#4e5969"/>
<path d="M8 30q0-8 8-8h42q6 0 6 6v17q0 6-6 6H45l5 24H27l-3-24h-8q-8 0-8-8z" fill="var(--shell, url(#blue))"/>
<path d="M16 22h42q6 0 6 6v4H8v-2q0-8 8-8z" fill="#fff" opacity=".25"/>
<path d="M45 51h8q-1 9-6 11z" fill="#f5483b"/>
<path d="M14 37h10M14 42h10" stroke="#0a3f9f" stroke-width="2.5" stroke-linecap="round"/>
<path d="M22 73h33q3 0 3 3v9q0 3-3 3H22q-3 0-3-3v-9q0-3 3-3z" fill="#2f3a4a"/>
<path d="M25 80h10" stroke="#7ee0a1" stroke-width="3" stroke-linecap="round"/>`,
  rotary: `<ellipse cx="46" cy="88" rx="34" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M74 38h22v5H74z" fill="#8d9bad"/><path d="M78 38v5M84 38v5M90 38v5" stroke="#5d6b80" stroke-width="1.5"/><path d="M62 31h8l7 5v9l-7 5h-8z" fill="#2f3a4a"/>
<path d="M22 27h36q6 0 6 6v15q0 6-6 6H22q-6 0-6-6V33q0-6 6-6z" fill="var(--shell, #1f8f5f)"/><path d="M22 27h36q6 0 6 6v3H16v-3q0-6 6-6z" fill="#fff" opacity=".25"/>
<path d="M16 34q-12 4-12 20v14q0 8 8 8h16V66H14V54q0-6 4-8z" fill="#2f3a4a"/><path d="M24 54h26l-3 28q0 4-4 4H31q-4 0-4-4z" fill="var(--shell, #1f8f5f)"/>
<path d="M31 60h13M31 66h12M31 72h12" stroke="#0d5638" stroke-width="2.5" stroke-linecap="round" opacity=".6"/><path d="M56 54h6v24q0 3-3 3t-3-3z" fill="#2f3a4a"/><circle cx="32" cy="42" r="4.5" fill="#fff" opacity=".8"/>`,
  grinder: `<ellipse cx="50" cy="86" rx="38" ry="4" fill="#1d2129" opacity=".1"/>
<g transform="rotate(-24 50 50)"><path d="M34 40h50q9 0 9 9.5T84 59H34z" fill="var(--shell, url(#blue))"/><path d="M34 40h50q7 0 9 5H34z" fill="#fff" opacity=".25"/>
<path d="M58 59h20v4q0 3-3 3H61q-3 0-3-3z" fill="#f5483b"/><path d="M90 46h6v7h-6z" fill="#2f3a4a"/><path d="M20 37h18v25H20z" fill="#4e5969"/><path d="M24 24h9v14h-9z" fill="#2f3a4a"/></g>
<ellipse cx="32" cy="70" rx="24" ry="15" transform="rotate(-24 32 70)" fill="#3c4859"/><ellipse cx="32" cy="68" rx="24" ry="15" transform="rotate(-24 32 68)" fill="url(#steel)"/>
<ellipse cx="32" cy="68" rx="15" ry="9" transform="rotate(-24 32 68)" fill="none" stroke="#8592a4" stroke-width="1.5" stroke-dasharray="4 3"/><ellipse cx="32" cy="68" rx="6" ry="4" transform="rotate(-24 32 68)" fill="#2f3a4a"/>`,
  saw: `<ellipse cx="50" cy="88" rx="38" ry="4" fill="#1d2129" opacity=".1"/>
<circle cx="46" cy="58" r="27" fill="url(#steel)"/><circle cx="46" cy="58" r="27" fill="none" stroke="#7d8a9b" stroke-width="5" stroke-dasharray="4 4.48"/><circle cx="46" cy="58" r="19" fill="none" stroke="#fff" stroke-width="1.5" opacity=".8"/>
<path d="M13 58a33 33 0 0 1 66 0H60a14 14 0 0 0-28 0z" fill="var(--shell, url(#orange))"/><path d="M18 48a30 30 0 0 1 30-20" fill="none" stroke="#fff" stroke-width="3.5" stroke-linecap="round" opacity=".6"/>
<circle cx="46" cy="58" r="7" fill="#2f3a4a"/><path d="M58 26q16-16 28-6 6 6 2 18l-9 12-9-8q10-8 8-13-4-4-13 4z" fill="#2f3a4a"/><path d="M8 60h18v7H8zM66 60h28v7H66z" fill="#5d6b80"/>`,
  laser: `<path d="M6 62h88M50 8v80" stroke="#2ecb71" stroke-width="5" opacity=".25"/><path d="M6 62h88M50 8v80" stroke="#2ecb71" stroke-width="1.8"/>
<ellipse cx="50" cy="90" rx="24" ry="4" fill="#1d2129" opacity=".12"/><path d="M32 36q0-8 8-8h20q8 0 8 8v44H32z" fill="#2f3a4a"/><path d="M36 40h28v26H36z" fill="var(--shell, url(#gold))"/>
<path d="M42 45h16v12H42z" fill="#1d2a22"/><path d="M44 51h12M50 46v10" stroke="#5ff0a0" stroke-width="1.8"/><path d="M44 20h12v9H44z" fill="#4e5969"/><path d="M46 22h8v4h-8z" fill="#7ff0b0"/>
<path d="M28 80h44l4 8H24z" fill="#4e5969"/><circle cx="42" cy="73" r="2.5" fill="#7ff0b0"/><circle cx="50" cy="73" r="2.5" fill="#fff" opacity=".7"/><circle cx="58" cy="73" r="2.5" fill="#fff" opacity=".7"/>`,
}
