import { saveToAlbum } from '@/platform/files'
import { requestAppPermission, WRITE_STORAGE } from '@/platform/permission'

/** Saves a picture that the app has made to the album; false when it may not, or can't. */
export async function keepPicture(file: string, name: string) {
  if (!file || (await requestAppPermission({ permissionID: WRITE_STORAGE })) !== 1) return false
  return (await saveToAlbum(file, `${name}.jpg`)).state === 'done'
}
