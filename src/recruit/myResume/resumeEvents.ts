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

export function trackTypes(types: WorkType[]) {
  const event = { event_name: 'expectation_added', submission_time: Date.now() }
  if (types.length > 1) {
    track({
      ...event,
      job_type_name: types.map((type) => type.job_name),
      job_type_id: types.map((type) => Number(type.id)),
      ...unpack('job_type_name => job_type_name', 'job_type_id => job_position_type_id'),
    })
  } else if (types.length) {
    track({ ...event, job_type_name: types[0]!.job_name, job_position_type_id: types[0]!.id })
  }
}
