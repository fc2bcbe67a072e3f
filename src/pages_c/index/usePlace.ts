import { onUnload } from '@dcloudio/uni-app'
import { ref } from 'vue'
import { api } from '@/api'
import { readPage } from '@/api/answers'
import { takeFailure } from '@/api/failure'
import type { Address } from '@/api/types/addresses'
import { isLoggedIn, requireLogin } from '@/app/session'
import { useLocation } from '@/composables/member/useLocation'
import { openPage } from '@/navigation/navigate'
import { readStored, writeStored } from '@/storage/storage'
import { useLocStore } from '@/store/loc'
import { placeName } from '@/utils/areas'

export interface ShopPoint {
  latitude: number | string
  longitude: number | string
}

const UNKNOWN = '选择地址'

/** The address that the mall works with: the one chosen for it, else the default one. */
function addressFor(addresses: Address[], chosen?: unknown) {
  return addresses.find(({ address_id }) => address_id === chosen) ?? addresses.find(({ address_is_default }) => address_is_default === 1)
}

/** The place that the mall sells and delivers to: of an address, else where the phone was last. */
export function usePlace(changed: (point: ShopPoint) => void) {
  const name = ref(UNKNOWN)

  function show(text: string, point: ShopPoint) {
    name.value = text || UNKNOWN
    changed(point)
  }

  async function fromLocation() {
    const located = useLocStore().locMes
    if (!located) return
    const point = { latitude: located.loc.lat, longitude: located.loc.lng }
    show(placeName(located), point)
    await useLocation().setShopCity(point).catch(takeFailure)
  }

  /** Settles it from what is known now. Resolves in any case. */
  async function selfLocation() {
    const kept = readStored('ShopCity')
    const answer = isLoggedIn() ? await api.me.addressList.post().catch(takeFailure) : undefined
    const addresses = answer && 'result' in answer && !(answer instanceof Error) ? readPage<Address>(answer).rows : []
    const address = addressFor(addresses, kept?.address_id)
    if (!address) return fromLocation()
    show(address.area_name, { latitude: address.address_latitude ?? '', longitude: address.address_longitude ?? '' })
    if (!kept) writeStored('ShopCity', { ...address })
  }

  return {
    name,
    selfLocation,
    chooseLocation: () => requireLogin() && openPage('meinfo/setting/address/address', { isChoose: 1 }),
  }
}

/** Hears which store was chosen for the home; only the header that came last does. */
export function onShopChosen(listener: (id: number) => void) {
  const hear = (shop?: { id: number }) => shop?.id && listener(shop.id)
  uni.$off('activeHome')
  uni.$on('activeHome', hear)
  onUnload(() => uni.$off('activeHome', hear))
}
