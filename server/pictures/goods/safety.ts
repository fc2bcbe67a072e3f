/** On a grid of 100. What comes in several colours takes them from `--shell`. */
export const safety = {
  helmet: `<ellipse cx="50" cy="83" rx="36" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M27 70q23 22 46 0" fill="none" stroke="#4e5969" stroke-width="3"/>
<g fill="var(--shell, #fbb41c)"><path d="M15 64V56a35 33 0 0 1 70 0v8z"/><path d="M9 67q0-5 5-5h72q6 0 8 5l1 3q0 3-4 3H13q-4 0-4-3z"/></g>
<path d="M15 62V56a35 33 0 0 1 70 0v6z" fill="url(#shine)"/>
<path d="M40 62V27q0-7 10-7t10 7v35z" fill="#fff" opacity=".4"/><path d="M45 62V26q0-4 5-4t5 4v36z" fill="#fff" opacity=".5"/>
<path d="M23 54q1-15 12-21" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".7"/>
<path d="M9 67h85l1 3q0 3-4 3H13q-4 0-4-3z" opacity=".14"/>`,
  glove: `<ellipse cx="52" cy="90" rx="28" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M35 70V59L22 47q-5-5-1-9t10 0l9 7V22q0-5 5-5t5 5v17V16q0-5 5-5t5 5v23V20q0-5 5-5t5 5v21V29q0-4 4.5-4t4.5 4v27q0 9-6 14z" fill="var(--shell, url(#orange))"/>
<path d="M50 39v9M60 39v9M70 41v8" stroke="#c9500c" stroke-width="2" stroke-linecap="round" opacity=".5"/>
<path d="M35 66h40v18q0 4-4 4H39q-4 0-4-4z" fill="url(#steel)"/>
<path d="M41 70v14M48 70v14M55 70v14M62 70v14M69 70v14" stroke="#8d9bad" stroke-width="2" stroke-linecap="round"/>
<path d="M35 66h40v4H35z" fill="#4e5969"/>`,
  vest: `<ellipse cx="50" cy="90" rx="30" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M32 13l9-3q9 11 18 0l9 3q2 14 11 22l-5 9v39q0 4-4 4H30q-4 0-4-4V44l-5-9q9-8 11-22z" fill="var(--shell, url(#orange))"/>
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
  goggles: `<ellipse cx="50" cy="76" rx="34" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M4 42h12v12H4zM84 42h12v12H84z" fill="#2f3a4a"/>
<path d="M20 28h60q10 0 10 10v12q0 16-16 16-10 0-15-7t-9-7-9 7-15 7q-16 0-16-16V38q0-10 10-10z" fill="var(--shell, #0b57dc)"/>
<path d="M22 34h56q6 0 6 6v9q0 11-11 11-7 0-11-6t-12-6-12 6-11 6q-11 0-11-11v-9q0-6 6-6z" fill="#bfe0ff"/>
<path d="M24 46l10-10M31 50l13-13" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".9"/>`,
  harness: `<ellipse cx="50" cy="90" rx="28" ry="4" fill="#1d2129" opacity=".1"/>
<path d="M36 12 64 50M64 12 36 50" stroke="var(--shell, #f57c1f)" stroke-width="8" stroke-linecap="round"/><path d="M36 12 64 50M64 12 36 50" stroke="#fff" stroke-width="1.6" stroke-dasharray="3 3" opacity=".8"/>
<path d="M26 54q24 8 48 0v9q-24 8-48 0z" fill="#2f3a4a"/><path d="M44 55h12v11H44z" fill="url(#steel)"/><path d="M47 58h6v5h-6z" fill="#2f3a4a"/>
<path d="M34 62q-6 22 8 24 11 0 6-20M66 62q6 22-8 24-11 0-6-20" fill="none" stroke="var(--shell, #f57c1f)" stroke-width="7" stroke-linecap="round"/>
<circle cx="50" cy="31" r="6" fill="none" stroke="url(#steel)" stroke-width="4"/>
<path d="M72 58q16 2 12 18" fill="none" stroke="#4e5969" stroke-width="3"/><path d="M80 74h9v12q0 5-4.5 5t-4.5-5z" fill="none" stroke="#7d8a9b" stroke-width="3.5"/>`,
}
