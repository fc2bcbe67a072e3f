/** On a grid of 100. What comes in several colours takes them from `--shell`. */
export const handTools = {
  hammer: `<ellipse cx="46" cy="88" rx="28" ry="4" fill="#1d2129" opacity=".1"/>
<g transform="rotate(34 50 50) translate(-1 -4)">
<path d="M45 34h11l2 54q0 6-7.5 6T43 88z" fill="var(--shell, url(#gold))"/><path d="M44 60h13l1 28q0 6-7.5 6T43 88z" fill="#2f3a4a"/>
<path d="M30 13h34q13 0 22 15-13-3-22 3v5H39v-5h-9z" fill="url(#steel)"/><path d="M22 15q0-4 4-4h6v22h-6q-4 0-4-4z" fill="#7d8a9b"/>
</g>`,
  tape: `<ellipse cx="50" cy="84" rx="36" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M62 70h31v9H62z" fill="#ffe08a"/><path d="M68 70v4M74 70v6M80 70v4M86 70v6" stroke="#8a5a00" stroke-width="1.8"/><path d="M92 68h3v13h-3z" fill="#8d9bad"/>
<path d="M12 44q0-26 28-26t32 28v29q0 5-5 5H17q-5 0-5-5z" fill="#2f3a4a"/>
<circle cx="40" cy="48" r="22" fill="var(--shell, url(#gold))"/><circle cx="40" cy="48" r="13" fill="#fff3cc"/>
<path d="M34 48h12M40 42v12" stroke="#e8950a" stroke-width="3.5" stroke-linecap="round"/>`,
  wrench: `<ellipse cx="50" cy="88" rx="30" ry="4" fill="#1d2129" opacity=".1"/>
<g transform="rotate(38 50 50)"><path d="M43 36h14l2 50q0 8-9 8t-9-8z" fill="url(#steel)"/><path d="M47 44h6l1 36h-8z" fill="#8592a4" opacity=".6"/><circle cx="50" cy="86" r="3.2" fill="#eef4fc"/>
<path d="M34 30q-4-16 8-24l2 14h11V5q13 5 12 21 0 14-16 14-13 0-17-10z" fill="#9aa8b9"/><path d="M34 30q-4-16 8-24l1 6q-6 8-3 18z" fill="#fff" opacity=".45"/><path d="M57 26h9v7h-9z" fill="#5d6b80"/><path d="M59 26v7M62 26v7" stroke="#c5d0dd" stroke-width="1.2"/></g>`,
  screwdriver: `<ellipse cx="50" cy="90" rx="34" ry="4" fill="#1d2129" opacity=".1"/>
<g><path d="M26 46h4v30l-2 6-2-6z" fill="#9aa8b9"/><path d="M20 14q0-6 8-6t8 6l-1 28q0 5-7 5t-7-5z" fill="#f5483b"/><path d="M24 16v24M32 16v24" stroke="#fff" stroke-width="2" opacity=".4"/></g>
<g><path d="M47.5 50h5v32l-2.5 7-2.5-7z" fill="#9aa8b9"/><path d="M41 12q0-7 9-7t9 7l-1 34q0 6-8 6t-8-6z" fill="url(#gold)"/><path d="M46 14v30M54 14v30" stroke="#fff" stroke-width="2" opacity=".5"/></g>
<g><path d="M70 46h4v30l-2 6-2-6z" fill="#9aa8b9"/><path d="M64 14q0-6 8-6t8 6l-1 28q0 5-7 5t-7-5z" fill="url(#blue)"/><path d="M68 16v24M76 16v24" stroke="#fff" stroke-width="2" opacity=".4"/></g>
<path d="M14 34h72v8H14z" fill="#2f3a4a"/><path d="M14 34h72v2.5H14z" fill="#fff" opacity=".2"/>`,
  trowel: `<ellipse cx="50" cy="88" rx="38" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M10 62 66 44l26 20-58 20z" fill="url(#steel)"/><path d="M10 62 66 44l4 3-56 18z" fill="#fff" opacity=".6"/><path d="M34 84 92 64v3L35 87z" fill="#7d8a9b"/>
<path d="M48 62q0-16 8-20" fill="none" stroke="#7d8a9b" stroke-width="5"/><path d="M26 30q2-7 9-6l36 7q6 2 5 8t-8 6l-36-6q-7-2-6-9z" fill="#b5713a"/><path d="M29 29q3-3 7-2l34 7" fill="none" stroke="#fff" stroke-width="2.5" stroke-linecap="round" opacity=".4"/><path d="M62 30l8 2q5 2 4 7t-7 5l-7-1z" fill="#8a4f22"/>`,
  roller: `<ellipse cx="48" cy="90" rx="30" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M80 26h8v22H50v12" fill="none" stroke="#7d8a9b" stroke-width="4" stroke-linejoin="round"/><rect x="14" y="12" width="66" height="27" rx="9" fill="var(--shell, #4d8dff)"/><rect x="14" y="12" width="66" height="10" rx="5" fill="#fff" opacity=".3"/>
<path d="M70 12h4q6 0 6 9v9q0 9-6 9h-4z" fill="#eef2f7"/><path d="M20 39q1 12 4 12t3-12M31 39q1 7 3 7t2-7" fill="var(--shell, #4d8dff)"/><path d="M44 58h12l2 26q0 6-8 6t-8-6z" fill="url(#orange)"/><path d="M48 62v20" stroke="#fff" stroke-width="2.5" stroke-linecap="round" opacity=".5"/>`,
}
