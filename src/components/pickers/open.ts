import type { OrderArea } from '@/api/types/area'
import { openPage } from '@/navigation/navigate'
import type { WorkType } from '@/utils/workTypes'

/** Up to five work types; the choice comes to the page's `backPageType`. */
export const pickTypes = (workType: WorkType[]) => openPage('recruit/workType/workType', { pageType: 'back' }, { data: { workType } })

/** Up to three provinces, cities and districts; the choice comes to the page's `backPageCity`. */
export const pickAreas = (workCity: OrderArea[]) => openPage('recruit/cityList/cityList', { pageType: 2 }, { data: { workCity } })

export const pickCities = (workCity: OrderArea[]) =>
  openPage('recruit/cityList/cityList', { pageType: 2, onlySelectCity: 1 }, { data: { workCity } })
