import { unavailable, type Outcome } from './outcome'

export const readCode = async (): Promise<Outcome<string>> => unavailable
