import type { Drawing } from '@/components/poster/drawing'
import type { BargainPoster, BargainStarter } from '@/mall/endpoints/activities'

export const WIDTH = 600
export const HEIGHT = 900

const RED = '#cb251b'
const GREY = '#5c6673'

/** The goods, their lowest price, and the code by which the friends of `starter` come to help. */
export function drawBargain({ url, image, title, label, msg, price }: BargainPoster, code: string, starter?: BargainStarter): Drawing[] {
  return [
    { x: 0, y: 0, width: WIDTH, height: HEIGHT, box: RED },
    { x: 30, y: 136, width: 540, height: 734, box: '#ffffff' },
    ...(starter?.avatar ? [{ x: 30, y: 26, width: 88, height: 88, round: true, picture: starter.avatar }] : []),
    { x: 138, y: 30, size: 32, colour: '#ffffff', bold: true, text: starter?.nickname ?? '', width: 430 },
    { x: 138, y: 78, size: 28, colour: '#ffe2de', text: msg, width: 430 },
    { x: 100, y: 150, width: 400, height: 400, picture: image },
    { x: 60, y: 574, size: 34, colour: '#1d2129', bold: true, text: title, width: 480 },
    { x: 60, y: 660, size: 34, colour: RED, bold: true, text: '¥' },
    { x: 88, y: 634, size: 64, colour: RED, bold: true, text: String(price), width: 260 },
    { x: 60, y: 722, size: 28, colour: GREY, text: label, width: 290 },
    { x: 60, y: 800, size: 26, colour: GREY, text: '扫码帮我砍一刀', width: 290 },
    { x: 366, y: 650, width: 190, height: 190, picture: url || code },
  ]
}
