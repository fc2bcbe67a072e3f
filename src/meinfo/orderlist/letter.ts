import type { Address } from '@/api/types/addresses'

/** How the authorisation letter comes. */
export const letterKinds = [
  { value: '1', text: '电子版' },
  { value: '2', text: '纸质版' },
] as const

export type LetterKind = (typeof letterKinds)[number]['value']

const areaOf = ({ area_info, pro_name, city_name, area_name }: Address) =>
  area_info || [pro_name, city_name, area_name].filter(Boolean).join('')

export const placeOf = (address: Address) => [areaOf(address), address.address_name, address.house_number].filter(Boolean).join(' ')

/** The address as the server takes it with an application; "{}" for none. */
export const addressText = (address?: Address) =>
  JSON.stringify(
    address
      ? {
          area_info: areaOf(address),
          address_detail: address.address_detail,
          address_mob_phone: address.address_mob_phone,
          address_realname: address.address_realname,
        }
      : {},
  )
