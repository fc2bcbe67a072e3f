import { unavailable, type Outcome } from './outcome'

export const installPackage = async (_path: string): Promise<Outcome> => unavailable
export const onInstalled = (_listener: () => void) => () => {}
