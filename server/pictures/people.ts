import { type Draw, svg } from './draw'

const grounds = ['#dfe9fb', '#d8f0e6', '#fdeadb', '#e9e4fb', '#fbe2e7', '#e1eff5']
const skins = ['#f4caa6', '#efbd95', '#e2a67b']
const helmets = ['#1560e8', '#ffb81c', '#ef4a3c', '#f57c1f', '#f7f9fc', '#2aa567']
const vests = ['#f57c1f', '#f5a11f', '#e8542f', '#33507e']
const suits = ['#33507e', '#3d4757', '#5a6f94', '#2f6e67', '#7a4b3a']
const dresses = ['#d9656f', '#4f7fd1', '#3f9c8a', '#8a6fc4', '#e08a3c']
const hairs = ['#2b2f38', '#3b2f2a', '#4a4038', '#7d7f85']

const shoulders = 'M5 48c0-10 7-14 19-14s19 4 19 14z'

const portrait = (ground: string, skin: string, behind: string, body: string, front: string) =>
  svg(
    240,
    240,
    `<path fill="${ground}" d="M0 0h48v48H0z"/>${behind}${body}
<path fill="${skin}" d="M20 27h8v8q-4 4-8 0z"/><path d="M20 29.5q4 3 8 0v4q-4 3-8 0z" opacity=".12"/>
<circle cx="24" cy="21.5" r="9" fill="${skin}"/>${front}`,
    '0 0 48 48',
  )

const glasses = `<g fill="none" stroke="#3d4757" stroke-width=".9"><circle cx="20.4" cy="22" r="2.7"/>
<circle cx="27.6" cy="22" r="2.7"/><path d="M23.1 22h1.8"/></g>`

const drawWorker: Draw = ({ random }) => {
  const helmet = random.pick(helmets)
  return portrait(
    random.pick(grounds),
    random.pick(skins),
    '',
    `<path fill="${random.pick(vests)}" d="${shoulders}"/><path fill="#ffe27a" d="M13 36h4v12h-4zM31 36h4v12h-4z"/>`,
    `<path fill="${helmet}" d="M13 19a11 11 0 0 1 22 0h2v3H11v-3z"/><path fill="#fff" opacity=".4" d="M22 8h4v9h-4z"/>
<path d="M11 20.4h26V22H11z" opacity=".14"/>`,
  )
}

const drawManager: Draw = ({ random }) => {
  const hair = random.pick(hairs)
  return portrait(
    random.pick(grounds),
    random.pick(skins),
    '',
    `<path fill="${random.pick(suits)}" d="${shoulders}"/><path fill="#fff" d="M18 34h12l-6 9z"/>`,
    `<path fill="${hair}" d="M14 22q-2-13 10-13t10 13q-2-7-6-8-7 3-11 1-2 2-3 7"/>${random.chance(0.35) ? glasses : ''}`,
  )
}

const drawWoman: Draw = ({ random }) => {
  const hair = random.pick(hairs.slice(0, 3))
  const behind = random.chance(0.6) ? 'M12 38V21a12 13 0 0 1 24 0v17z' : 'M13 28v-7a11 12 0 0 1 22 0v7z'
  return portrait(
    random.pick(grounds),
    random.pick(skins),
    `<path fill="${hair}" d="${behind}"/>`,
    `<path fill="${random.pick(dresses)}" d="M5 48c0-10 7-13 19-13s19 3 19 13z"/>`,
    `<path fill="${hair}" d="M14 22q0-12 10-12t10 12q-7-2-11-8-2 6-9 8"/>${random.chance(0.25) ? glasses : ''}`,
  )
}

/** Somebody who has no portrait. */
const drawNobody: Draw = () =>
  svg(
    240,
    240,
    `<rect width="48" height="48" fill="#dbe6fb"/><g fill="#8fb0ee">
<circle cx="24" cy="18.5" r="8.8"/><path d="M6.5 48q2.4-16.8 17.5-16.8t17.5 16.8Z"/></g>`,
    '0 0 48 48',
  )

const looks: Record<string, Draw> = { worker: drawWorker, manager: drawManager, woman: drawWoman }

/** `avatar/worker-10002.svg`: what somebody looks like, and who it is. */
export const drawPortrait: Draw = (wanted) => {
  const [, look = ''] = /avatar\/(\w+)-/.exec(wanted.path) ?? []
  return (looks[look] ?? drawNobody)(wanted)
}
