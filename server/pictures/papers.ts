import { type Draw, label, shade, svg } from './draw'

const left = 'text-anchor="start"'

/** Captions and what stands behind them, one under the other. */
const rows = (x: number, y: number, step: number, size: number, lines: [caption: string, text: string][]) =>
  lines
    .map(
      ([caption, text], index) =>
        label(x, y + index * step, size, '#4a78c8', caption, left) +
        label(x + size * (caption.length + 0.8), y + index * step, size, '#1d2129', text, left),
    )
    .join('')

/** Nobody takes these papers for real ones. */
const sample = (x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) rotate(-18)" opacity=".16">${label(0, 0, size, '#0658e5', '样 例', 'text-anchor="middle" font-weight="700"')}</g>`

const photo = (x: number, y: number, scale: number) =>
  `<g transform="translate(${x} ${y}) scale(${scale})"><path fill="#cfe0fb" d="M0 0h48v58H0z"/><path fill="#33507e" d="M3 58c0-12 8-17 21-17s21 5 21 17z"/>
<path fill="#e0a981" d="M20 32h8v10h-8z"/><circle cx="24" cy="25" r="10" fill="#f4caa6"/><path fill="#2b2f38" d="M13 25q-2-14 11-14t11 14q-2-7-7-8-7 3-11 1-3 2-4 7"/></g>`

const stamp = (x: number, y: number) =>
  `<g fill="none" stroke="#e34d3f" opacity=".75"><circle cx="${x}" cy="${y}" r="32" stroke-width="3"/></g>
<path transform="translate(${x - 12} ${y - 12})" fill="#e34d3f" opacity=".75" d="m12 1 3 7.5 8 .5-6.2 5.2 2 7.8L12 17.8 5.2 22l2-7.8L1 9l8-.5z"/>`

const card = (content: string) =>
  svg(
    856,
    540,
    `<defs>${shade('paper', '#e6f1fd', '#f6f0e6')}</defs>
<rect width="428" height="270" rx="14" fill="url(#paper)"/><path fill="none" stroke="#bcd3f2" d="M0 200q107-60 214 0t214 0M0 216q107-60 214 0t214 0M0 232q107-60 214 0t214 0"/>${content}`,
    '0 0 428 270',
  )

/** `idcard/face.svg` */
export const drawIdFace: Draw = () =>
  card(`${rows(28, 40, 34, 15, [
    ['姓名', '张样本'],
    ['性别', '男　民族 汉'],
    ['出生', '1990 年 1 月 1 日'],
    ['住址', '样本省样本市样本路1号'],
  ])}
${photo(300, 30, 2.05)}${rows(28, 232, 0, 16, [['公民身份号码', '000000 19900101 0000']])}${sample(170, 130, 64)}`)

/** `idcard/back.svg` */
export const drawIdBack: Draw = () =>
  card(`${stamp(66, 62)}${label(250, 46, 24, '#1d2129', '居 民 身 份 证')}${label(250, 82, 15, '#4a78c8', '样例，不作证件使用')}
${rows(96, 186, 34, 16, [
  ['签发机关', '样本市公安局样本分局'],
  ['有效期限', '2020.01.01-2040.01.01'],
])}${sample(214, 140, 64)}`)

/** `licence/1.svg?name=…`: a business licence; `renli.jpg`: that of an employment agency. */
export const drawLicence: Draw = ({ path, name }) =>
  svg(
    900,
    640,
    `<rect width="450" height="320" fill="#fffdf6"/>
<rect x="10" y="10" width="430" height="300" fill="none" stroke="#d9b566" stroke-width="3"/><rect x="16" y="16" width="418" height="288" fill="none" stroke="#ecd9a8"/>
${stamp(225, 48).replace(/r="32"/, 'r="18"')}${label(225, 92, 28, '#1d2129', path.includes('renli') ? '人力资源服务许可证' : '营 业 执 照', 'text-anchor="middle" font-weight="700"')}
${rows(46, 132, 27, 13, [
  ['名称', name || '样本建设工程有限公司'],
  ['类型', '有限责任公司'],
  ['法定代表人', '张样本'],
  ['经营范围', '建筑工程、市政公用工程、建筑劳务分包'],
  ['成立日期', '2015年05月20日'],
])}
${stamp(372, 254)}${sample(225, 190, 80)}`,
    '0 0 450 320',
  )

const certificates = [
  '建筑施工特种作业操作资格证',
  '职业资格证书',
  '安全生产考核合格证',
  '焊工操作证',
  '电工操作证',
  '施工员岗位证书',
  '架子工操作证',
  '起重机械操作证',
]

const covers = ['#2f6db5', '#a8322d', '#2f7a5c']

/** `certificate/3.png`: each number another trade's. */
export const drawCertificate: Draw = ({ path, name, random }) => {
  const number = Number(/(\d+)\.\w+$/.exec(path)?.[1] ?? random.int(0, 7))
  const cover = covers[number % covers.length]!
  return svg(
    900,
    640,
    `<rect width="450" height="320" rx="10" fill="${cover}"/><rect x="14" y="14" width="422" height="292" rx="4" fill="#fdfcf8"/>
${label(225, 52, 22, cover, name || certificates[number % certificates.length]!, 'text-anchor="middle" font-weight="700"')}
${photo(44, 90, 2.2)}${rows(180, 104, 34, 15, [
      ['姓名', '张样本'],
      ['等级', '中级'],
      ['编号', `样本${1000 + number}`],
      ['有效期至', '2030年12月'],
    ])}
${stamp(372, 248)}${sample(270, 190, 70)}`,
    '0 0 450 320',
  )
}

/** Contracts, invoices, letters: a page with a heading. */
export const drawPage: Draw = ({ name }) =>
  svg(
    600,
    848,
    `<rect width="300" height="424" fill="#fff"/><rect width="300" height="424" fill="none" stroke="#dfe4ec"/>
${label(150, 54, 20, '#1d2129', name || '资料文件', 'text-anchor="middle" font-weight="700"')}
${Array.from({ length: 13 }, (_, index) => `<rect x="36" y="${92 + index * 20}" width="${index % 4 === 3 ? 120 : 228 - (index % 3) * 12}" height="7" rx="3.5" fill="#e5e9f0"/>`).join('')}
${stamp(226, 362)}${sample(150, 220, 60)}`,
    '0 0 300 424',
  )
