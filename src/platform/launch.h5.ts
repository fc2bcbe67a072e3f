import { unavailable, type Outcome } from './outcome'

export const launchArgument = () => location.search
export const startsAtHome = () => /^(#\/?(\?.*)?)?$/.test(location.hash)
export const onNewIntent = (_listener: () => void) => {}
export const openStorePage = async (): Promise<Outcome> => unavailable
