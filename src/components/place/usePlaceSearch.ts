import { computed, reactive, ref, shallowRef } from 'vue'
import type { MapPlace } from '@/api/map'
import type { Point } from '@/api/types/values'
import { usePagedList } from '@/composables/lists/usePagedList'
import { useLocation } from '@/composables/member/useLocation'
import { areaLabel, BEIJING, cityOf, type ChosenArea } from '@/utils/areas'
import { isPlace, pointOf, waysOf, type Way } from './placeSearch'

/** A place that the caller has already. */
export interface KnownPlace extends Point {
  name: string
  city: string
  district: string
}

/** The places around the middle of the map, or those in a city that the user has chosen. */
export function usePlaceSearch() {
  const centre = shallowRef<Point>(BEIJING)
  const device = shallowRef<Point>()
  const here = reactive({ city: '', district: '' })
  const region = shallowRef<ChosenArea>()
  const chosen = shallowRef<MapPlace>()
  /** What the user waits for while there is no list. */
  const waiting = ref('正在获取定位')
  /** What to do when there is nothing to choose from. */
  const advice = ref('请选择城市，或输入地址搜索')
  let ways: Way[] = []

  const list = usePagedList(
    async (page, pageSize) => {
      const mine = ways
      // Nothing has been searched for.
      if (!mine.length) return { rows: [], total: 0 }
      let found = await mine[0]!(page)
      // Later pages come the way that has found the first one.
      while (page === 1 && !found.length && mine.length > 1) {
        mine.shift()
        found = await mine[0]!(page)
      }
      return { rows: found.filter(isPlace), total: found.length < pageSize ? 0 : Infinity }
    },
    { key: ({ id }) => id },
  )

  function choose(place: MapPlace) {
    chosen.value = place
    centre.value = pointOf(place)
  }

  function load(text: string, orAny = false) {
    const { city, province = '' } = region.value ?? {}
    ways = waysOf({ text: text.trim(), centre: centre.value, ...here, region: city || province, orAny })
    chosen.value = undefined
    advice.value = '没有找到相关地址，请换个说法，或选择城市'
    return list.reload()
  }

  /** The first place found is chosen, until the user taps another. */
  async function search(text: string) {
    const loaded = load(text)
    const mine = ways
    await loaded
    const first = list.rows[0]
    if (mine !== ways || chosen.value || !first) return
    choose(first)
    Object.assign(here, { city: first.cityname, district: first.adname })
  }

  /** Around the place that the caller has, or around the device. */
  async function start(known: KnownPlace, content?: string) {
    if (known.lng && known.lat) {
      const { lng, lat, city, district } = known
      centre.value = { lng, lat }
      Object.assign(here, { city, district })
      load(known.name, true)
    }
    const { getposition, hasRefused, lastPoint } = useLocation()
    const found = await getposition(content ? { content } : {}).catch(() => undefined)
    const fix = lastPoint()
    const point = fix && { lng: fix.longitude, lat: fix.latitude }
    device.value = point
    // The user may have searched by now.
    if (ways.length) return
    // Who won't say where they are searches first.
    if (!point && hasRefused()) return list.reload()
    if (point) centre.value = point
    if (found) here.city = cityOf(found.address.addressComponent)
    search('')
  }

  return {
    centre,
    device,
    region,
    chosen,
    list,
    waiting,
    advice,
    /** The area that the search looks in. */
    area: computed(() => areaLabel(region.value?.area_name ?? (here.district || here.city || list.rows[0]?.adname || BEIJING.area_name))),
    start,
    choose,
    search(text: string) {
      waiting.value = '数据请求中...'
      return search(text)
    },
    /** Starts with the area's own office, from which all others can be found. */
    searchIn(area: ChosenArea) {
      region.value = area
      waiting.value = '数据请求中...'
      return search(`${areaLabel(area.area_name)}政府`)
    },
  }
}
