import { computed, ref } from 'vue'
import { areaTree } from '@/app/areas'
import { roles } from '@/components/recruit/roles'
import { readStored, writeStored } from '@/storage/storage'
import { useLocStore } from '@/store/loc'
import type { RoleNumber } from '@/store/status'
import { areaLabel, areaOfPlace, BEIJING, type ChosenArea } from '@/utils/areas'
import type { BoardFilter } from './boardQuery'

/** The area around which the board lists: each role remembers the member's choice. */
export function useBoardArea(filter: BoardFilter) {
  const loc = useLocStore()
  const chosen = ref<ChosenArea[]>([BEIJING])
  /** What the member has picked in this visit: a place that is found late doesn't replace it. */
  const picks = new Map<RoleNumber, ChosenArea[]>()
  /** Where they are, for roles without a choice. */
  let here: ChosenArea = BEIJING
  const label = computed(() => areaLabel(chosen.value[0]!.area_name))

  const storedFor = (role: RoleNumber) => {
    const list = readStored(roles[role].cityKey)
    return list?.[0]?.area_id ? list : undefined
  }

  function locatedArea(): ChosenArea | undefined {
    return loc.locMes ? areaOfPlace(areaTree(), loc.locMes) : undefined
  }

  function apply(list: ChosenArea[]) {
    const point = loc.isHere ? loc.locMes?.loc : undefined
    chosen.value = list
    filter.area_id = list[0]!.area_id
    filter.lat = point ? String(point.lat) : ''
    filter.lng = point ? String(point.lng) : ''
  }

  return {
    chosen,
    label,

    /** The member's choice for this role, else where they are. The choice for subcontracts lasts a visit. */
    restore(role: RoleNumber) {
      here = locatedArea() ?? here
      apply((role === 3 ? undefined : storedFor(role)) ?? picks.get(role) ?? [here])
    },

    /** Each role has an area of its own: the member's choice, else where they are; the last one while neither is known. */
    switchRole(role: RoleNumber) {
      const choice = storedFor(role)
      if (choice) {
        picks.set(role, choice)
        return apply(choice)
      }
      const ids = readStored('locCityId')
      if (!ids) return
      const found = {
        area_id: ids.districtId || ids.cityId,
        area_name: ids.district || ids.city,
        province: ids.province,
        city: ids.city,
        province_id: ids.provinceId,
        city_id: ids.cityId,
      }
      writeStored(roles[role].cityKey, [found])
      apply([found])
    },

    pick(role: RoleNumber, list: ChosenArea[]) {
      writeStored(roles[role].cityKey, list)
      picks.set(role, list)
      apply(list)
    },
  }
}
