import { EMPLOYER, OFFICE, PROMOTER, SERVICE_CENTRE, type Visits } from '@/testing/visits'

const group = { type: 'GROUP', pageId: 'group_1001' }

export const visits: Visits = {
  'meinfo/exclusiveCode': { by: PROMOTER, withMall: true },
  'meinfo/information': { by: EMPLOYER },
  'meinfo/invite': { by: SERVICE_CENTRE },
  'meinfo/invoice': { by: EMPLOYER },
  'meinfo/orderlist': { by: EMPLOYER },
  'meinfo/message/messageinfo/messageinfo': { query: { id: 30025 } },
  'meinfo/message/room/edit': { query: group },
  'meinfo/message/room/room': { query: { pageId: 'GROUPgroup_1001' } },
  'meinfo/message/room/roomInfo': { query: group },
  'meinfo/message/room/setting': { query: group },
  'meinfo/store': { by: SERVICE_CENTRE },
  'meinfo/store/add/index': { query: { sign_service_id: 31 } },
  'meinfo/store/buildMoney/index': { by: OFFICE, query: { sign_service_id: 1001 } },
  'meinfo/store/money/index': { query: { sign_service_id: 31 } },
}
