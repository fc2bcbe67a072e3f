import { track } from '@/api/track'
import type { AreaEntry } from '@/utils/areas'
import type { WorkType } from '@/utils/workTypes'

/** Tells the collector to make a row of each entry of a list. */
const unpack = (...fields: string[]) => ({ clean_data: [{ type: '解包', fields }] })

export function trackCities(cities: AreaEntry[]) {
  const names = cities.map((city) => city.area_name)
  if (names.length > 1) {
    track({ event_name: 'city_selected', work_city_name: names, ...unpack('work_city_name => work_city_name') })
  } else if (names.length) {
    track({ event_name: 'city_selected', work_city_name: names[0] })
  }
}

/** The work types of an event. */
export const typeFields = (types: WorkType[]) =>
  types.length > 1
    ? {
        job_type_name: types.map((type) => type.job_name),
        job_type_id: types.map((type) => type.id),
        ...unpack('job_type_name => job_type_name', 'job_type_id => job_position_type_id'),
      }
    : { job_type_name: types[0]?.job_name, job_position_type_id: types[0]?.id }

export function trackTypes(types: WorkType[]) {
  if (types.length) track({ event_name: 'expectation_added', submission_time: Date.now(), ...typeFields(types) })
}
