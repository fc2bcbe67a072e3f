/** On a grid of 100. What comes in several colours takes them from `--shell`. */
export const structure = {
  cement: `<ellipse cx="50" cy="90" rx="34" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M22 18q28-5 56 0l-3 8q5 28 3 60-28 5-56 0-2-32 3-60z" fill="#e9e2d3"/>
<path d="M22 18q28-5 56 0l-3 8q-25-4-50 0z" fill="#cdbf9f"/>
<path d="M22.5 44q27.5-4 55 0l.8 26q-28 4-56.5 0z" fill="var(--shell, url(#blue))"/>
<path d="M34 57h32M40 64h20" stroke="#fff" stroke-width="4" stroke-linecap="round"/>
<path d="M32 32q-2 3-2 7M69 74q2 4 1 8" stroke="#cdbf9f" stroke-width="2.5" fill="none" stroke-linecap="round"/>`,
  sand: `<ellipse cx="50" cy="90" rx="38" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M20 46q30-8 60 0l6 40q-36 8-72 0z" fill="#f2ede2"/><path d="M68 44q7 0 12 2l6 40q-7 2-14 3z" fill="#d9d0bd"/><path d="M22 46q10-26 28-27 18 1 28 27-28 9-56 0z" fill="#dcb672"/>
<path d="M34 36q8-12 16-13 10 2 14 12" fill="none" stroke="#f3d9a4" stroke-width="4" stroke-linecap="round"/><g fill="#b98a45"><circle cx="40" cy="42" r="1.5"/><circle cx="52" cy="36" r="1.5"/><circle cx="61" cy="43" r="1.5"/><circle cx="48" cy="46" r="1.5"/><circle cx="68" cy="41" r="1.3"/></g>
<path d="M20 46q30 9 60 0v5q-30 9-60 0z" fill="#cbbf9f"/><path d="M34 64h32M38 73h24" stroke="#b98a45" stroke-width="4" stroke-linecap="round"/>`,
  rebar: `<ellipse cx="48" cy="86" rx="34" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M14 56 66 14M21 64 73 22M28 72 80 30M35 80 87 38" stroke="#b4c0ce" stroke-width="9"/>
<path d="M14 56 66 14M21 64 73 22M28 72 80 30M35 80 87 38" stroke="#8592a4" stroke-width="9" stroke-dasharray="1.8 4"/>
<g fill="#eef3f8" stroke="#8592a4" stroke-width="1.5"><circle cx="14" cy="56" r="4.8"/><circle cx="21" cy="64" r="4.8"/><circle cx="28" cy="72" r="4.8"/><circle cx="35" cy="80" r="4.8"/></g>
<path d="M29 38l26 30M50 21l26 30" stroke="#f26a1b" stroke-width="4" stroke-linecap="round"/>`,
  beam: `<ellipse cx="50" cy="86" rx="40" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M12 54 62 20h28L40 54z" fill="#b9c6d6"/><path d="M40 54 90 20v6L40 60z" fill="#7d8a9b"/><path d="M12 54h28v6H12z" fill="#dfe6ef"/><path d="M23 60h6v16h-6z" fill="#a9b6c6"/><path d="M29 60 40 60 79 34v10L29 76z" fill="#5d6b80"/>
<path d="M12 76h28v6H12z" fill="#dfe6ef"/><path d="M40 76 90 42v6L40 82z" fill="#7d8a9b"/><path d="M29 76 79 42h11L40 76z" fill="#a9b6c6"/><path d="M30 50 76 20" stroke="#fff" stroke-width="3" opacity=".5"/>`,
  wire: `<ellipse cx="50" cy="84" rx="38" ry="5" fill="#1d2129" opacity=".1"/>
<ellipse cx="50" cy="60" rx="38" ry="22" fill="#7d8a9b"/><g fill="none" stroke="#b4c0ce" stroke-width="3"><ellipse cx="50" cy="58" rx="36" ry="20"/><ellipse cx="50" cy="53" rx="36" ry="20"/><ellipse cx="50" cy="48" rx="36" ry="20"/></g>
<g fill="none" stroke="#e6ecf3" stroke-width="2"><ellipse cx="50" cy="44" rx="36" ry="20"/><ellipse cx="50" cy="42" rx="31" ry="17"/><ellipse cx="50" cy="41" rx="26" ry="14"/></g><ellipse cx="50" cy="42" rx="21" ry="10" fill="#eaf1fa"/><path d="M29 42a21 10 0 0 1 42 0q-21-10-42 0z" fill="#5d6b80"/>
<path d="M46 24h8v38h-8zM12 44h9v24h-9zM79 44h9v24h-9z" fill="#f26a1b" opacity=".9"/><path d="M82 40q14-8 12-22" fill="none" stroke="#8592a4" stroke-width="2.5" stroke-linecap="round"/>`,
  scaffold: `<ellipse cx="50" cy="93" rx="38" ry="4" fill="#1d2129" opacity=".1"/>
<g fill="none" stroke-linecap="round"><path d="M16 10v76M84 10v76M32 6v74M68 6v74" stroke="#f5a11f" stroke-width="4.5"/><path d="M16 30 68 68M68 30 16 68" stroke="#8592a4" stroke-width="2.5"/><path d="M16 14h68M16 52h68M16 78h68" stroke="#f5a11f" stroke-width="4"/></g>
<path d="M10 34h80l-8-7H20z" fill="#d9b37a"/><path d="M10 34h80v6H10z" fill="#b5813f"/><path d="M24 27l-6 7M40 27l-3 7M60 27l3 7M76 27l6 7" stroke="#b5813f" stroke-width="1.5"/><g fill="#2f3a4a"><circle cx="16" cy="88" r="5"/><circle cx="84" cy="88" r="5"/></g><circle cx="16" cy="88" r="2" fill="#dfe6ef"/><circle cx="84" cy="88" r="2" fill="#dfe6ef"/>`,
  clamp: `<ellipse cx="50" cy="88" rx="34" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M2 60 98 36" stroke="#cdd8e5" stroke-width="17"/><path d="M2 55 98 31" stroke="#fff" stroke-width="4" opacity=".8"/><path d="M44 4 58 96" stroke="#b9c6d6" stroke-width="17"/><path d="M40 5 54 97" stroke="#fff" stroke-width="4" opacity=".6"/>
<path d="M28 32q22-14 44-10l6 40q-20 14-44 10z" fill="var(--shell, url(#gold))"/><path d="M36 38q14-8 30-7l4 26q-14 9-30 7z" fill="#e08a12"/><circle cx="36" cy="35" r="6" fill="#5d6b80"/><circle cx="36" cy="35" r="3" fill="#dfe6ef"/><circle cx="70" cy="60" r="6" fill="#5d6b80"/><circle cx="70" cy="60" r="3" fill="#dfe6ef"/><path d="M32 34q16-9 34-8" fill="none" stroke="#fff" stroke-width="2.5" stroke-linecap="round" opacity=".6"/>`,
  ladder: `<ellipse cx="50" cy="92" rx="34" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M56 10 84 90M50 10 72 82" stroke="#a9b6c6" stroke-width="4.5" stroke-linecap="round"/><path d="M60 40h14M64 58h15" stroke="#a9b6c6" stroke-width="3"/>
<path d="M44 10 16 90M58 10 44 90" stroke="#dfe6ef" stroke-width="6" stroke-linecap="round"/><path d="M42 12 14 90" stroke="#8592a4" stroke-width="1.5"/><g fill="var(--shell, #f57c1f)"><path d="M39 26h18l-1 6H37zM34 42h20l-1 6H32zM28 58h23l-1 6H26zM22 74h26l-1 6H20z"/></g><path d="M40 6h22q3 0 3 4v5H38v-5q0-4 2-4z" fill="#2f3a4a"/><path d="M12 88h9v5h-9zM39 88h9v5h-9zM80 88h8v5h-8z" fill="#2f3a4a"/>`,
  board: `<ellipse cx="50" cy="88" rx="42" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M6 44 40 22l54 14-36 24z" fill="#a5532f"/><path d="M14 44 42 26l42 11" fill="none" stroke="#d58a62" stroke-width="2.5"/>
<path d="M6 44l52 16v7L6 51zM6 54l52 16v7L6 61zM6 64l52 16v7L6 71z" fill="#e2bd85"/><path d="M58 60 94 36v7L58 67zM58 70 94 46v7L58 77zM58 80 94 56v7L58 87z" fill="#c4975a"/><path d="M6 47.5l52 16 36-24M6 57.5l52 16 36-24M6 67.5l52 16 36-24" fill="none" stroke="#9c6b33" stroke-width="1.2"/>`,
  timber: `<ellipse cx="50" cy="88" rx="42" ry="4" fill="#1d2129" opacity=".1"/>
<g><path d="M8 66h17v16H8z" fill="#f0cf98"/><path d="M25 66 70 40v16L25 82z" fill="#c4975a"/><path d="M8 66 53 40h17L25 66z" fill="#e2b676"/></g>
<g><path d="M30 66h17v16H30z" fill="#f0cf98"/><path d="M47 66 92 40v16L47 82z" fill="#c4975a"/><path d="M30 66 75 40h17L47 66z" fill="#e2b676"/></g>
<g><path d="M19 48h17v16H19z" fill="#f0cf98"/><path d="M36 48 81 22v16L36 64z" fill="#c4975a"/><path d="M19 48 64 22h17L36 48z" fill="#edc68a"/></g>
<g fill="none" stroke="#c4975a" stroke-width="1.5"><circle cx="16.5" cy="74" r="5"/><circle cx="38.5" cy="74" r="5"/><circle cx="27.5" cy="56" r="5"/><circle cx="16.5" cy="74" r="2"/><circle cx="38.5" cy="74" r="2"/><circle cx="27.5" cy="56" r="2"/></g>`,
}
