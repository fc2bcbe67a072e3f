/** The push service's plug-in, from where the framework compiles it into the app. */
declare module '@/uni_modules/TencentCloud-Push' {
  type Fail = (code: number, message: string) => void

  export const EVENT: { NOTIFICATION_CLICKED: string }
  /** Goes before `registerPush`. */
  export function setRegistrationID(id: string, then: () => void): void
  export function registerPush(appId: number, key: string, then: (token: string) => void, fail: Fail): void
  export function unRegisterPush(then: () => void, fail: Fail): void
  export function addPushListener(event: string, listener: (notice: { data: string }) => void): void
  /** What came with the notice that has started the app; an empty text for none. */
  export function getNotificationExtInfo(then: (data: string) => void): void
}
