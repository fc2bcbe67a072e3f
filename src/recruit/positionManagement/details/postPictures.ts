import type { Drawing } from '@/components/poster/drawing'
import { description, payText, publishedAt, terms, type ShownPost } from './post'

const BLUE = '#3c7aff'
const DARK = '#383838'
const GREY = '#808080'

const text = (x: number, y: number, size: number, colour: string, content: string, bold = false): Drawing => ({
  text: content,
  x,
  y,
  size,
  colour,
  bold,
})

/** The text in pieces of `length`, at most `most` of them. */
export function pieces(content: string, length: number, most: number) {
  const letters = [...content]
  const count = Math.min(Math.ceil(letters.length / length), most)
  return Array.from({ length: count }, (_, index) => letters.slice(index * length, (index + 1) * length).join(''))
}

/** The beginning of a description: its first paragraph on two lines, or two short paragraphs. */
export function opening(content: string, first: number, second: number, more = '') {
  const [paragraph = '', next = ''] = content.split('\n')
  const letters = [...paragraph]
  const rest = letters.length > first ? letters.slice(first) : [...next]
  return [letters.slice(0, first).join(''), rest.slice(0, second).join('') + (rest.length > second ? more : '')]
}

/** The card that a chat shows, 375 × 300. */
export function sharePicture(post: ShownPost): Drawing[] {
  const line = (y: number, size: number, colour: string, content: string, bold = false): Drawing => ({
    text: content,
    x: 15,
    y,
    size,
    colour,
    bold,
    standing: true,
  })
  const [first, second] = opening(description(post), 16, 16)
  return [
    { box: '#F6F7FF', x: 0, y: 0, width: 375, height: 300 },
    line(45, 31, '#3C7AFF', payText(post, 'share'), true),
    { ...line(82, 21, DARK, post.title, true), width: 345 },
    line(114, 21, GREY, terms(post).join(' | ')),
    line(160, 24, DARK, '职位详情', true),
    line(190, 21, GREY, first!),
    line(220, 21, GREY, second!),
    { picture: 'wechat/images/recruit/share_button.png', x: 0, y: 200, width: 375, height: 105 },
    { picture: 'wechat/images/recruit/share_hot.png', x: 312, y: 0, width: 63, height: 30 },
  ]
}

const LINE = 18

/** The poster of a post, 300 × 450. */
export function postPoster(post: ShownPost): Drawing[] {
  const project = post.position_type === 2 ? pieces(post.position_name || '', 24, 3) : []
  const top = 240 + (project.length && project.length * LINE + 2)
  const [first, second] = opening(description(post), 22, 21, '...')
  return [
    { picture: 'wechat/images/recruit/share_haibao.png', x: 0, y: 0, width: 300, height: 450 },
    { ...text(10, 57, 14, DARK, post.title, true), width: 280 },
    text(10, 82, 14, BLUE, payText(post, 'poster'), true),
    text(10, 107, 12, GREY, terms(post).join(' | ')),
    text(10, 136, 10, DARK, publishedAt(post.create_time)),
    text(144, 136, 10, DARK, post.user_adress && `IP属地：${post.user_adress}`),
    { box: '#EDEDED', x: 10, y: 165, width: 270, height: 1 },
    { box: BLUE, x: 10, y: 180, width: 2, height: 14 },
    text(17, 181, 14, DARK, '职位详情', true),
    { tags: post.types, x: 10, y: 208, height: 18, size: 10, box: '#f7f7f7', colour: GREY },
    ...project.map((line, index) => text(10, 240 + index * LINE, 12, GREY, line)),
    text(15, top, 12, GREY, first!),
    text(15, top + 20, 12, GREY, second!),
  ]
}
