/** Outline icons on a 24 × 24 grid, drawn with a round 1.8 line. */
export const icons = {
  add: 'M12 5v14M5 12h14',
  album: 'M4 5h16v14H4zM4 16l5-5 4 4 3-3 4 4M15 9h.01',
  arrowRight: 'm9 5 7 7-7 7',
  back: 'm15 5-7 7 7 7',
  bell: 'M6 17V11a6 6 0 0 1 12 0v6l1.5 1.5h-15zM10 21h4',
  building: 'M5 20V5l8-2v17M13 9l6 2v9h-6M3 20h18M8 8h2M8 12h2M8 16h2M16 14h.01M16 17h.01',
  calendar: 'M4 6h16v14H4zM4 10h16M8 3v5M16 3v5',
  camera: 'M4 8h4l1.5-3h5L16 8h4v11H4zM12 10a3.5 3.5 0 1 0 0 7 3.5 3.5 0 0 0 0-7',
  chat: 'M4 5h16v11H10l-5 4v-4H4z',
  check: 'm5 12.5 4.5 4.5L19 7.5',
  clock: 'M12 4a8 8 0 1 0 0 16 8 8 0 0 0 0-16M12 8v4.5l3 2',
  close: 'm6 6 12 12M18 6 6 18',
  copy: 'M9 9h11v11H9zM5 15H4V4h11v1',
  crane: 'M6 4v16M6 5h13M15 5v6M13 11h4M3 20h7',
  crew: 'M9 5a3.5 3.5 0 1 0 0 7 3.5 3.5 0 0 0 0-7M2.5 20a6.5 6.5 0 0 1 13 0M16 5.5a3 3 0 0 1 0 6M18 14.5a6 6 0 0 1 3.5 5.5',
  down: 'm6 9 6 6 6-6',
  download: 'M12 4v11m-4-4 4 4 4-4M5 20h14',
  drag: 'M5 8h14M5 12h14M5 16h14',
  edit: 'M4 20h4L19 9l-4-4L4 16zM13 7l4 4',
  eye: 'M2.5 12S6 5.5 12 5.5 21.5 12 21.5 12 18 18.5 12 18.5 2.5 12 2.5 12M12 9a3 3 0 1 0 0 6 3 3 0 0 0 0-6',
  eyeOff: 'M4 4l16 16M9.5 6A9 9 0 0 1 12 5.5c6 0 9.5 6.5 9.5 6.5a17 17 0 0 1-3 3.8M6 8a17 17 0 0 0-3.5 4S6 18.5 12 18.5a9 9 0 0 0 3.5-.7',
  file: 'M6 3h8l5 5v13H6zM14 3v5h5M9 13h7M9 17h5',
  filter: 'M4 5h16l-6 7.5V19l-4-2v-4.5z',
  flag: 'M5 21V4h13l-3 4.5L18 13H5',
  hammer: 'M5 19 15 9m2-5 3 3-3 3-3-3z',
  helmet: 'M10 10.5V5h4v5.5M14 6.5a6 6 0 0 1 6 6V15M4 15v-2.5a6 6 0 0 1 6-6M2.5 15h19v4h-19z',
  home: 'M4 20V10l8-6 8 6v10h-6v-6h-4v6z',
  house: 'M4 20V9l8-5 8 5v11M9 20v-6h6v6',
  info: 'M12 4a8 8 0 1 0 0 16 8 8 0 0 0 0-16M12 11v5M12 8h.01',
  left: 'm15 5-7 7 7 7',
  lightning: 'M13 3 5 14h6l-1 7 8-11h-6z',
  location: 'M12 21s7-6.5 7-12a7 7 0 0 0-14 0c0 5.5 7 12 7 12M12 6.5a2.5 2.5 0 1 0 0 5 2.5 2.5 0 0 0 0-5',
  lock: 'M6 11h12v9H6zM8.5 11V8a3.5 3.5 0 0 1 7 0v3',
  manage: 'M5 4h14v16H5zM9 9h6M9 13h6M9 17h3',
  minus: 'M5 12h14',
  money: 'M5 5l7 8 7-8M12 13v7M7 13h10M7 16.5h10',
  more: 'M5.5 11.6v.8M12 11.6v.8M18.5 11.6v.8M5.1 12h.8M11.6 12h.8M18.1 12h.8',
  person: 'M12 4a4 4 0 1 0 0 8 4 4 0 0 0 0-8M4 21a8 8 0 0 1 16 0',
  phone: 'M5 4h4l2 5-2.5 1.5a11 11 0 0 0 5 5L15 13l5 2v4a2 2 0 0 1-2 2A16 16 0 0 1 3 6a2 2 0 0 1 2-2',
  qr: 'M4 4h6v6H4zM14 4h6v6h-6zM4 14h6v6H4zM14 14h2v2M20 14v6h-6v-2M18 17h.01',
  refresh: 'M19 8a8 8 0 1 0 1 5M20 4v5h-5',
  report: 'M12 4 2.5 20h19zM12 10v4.5M12 17h.01',
  search: 'M11 4a7 7 0 1 0 0 14 7 7 0 0 0 0-14M20 20l-4-4',
  settings: 'M4 7h9M17 7h3M4 17h3M11 17h9M15 4.5v5M9 14.5v5',
  share: 'M12 15V4m-4 3 4-4 4 4M5 12v8h14v-8',
  shield: 'M12 3l8 3v6c0 5-3.5 7.5-8 9-4.5-1.5-8-4-8-9V6zM8.5 12l2.5 2.5 4.5-5',
  star: 'm12 4 2.5 5 5.5.8-4 3.9.9 5.5L12 16.6 7.1 19.2 8 13.7 4 9.8 9.5 9z',
  switch: 'M4 8h13l-3-3M20 16H7l3 3',
  trash: 'M5 7h14M9 7V4h6v3M7 7l1 13h8l1-13M10.5 11v5M13.5 11v5',
  unsuitable: 'M12 4a8 8 0 1 0 0 16 8 8 0 0 0 0-16M6.5 6.5l11 11',
  up: 'm6 15 6-6 6 6',
} as const

export type IconName = keyof typeof icons

const names = Object.keys(icons)

/** Where an icon stands on the sheet of all icons, as the position and size of a mask. */
export function placeOnSheet(name: IconName, filled: boolean) {
  const x = (names.indexOf(name) / (names.length - 1)) * 100
  return `-webkit-mask-position:${x.toFixed(4)}% ${filled ? 100 : 0}%;-webkit-mask-size:${names.length * 100}% 200%`
}
