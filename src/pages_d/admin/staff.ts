import { readRecord } from '@/api/answers'
import { mall } from '@/mall/api'
import { useAppStore } from '@/store/app'

/** Who the member is in the store that they work in; which one that is, pages find in `storeStaffInfo`. */
export async function readStaff() {
  const staff = readRecord(await mall.storeWork.userInfo())
  useAppStore().storeStaffInfo = staff ?? {}
  return staff
}
