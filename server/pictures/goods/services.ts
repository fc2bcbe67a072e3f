/** On a grid of 100. What comes in several colours takes them from `--shell`. */
export const services = {
  service: `<ellipse cx="50" cy="90" rx="32" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M36 30v-8q0-6 6-6h16q6 0 6 6v8" fill="none" stroke="#5d6b80" stroke-width="5"/><rect x="12" y="30" width="76" height="54" rx="8" fill="var(--shell, #e23a2b)"/><path d="M20 30h60q8 0 8 8v14H12V38q0-8 8-8z" fill="#fff" opacity=".2"/><path d="M12 52h76v5H12z" fill="#1d2129" opacity=".25"/>
<rect x="42" y="48" width="16" height="13" rx="3" fill="url(#steel)"/><path d="M24 68h14M24 75h9M62 68h14M67 75h9" stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".6"/>`,
  card: `<ellipse cx="50" cy="86" rx="36" ry="4" fill="#1d2129" opacity=".1"/>
<g transform="rotate(-10 50 50)"><rect x="10" y="24" width="80" height="50" rx="7" fill="#1d2129" opacity=".12" transform="translate(2 5)"/><rect x="10" y="24" width="80" height="50" rx="7" fill="var(--shell, #2f74f0)"/><path d="M10 58q30-26 80-18v-9q0-7-7-7H17q-7 0-7 7z" fill="#fff" opacity=".16"/>
<rect x="18" y="33" width="14" height="10" rx="2" fill="#ffe08a"/><path d="M18 38h14M25 33v10" stroke="#c98916" stroke-width="1"/><path d="M18 55h34M18 63h22" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".85"/><path d="M74 50l3.2 6.5 7.2 1-5.2 5.1 1.2 7.2-6.4-3.4-6.4 3.4 1.2-7.2-5.2-5.1 7.2-1z" fill="#ffd24d"/></g>`,
  code: `<ellipse cx="50" cy="84" rx="38" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M8 28h84v12a9 9 0 0 0 0 18v16H8V58a9 9 0 0 0 0-18z" fill="var(--shell, #f57c1f)"/><path d="M8 28h84v10H8z" fill="#fff" opacity=".2"/><path d="M64 32v38" stroke="#fff" stroke-width="2.5" stroke-dasharray="4 4" opacity=".8"/>
<rect x="20" y="37" width="27" height="27" rx="3" fill="#fff"/><g fill="#2f3a4a"><path d="M23 40h8v8h-8zM36 40h8v8h-8zM23 53h8v8h-8zM36 53h3v3h-3zM41 53h3v3h-3zM38 57h4v4h-4zM33 49h3v3h-3z"/></g><path d="M71 44h12M71 52h12M71 60h8" stroke="#fff" stroke-width="3.5" stroke-linecap="round"/>`,
}
