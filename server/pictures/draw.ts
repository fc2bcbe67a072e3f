import type { Random } from '../core/random'

/** A picture that somebody asks for. */
interface Wanted {
  path: string
  /** Text for it, from the address. */
  name: string
  /** From which side, where there are several. */
  view: string
  /** The same for the same path. */
  random: Random
  /** Address of the server, for codes that lead back to it. */
  origin: string
}

export type Draw = (wanted: Wanted) => string

export const colours = ['#3b7bea', '#2a9d8f', '#e08a3c', '#7a6ff0', '#d2607b', '#4c9a5b', '#5c7cfa', '#b07d48']

const escape = (text: string) => text.replace(/[&<>"]/g, (letter) => `&#${letter.charCodeAt(0)};`)

export const svg = (width: number, height: number, content: string, viewBox = `0 0 ${width} ${height}`) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${viewBox}" width="${width}" height="${height}">${content}</svg>`

export const label = (x: number, y: number, size: number, fill: string, text: string, more = 'text-anchor="middle"') =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" dominant-baseline="central" ${more}
  font-family="PingFang SC, Noto Sans CJK SC, sans-serif">${escape(text)}</text>`

export const shade = (id: string, from: string, to: string, downwards = false) =>
  `<linearGradient id="${id}" x2="${downwards ? 0 : 1}" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`

/** An icon of the app's family: a path on the 24 × 24 grid. */
export const line = (path: string, colour: string) =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="1.8" stroke-linecap="round" stroke-linejoin="round"/>`
