import { unavailable } from './outcome'

export type { SocialLogin, SocialProfile } from './socialLogin'

export const findSocialLogins = async () => []

export const signInAt = async () => unavailable

export const readSocialProfile = async () => unavailable
