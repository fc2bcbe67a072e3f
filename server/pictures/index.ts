import { Hono } from 'hono'
import { seededRandom } from '../core/random'
import { drawAdviser } from './adviser'
import { drawBrand, drawCardButton, drawEmpty, drawHotTag, drawNeutral, drawPoster, drawWelcome } from './app'
import { drawClipCover } from './clips'
import { drawCode } from './codes'
import { drawLogo, drawShop } from './companies'
import type { Draw } from './draw'
import { drawGoods } from './goods'
import { drawMallBanner, drawPaySign, drawPrize } from './mall'
import { drawCertificate, drawIdBack, drawIdFace, drawLicence, drawPage } from './papers'
import { drawPortrait } from './people'
import { drawBadge, drawGroupShare, drawInviteCard, drawInvitePoster, drawRules } from './rewards'
import { drawBanner, drawPhoto } from './sites'
import { drawGroup, drawTool } from './trades'

/** The first row whose pattern fits the path draws the picture. */
const drawings: [pattern: RegExp, draw: Draw][] = [
  [/^(app\/)?avat[ao]r\//, drawPortrait],
  [/^trade\//, drawTool],
  [/^badge\//, drawBadge],
  [/kgrule/, drawRules],
  [/franchiseTalent\/tgy/, drawGroupShare],
  [/codebanner/, drawInvitePoster],
  [/exclusive\/card/, drawInviteCard],
  [/^group\//, drawGroup],
  [/^company\//, drawLogo],
  [/^shop\//, drawShop],
  [/^goods\//, drawGoods],
  [/^mall\//, drawMallBanner],
  [/^pay\//, drawPaySign],
  [/^prize\//, drawPrize],
  [/^clip\//, drawClipCover],
  [/^(site|news|video)\//, drawPhoto],
  [/^idcard\/back/, drawIdBack],
  [/^idcard\//, drawIdFace],
  [/^licence\/|yyzz|renli/, drawLicence],
  [/^certificate\//, drawCertificate],
  [/^page\//, drawPage],
  [/^code\/|ewm|wechatCode|official-qr/, drawCode],

  // The app's own pictures.
  [/onebyone\/a[1-4]/, drawAdviser],
  [/share_haibao/, drawPoster],
  [/share_button/, drawCardButton],
  [/share_hot/, drawHotTag],
  [/init2|pyq/, drawWelcome],
  [/logo/, drawBrand],
  [/\/(no[A-Z]|empty|error|failed|dev\.)/, drawEmpty],
  [/bg|banner|header|share|wxBind|service\/pic/i, drawBanner],
]

/** The image store: every address under it is drawn, as SVG whatever its ending says. */
export const pictures = new Hono().get('/*', (c) => {
  const path = decodeURIComponent(c.req.path).replace('/images/', '')
  const [, draw] = drawings.find(([pattern]) => pattern.test(path)) ?? []
  if (!draw) console.warn(`No picture for ${path}`)
  const name = c.req.query('name') ?? ''
  const wanted = { path, name, view: c.req.query('view') ?? '', random: seededRandom(path + name), origin: new URL(c.req.url).origin }
  return c.body((draw ?? drawNeutral)(wanted), 200, { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=3600' })
})
