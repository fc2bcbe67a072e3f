import { api } from '@/api'

export interface Update {
  version: number
  /** Where the package for Android lies. */
  url: string
  /** HTML. */
  notes: string
  /** The app can't be used without it. */
  forced: boolean
}

/** The newer version of the app, when there is one. */
export async function findUpdate(): Promise<Update | undefined> {
  const { osName, appVersionCode } = uni.getSystemInfoSync()
  const installed = Number(appVersionCode)
  const { result } = await api.common.get_version.post({
    app_version: installed,
    app_type: osName === 'android' ? 1 : 2,
  })
  const version = result?.app_version ?? 0
  if (!result || version <= installed) return
  return { version, url: result.app_url, notes: result.update_log, forced: result.must === 1 }
}
