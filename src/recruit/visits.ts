import { EMPLOYER, type Visits } from '@/testing/visits'

export const visits: Visits = {
  'recruit/authorize/index': { query: { positionId: 501 } },
  'recruit/personalDetails/index': { query: { id: 6013, area_ids: 2 } },
  'recruit/positionManagement/index': { by: EMPLOYER },
  'recruit/positionManagement/viewList': { by: EMPLOYER, query: { id: 4501 } },
  'recruit/positionManagement/details': { query: { id: 3004, type_id: 8009 } },
}
