export const LOCATION = 'ACCESS_FINE_LOCATION'
export const CAMERA = 'CAMERA'
export const READ_STORAGE = 'READ_EXTERNAL_STORAGE'
export const WRITE_STORAGE = 'WRITE_EXTERNAL_STORAGE'
export const READ_PHONE_STATE = 'READ_PHONE_STATE'
export const PUSH = 'push'
export const RECORD_AUDIO = 'RECORD_AUDIO'

interface Kind {
  /** Its entry in the app's authorisation settings. */
  setting?: `${'location' | 'camera' | 'microphone' | 'album' | 'notification'}Authorized`
  /** Android's lesser permission: asked for together with this one, and enough where the user allows no more. */
  lesser?: string
  title: string
  content: string
}

export const forPhotos = (use: string) =>
  `便于您使用该功能${use}您的照片/图片/视频及用户实名认证信息、上传经理人资料时上传图片，请您确认授权，否则无法使用该功能`

export const permissionKinds = {
  [LOCATION]: {
    setting: 'locationAuthorized',
    // Since Android 12 the system ignores a question for the exact position alone.
    lesser: 'ACCESS_COARSE_LOCATION',
    title: '地理位置权限申请说明',
    content: '便于为您推荐附近的门店请您确认授权，否则无法使用该功能',
  },
  [CAMERA]: { setting: 'cameraAuthorized', title: '相机权限使用说明', content: forPhotos('拍摄') },
  [READ_STORAGE]: {
    setting: 'albumAuthorized',
    title: '存储空间/照片权限申请说明',
    content: forPhotos('从相册上传'),
  },
  [WRITE_STORAGE]: {
    title: '存储文件权限说明',
    content: '便于您使用该功能存储照片、邀请码等，请您确认授权，否则无法使用该功能',
  },
  [READ_PHONE_STATE]: {
    title: '获取设备识别码',
    content: '为保证您正常、安全地使用，需要获取设备识别码（部分手机提示为获取手机号码/拨打电话）使用权限，请允许',
  },
  [PUSH]: {
    setting: 'notificationAuthorized',
    title: '消息通知权限说明',
    content: '便于您即使收到订单、收益等消息通知',
  },
  [RECORD_AUDIO]: {
    setting: 'microphoneAuthorized',
    title: '麦克风权限说明',
    content: '便于您使用该功能发送语音消息，请您确认授权，否则无法使用该功能',
  },
} satisfies Record<string, Kind> as Record<PermissionID, Kind>

export type PermissionID =
  typeof LOCATION | typeof CAMERA | typeof READ_STORAGE | typeof WRITE_STORAGE | typeof READ_PHONE_STATE | typeof PUSH | typeof RECORD_AUDIO

export interface PermissionRequest {
  permissionID: PermissionID
  /** Why the app needs it, shown while Android asks; each permission has a standard wording. */
  title?: string
  content?: string
  /** Only looks; never asks. */
  checkOnly?: boolean
}

/** 1: the app may use it; -1: it may not; 0: the same for a `checkOnly` request. */
export type PermissionAnswer = 1 | 0 | -1
