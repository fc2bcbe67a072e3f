/** On a grid of 100. What comes in several colours takes them from `--shell`. */
export const fittings = {
  paint: `<ellipse cx="50" cy="90" rx="30" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M22 34q28-44 56 0" fill="none" stroke="#8d9bad" stroke-width="3"/>
<path d="M20 34h60l-5 50q-25 8-50 0z" fill="#f4f7fa"/>
<path d="M66 34h14l-5 50q-5 2-12 2.7z" fill="#dfe6ef"/>
<path d="M22.5 52h55l-2.3 24h-50.4z" fill="var(--shell, #27b36a)"/>
<path d="M34 61h32M40 68h20" stroke="#fff" stroke-width="3.5" stroke-linecap="round"/>
<ellipse cx="50" cy="34" rx="30" ry="8" fill="#c5d0dd"/><ellipse cx="50" cy="34" rx="25" ry="5.5" fill="var(--shell, #7fdcaa)"/>
<path d="M28 36q6 4 12 5v8q0 4-3.5 4T33 49v-5q-5-2-5-8z" fill="var(--shell, #7fdcaa)"/>`,
  pipe: `<ellipse cx="50" cy="86" rx="38" ry="4" fill="#1d2129" opacity=".1"/>
<g stroke-linecap="round"><path d="M42 44 74 22" stroke="#dbe3ec" stroke-width="27"/><path d="M36 36 69 13" stroke="#fff" stroke-width="7"/></g>
<circle cx="42" cy="44" r="13.5" fill="#b9c6d6"/><circle cx="42" cy="44" r="9" fill="#4e5969"/>
<g stroke-linecap="round"><path d="M57 69 84 50" stroke="#cdd8e5" stroke-width="27"/><path d="M52 61 79 42" stroke="#f4f7fa" stroke-width="7"/></g>
<circle cx="57" cy="69" r="13.5" fill="#a9b8ca"/><circle cx="57" cy="69" r="9" fill="#3c4859"/>
<circle cx="28" cy="70" r="13.5" fill="var(--shell, url(#orange))"/><circle cx="28" cy="70" r="8.5" fill="#8a3a0a"/>`,
  valve: `<ellipse cx="50" cy="84" rx="36" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M10 50h16v26H10zM74 50h16v26H74z" fill="#e8a92e"/><path d="M13 50v26M17 50v26M21 50v26M79 50v26M83 50v26M87 50v26" stroke="#a96e0c" stroke-width="1.5"/><path d="M26 52q24-12 48 0v22q-24 12-48 0z" fill="url(#gold)"/>
<path d="M30 55q20-9 40 0" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".6"/><path d="M44 34h12v14H44z" fill="#c98916"/><path d="M40 24h46q7 0 7 5t-7 5H40q-6 0-6-5t6-5z" fill="var(--shell, #e23a2b)"/><path d="M42 27h42" stroke="#fff" stroke-width="2.5" stroke-linecap="round" opacity=".5"/><circle cx="50" cy="29" r="4" fill="url(#steel)"/>`,
  elbow: `<ellipse cx="50" cy="88" rx="32" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M18 20h34q30 0 30 32v30H52V56q0-8-8-8H18z" fill="#e8eef5"/><path d="M18 25h34q24 0 24 27v28" fill="none" stroke="#fff" stroke-width="5"/><path d="M44 48q8 0 8 8v26h6V54q0-12-12-12H18v6z" fill="#b9c6d6"/>
<path d="M12 16h12v36H12z" fill="#d3dde8"/><path d="M12 16h5v36h-5z" fill="#fff" opacity=".7"/><path d="M48 74h38v12H48z" fill="#d3dde8"/><path d="M48 82h38v4H48z" fill="#a9b8ca"/><path d="M33 30v8M28 34h10" stroke="#0b57dc" stroke-width="2.5" stroke-linecap="round" opacity=".6"/>`,
  cable: `<ellipse cx="50" cy="88" rx="36" ry="4" fill="#1d2129" opacity=".1"/>
<circle cx="48" cy="50" r="37" fill="var(--shell, #e23a2b)"/><g fill="none" stroke="#fff" stroke-width="1.6" opacity=".45"><circle cx="48" cy="50" r="33"/><circle cx="48" cy="50" r="29"/><circle cx="48" cy="50" r="25"/><circle cx="48" cy="50" r="21"/></g>
<circle cx="48" cy="50" r="17" fill="#eaf1fa"/><path d="M42 12h12v22H42zM42 66h12v22H42z" fill="#fff" opacity=".85"/><path d="M45 18h6M45 23h6M45 74h6M45 79h6" stroke="#8592a4" stroke-width="1.6"/>
<path d="M78 72q14 6 16-8" fill="none" stroke="var(--shell, #e23a2b)" stroke-width="5" stroke-linecap="round"/><path d="M94 64v-9" stroke="#d98a3a" stroke-width="3" stroke-linecap="round"/>`,
  socket: `<ellipse cx="50" cy="90" rx="32" ry="4" fill="#1d2129" opacity=".1"/>
<rect x="14" y="14" width="72" height="72" rx="9" fill="#cfd9e5"/><rect x="14" y="12" width="72" height="71" rx="9" fill="#fdfefe"/><rect x="23" y="21" width="54" height="53" rx="6" fill="#f1f5fa" stroke="#dbe3ec" stroke-width="1.5"/>
<g fill="#3c4859"><rect x="39" y="29" width="5" height="11" rx="1"/><rect x="56" y="29" width="5" height="11" rx="1"/><rect x="47.5" y="46" width="5" height="10" rx="1"/><rect x="36" y="58" width="5" height="11" rx="1" transform="rotate(28 38.5 63.5)"/><rect x="59" y="58" width="5" height="11" rx="1" transform="rotate(-28 61.5 63.5)"/></g>
<path d="M20 78q-3 0-3-4V20q0-5 5-5h50" fill="none" stroke="#fff" stroke-width="2.5"/>`,
  bulb: `<ellipse cx="50" cy="90" rx="30" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M30 18h40L94 4H6z" fill="#ffe58f" opacity=".45"/><rect x="16" y="18" width="68" height="46" rx="5" fill="#2f3a4a"/><rect x="21" y="23" width="58" height="36" rx="3" fill="#fff8dc"/>
<g fill="#ffd24d"><circle cx="31" cy="32" r="3.5"/><circle cx="43.5" cy="32" r="3.5"/><circle cx="56" cy="32" r="3.5"/><circle cx="69" cy="32" r="3.5"/><circle cx="31" cy="41" r="3.5"/><circle cx="43.5" cy="41" r="3.5"/><circle cx="56" cy="41" r="3.5"/><circle cx="69" cy="41" r="3.5"/><circle cx="31" cy="50" r="3.5"/><circle cx="43.5" cy="50" r="3.5"/><circle cx="56" cy="50" r="3.5"/><circle cx="69" cy="50" r="3.5"/></g>
<path d="M12 42v30q0 6 6 6h64q6 0 6-6V42" fill="none" stroke="var(--shell, url(#gold))" stroke-width="5"/><path d="M30 78h40v7H30z" fill="#4e5969"/><path d="M24 26l18 0-18 20z" fill="#fff" opacity=".5"/>`,
  box: `<ellipse cx="50" cy="92" rx="32" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M20 12h54v74H20z" fill="url(#steel)"/><path d="M74 12l8 5v74l-8-5z" fill="#8592a4"/><path d="M25 17h44v64H25z" fill="none" stroke="#fff" stroke-width="1.8" opacity=".8"/><path d="M47 24l14 24H33z" fill="#ffc61a" stroke="#2f3a4a" stroke-width="2" stroke-linejoin="round"/><path d="M48 31l-4 8h5l-3 7 7-10h-4l3-5z" fill="#2f3a4a"/>
<path d="M34 56h26v4H34zM34 64h18v4H34z" fill="#8592a4"/><rect x="62" y="52" width="4" height="14" rx="2" fill="#2f3a4a"/><path d="M24 86h8v5h-8zM62 86h8v5h-8z" fill="#5d6b80"/>`,
  roll: `<ellipse cx="50" cy="88" rx="40" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M20 74 68 84h26L46 72z" fill="#4e5969"/><path d="M30 40 74 18q14 0 17 16t-10 26L38 82z" fill="#2f3a4a"/><path d="M32 42 75 21q8 0 12 6" fill="none" stroke="#5d6b80" stroke-width="4"/><ellipse cx="31" cy="61" rx="18" ry="22" transform="rotate(-14 31 61)" fill="#3c4859"/>
<g fill="none" stroke="#8592a4" stroke-width="1.6"><ellipse cx="31" cy="61" rx="14" ry="17.5" transform="rotate(-14 31 61)"/><ellipse cx="31" cy="61" rx="10" ry="13" transform="rotate(-14 31 61)"/></g><ellipse cx="31" cy="61" rx="6" ry="8" transform="rotate(-14 31 61)" fill="#eaf1fa"/><path d="M52 30l10-5 9 38-11 6z" fill="var(--shell, #27b36a)"/><path d="M58 36l4 18" stroke="#fff" stroke-width="3" stroke-linecap="round"/>`,
  foam: `<ellipse cx="50" cy="88" rx="42" ry="4" fill="#1d2129" opacity=".1"/>
<g><path d="M8 60 44 44l48 12-34 18z" fill="#bfe0ff"/><path d="M8 60l50 14v12L8 72z" fill="#7fb8f5"/><path d="M58 74 92 56v12L58 86z" fill="#5a9be0"/></g><g><path d="M8 44 44 28l48 12-34 18z" fill="#cfe8ff"/><path d="M8 44l50 14v12L8 56z" fill="#8cc1f8"/><path d="M58 58 92 40v12L58 70z" fill="#63a3e6"/></g>
<g><path d="M8 28 44 12l48 12-34 18z" fill="#e3f2ff"/><path d="M8 28l50 14v12L8 40z" fill="#9bcafa"/><path d="M58 42 92 24v12L58 54z" fill="#6dabeb"/></g><path d="M28 24 70 34M40 18l42 11" stroke="#fff" stroke-width="2" opacity=".9"/>`,
  screw: `<ellipse cx="50" cy="88" rx="34" ry="4" fill="#1d2129" opacity=".1"/>
<g transform="rotate(-18 30 50)"><path d="M20 14h20l-5 8H25z" fill="#5d6b80"/><path d="M26 22h8v50l-4 12-4-12z" fill="#8d9bad"/><path d="M24 32l12-4M24 40l12-4M24 48l12-4M24 56l12-4M24 64l12-4M25 71l10-3" stroke="#4e5969" stroke-width="2.5"/></g>
<g transform="translate(22 4) rotate(4 30 50)"><path d="M20 10h20l-5 8H25z" fill="#7d8a9b"/><path d="M26 18h8v54l-4 12-4-12z" fill="#b4c0ce"/><path d="M24 28l12-4M24 36l12-4M24 44l12-4M24 52l12-4M24 60l12-4M24 68l12-4" stroke="#6b7785" stroke-width="2.5"/></g>
<g transform="translate(44 2) rotate(24 30 50)"><path d="M20 14h20l-5 8H25z" fill="#5d6b80"/><path d="M26 22h8v50l-4 12-4-12z" fill="#8d9bad"/><path d="M24 32l12-4M24 40l12-4M24 48l12-4M24 56l12-4M24 64l12-4M25 71l10-3" stroke="#4e5969" stroke-width="2.5"/></g>`,
  bolt: `<ellipse cx="50" cy="88" rx="34" ry="4" fill="#1d2129" opacity=".1"/>
<g transform="rotate(42 50 50)"><path d="M44 2h12v90H44z" fill="#b4c0ce"/><path d="M44 6h12M44 10h12M44 14h12M44 18h12" stroke="#6b7785" stroke-width="1.8"/><path d="M38 22h24l3 6v8l-3 4H38l-3-4v-8z" fill="url(#gold)"/><path d="M44 22v18M56 22v18" stroke="#b06f08" stroke-width="1.5"/><path d="M35 41h30v5H35z" fill="#dfe6ef"/>
<path d="M41 47h18v36H41z" fill="url(#steel)"/><path d="M49 47h2v36h-2z" fill="#5d6b80"/><path d="M41 83h18l3 13H38z" fill="#7d8a9b"/><path d="M43 49v32" stroke="#fff" stroke-width="2.5" opacity=".8"/></g>`,
  lock: `<ellipse cx="50" cy="91" rx="28" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M30 48V32a20 20 0 0 1 40 0v16" fill="none" stroke="#8592a4" stroke-width="10"/><path d="M28 46V32a22 22 0 0 1 20-22" fill="none" stroke="#fff" stroke-width="2.5" opacity=".7"/><rect x="20" y="44" width="60" height="45" rx="7" fill="var(--shell, url(#gold))"/><path d="M20 58h60M20 74h60" stroke="#c98916" stroke-width="1.5" opacity=".6"/>
<path d="M26 44h48q6 0 6 6v3H20v-3q0-6 6-6z" fill="#fff" opacity=".35"/><circle cx="50" cy="63" r="6" fill="#5a3a05"/><path d="M47 65h6l2 12H45z" fill="#5a3a05"/>`,
}
