import { unavailable, type Outcome } from './outcome'
import type { Audience, MiniProgramCard, WebCard } from './wechat'

export const NO_WECHAT = '浏览器中无法使用微信，请在手机App中操作'
export const launchMiniProgram = async (_path: string): Promise<Outcome> => unavailable
export const payInWeChat = async (_order: object): Promise<Outcome> => unavailable
export const shareMiniProgram = async (_card: MiniProgramCard): Promise<Outcome> => unavailable
export const shareWebPage = async (_audience: Audience, _card: WebCard): Promise<Outcome> => unavailable
export const sharePicture = async (_file: string): Promise<Outcome> => unavailable
