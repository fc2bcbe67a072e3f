import type { PermissionAnswer, PermissionRequest } from './permissionKinds'

export * from './permissionKinds'

/** Browsers ask by themselves when something is used. */
export const requestAppPermission = async (_request: PermissionRequest): Promise<PermissionAnswer> => 1
export const gotoAppPermissionSetting = () => {}
