import { readRecord } from '@/api/answers'
import { mall } from '@/mall/api'
import { useMallLoginStore } from '@/store/mallLogin'

/** Who the member is in the store that they work in; which one that is, pages find in `storeStaffInfo`. */
export async function readStaff() {
  const staff = readRecord(await mall.storeWork.userInfo())
  useMallLoginStore().storeStaffInfo = staff ?? {}
  return staff
}
