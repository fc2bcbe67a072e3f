import { unavailable, type Outcome } from './outcome'

export const hasAttribution = () => false
export const startAttribution = async (): Promise<Outcome<boolean>> => unavailable
export const askAttributionPermission = () => {}
export const installChannel = async (): Promise<Outcome<string>> => unavailable
export const reportRegistration = () => {}
