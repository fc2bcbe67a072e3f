import { toast } from '@/screen/feedback'
import type { PermissionAnswer, PermissionRequest } from './permissionKinds'

export * from './permissionKinds'

/** Browsers ask by themselves when something is used. */
export const requestAppPermission = async (_request: PermissionRequest): Promise<PermissionAnswer> => 1
/** No page can open a browser's settings. */
export const gotoAppPermissionSetting = () => toast('请在浏览器的设置中开启权限')
export const offerSettings = async () => gotoAppPermissionSetting()
