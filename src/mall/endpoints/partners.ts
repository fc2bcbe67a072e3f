import { get, post } from '../endpoint'

export const partners = {
  storeRecordList: get('partner/franchise/list'),
  recordList: get('partner/supplier/list'),
  getStoreApply: get('partner/franchise/detail'),
  getSupplierApply: get('partner/supplier/detail'),
  getAgentApply: get('partner/agent/detail'),
  storeApply: post('partner/franchise/apply'),
  supplierApply: post('partner/supplier/apply'),
  getDistributorInfo: get('partner/distributor/info'),
  distributorApply: post('partner/distributor/apply'),
}
