import { computed, ref } from 'vue'
import { roles } from '@/components/recruit/roles'
import type { ChosenArea } from '@/utils/areas'
import type { RoleNumber } from '@/store/indexStore'
import { useLocStore } from '@/store/loc'
import { areaLabel, areaOfPlace, areaTree, BEIJING } from '@/utils/areas'
import { readStored, writeStored } from '@/utils/storage'
import type { BoardFilter } from './boardQuery'

/** The area around which the board lists: each role remembers the member's choice. */
export function useBoardArea(filter: BoardFilter) {
  const loc = useLocStore()
  const chosen = ref<ChosenArea[]>([BEIJING])
  /** A place that is found late doesn't replace what the member has picked. */
  let isPicked = false
  const label = computed(() => areaLabel(chosen.value[0]!.area_name))

  const storedFor = (role: RoleNumber) => {
    const list = readStored(roles[role].cityKey)
    return list && list[0]?.area_id ? list : null
  }

  function locatedArea(): ChosenArea | undefined {
    return loc.locMes?.district ? areaOfPlace(areaTree(), loc.locMes) : undefined
  }

  function apply(list: ChosenArea[], picked: boolean) {
    const point = loc.isHere ? loc.locMes?.loc : undefined
    isPicked = picked
    chosen.value = list
    filter.area_id = list[0]!.area_id
    filter.lat = point ? String(point.lat) : ''
    filter.lng = point ? String(point.lng) : ''
  }

  return {
    chosen,
    label,

    /** The member's choice, else where they are, else the area so far. The choice for subcontracts lasts a visit. */
    restore(role: RoleNumber) {
      const stored = role !== 3 && storedFor(role)
      if (stored) apply(stored, true)
      else apply(isPicked ? chosen.value : [locatedArea() ?? chosen.value[0]!], isPicked)
    },

    /** Each role has an area of its own: the member's choice, else where they are; the last one while neither is known. */
    switchRole(role: RoleNumber) {
      const stored = storedFor(role)
      if (stored) return apply(stored, true)
      const ids = readStored('locCityId')
      if (!ids) return
      const here = {
        area_id: ids.districtId || ids.cityId,
        area_name: ids.district || ids.city,
        province: ids.province,
        city: ids.city,
        province_id: ids.provinceId,
        city_id: ids.cityId,
      }
      writeStored(roles[role].cityKey, [here])
      apply([here], false)
    },

    pick(role: RoleNumber, list: ChosenArea[]) {
      writeStored(roles[role].cityKey, list)
      apply(list, true)
    },
  }
}
