import { FilterXSS } from 'xss'

const text = ['style']
const tags = 'a b big blockquote br code dd del div dl dt em h1 h2 h3 h4 h5 h6 hr i li ol p pre s section small span strong sub sup u ul'

const filter = new FilterXSS({
  whiteList: {
    ...Object.fromEntries(tags.split(' ').map((tag) => [tag, text])),
    img: ['src', 'alt', 'width', 'height', 'style'],
    table: [...text, 'width', 'border'],
    tbody: [],
    thead: [],
    tr: text,
    td: [...text, 'colspan', 'rowspan', 'width'],
    th: [...text, 'colspan', 'rowspan', 'width'],
  },
  stripIgnoreTag: true,
  stripIgnoreTagBody: ['script', 'style', 'iframe', 'noscript'],
})

/** Keeps the tags and attributes that only shape text and pictures. */
export const safeHtml = (html: string) => filter.process(html)
