import { dirname, relative, resolve } from 'node:path'
import { fileURLToPath } from 'node:url'

const src = fileURLToPath(new URL('../src', import.meta.url))

/** The rooms of `src/`, from the ground up: each imports from its own floor and from those below. */
const floors = [
  ['uni_modules'],
  ['utils', 'platform', 'navigation', 'storage', 'screen'],
  ['api'],
  ['store'],
  ['app', 'mall'],
  ['composables'],
  ['components'],
]

/** The mall's folders are features of their own, like all rooms above the floors. */
const roomOf = (path) => (path.startsWith('pages_d/') ? path.split('/', 2).join('/') : path.split('/')[0])
const floorOf = (room) => floors.findIndex((rooms) => rooms.includes(room)) + 1 || floors.length + 1

/** Of the files beside the rooms all may read the settings; what puts the app together imports everything. */
const isRoom = (path) => path.includes('/') && !path.startsWith('..') && !path.startsWith('testing/')

const floorsRule = {
  meta: { type: 'problem', schema: [], messages: { up: 'Imports run downwards, and no feature takes from another: see docs/house.md.' } },
  create({ filename, report }) {
    const here = relative(src, filename)
    if (!isRoom(here) || here.endsWith('/visits.ts')) return {}
    const room = roomOf(here)

    function check(node) {
      const source = node.source?.value
      if (typeof source !== 'string' || !/^(@\/|\.)/.test(source)) return
      const there = relative(src, source.startsWith('@/') ? resolve(src, source.slice(2)) : resolve(dirname(filename), source))
      if (!isRoom(there)) return
      const other = roomOf(there)
      if (other !== room && (floorOf(other) > floorOf(room) || floorOf(other) > floors.length)) report({ node, messageId: 'up' })
    }
    return { ImportDeclaration: check, ImportExpression: check, ExportNamedDeclaration: check, ExportAllDeclaration: check }
  },
}

const leads = /^(openPage|goBack|leavePages|openSheet|confirm|pickPlace|pickPaths?)$/
/** While one of these is open the user is on the page. */
const isQuestion = ({ type, callee }) =>
  type === 'CallExpression' && /^(confirm|choose|askText|askCode|openSheet|pick|nextTick)/.test(callee.name)

/** Who has gone back while an answer was awaited is not led on, and not asked anything. */
const stayRule = {
  meta: {
    type: 'problem',
    schema: [],
    messages: { late: 'The user may have left meanwhile: return it from the work of `useTask`, or ask `noteTopPage` before.' },
  },
  create({ filename, report }) {
    const isAboutPages = floorOf(roomOf(relative(src, filename))) >= floorOf('composables')
    if (!isAboutPages || filename.endsWith('.test.ts')) return {}
    const functions = []
    const enter = () => functions.push({ waited: false, isCareful: false })
    const leave = () => functions.pop()
    return {
      ':function': enter,
      ':function:exit': leave,
      Identifier({ name }) {
        if (name === 'isOnTop' && functions.length) functions.at(-1).isCareful = true
      },
      'AwaitExpression:exit'({ argument }) {
        if (functions.length) functions.at(-1).waited = !isQuestion(argument)
      },
      CallExpression(node) {
        const { waited, isCareful } = functions.at(-1) ?? {}
        if (waited && !isCareful && leads.test(node.callee.name)) report({ node, messageId: 'late' })
      },
    }
  },
}

export const house = { rules: { floors: floorsRule, stay: stayRule } }
