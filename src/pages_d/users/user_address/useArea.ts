import { ref } from 'vue'
import { pickArea } from '@/components/form/pickArea'
import { mall } from '@/mall/api'
import type { AreaStep } from '@/mall/endpoints/addresses'

/** Province, city and district at least. */
export const COMPLETE = 3

/** The area of an address, from the province down, as the mall's server knows it. */
export function useArea() {
  const steps = ref<AreaStep[]>([])

  /** By its names; "北京市北京市东城区" is written so by maps. */
  async function find(names: (string | undefined)[]) {
    steps.value = (await mall.addresses.getCityList({ address: names.map((name) => name ?? '').join('/') })).result ?? []
    return steps.value
  }

  return {
    steps,
    find,
    /** Resolves to whether another one was chosen. */
    async pick() {
      const area = await pickArea(undefined, { title: '选择所在地区' })
      if (!area) return false
      await find([area.province, area.city || area.province, area.county])
      return true
    },
    text: () => steps.value.map(({ label }) => label).join('/'),
  }
}
