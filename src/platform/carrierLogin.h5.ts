import type { CarrierGrant, CarrierSheet } from './carrierLogin'
import { unavailable, type Outcome } from './outcome'

export const checkCarrierLogin = async (): Promise<Outcome> => unavailable
export const openCarrierSheet = async (_sheet: CarrierSheet): Promise<Outcome<CarrierGrant>> => unavailable
export const closeCarrierSheet = () => {}
export const carrierNumber = async (_grant: CarrierGrant): Promise<Outcome<string>> => unavailable
