import { unavailable, type Outcome } from './outcome'
import type { Audience, MiniProgramCard, WebCard } from './wechat'

export const launchMiniProgram = async (_path: string): Promise<Outcome> => unavailable
export const shareMiniProgram = async (_card: MiniProgramCard): Promise<Outcome> => unavailable
export const shareWebPage = async (_audience: Audience, _card: WebCard): Promise<Outcome> => unavailable
