import { trackOutward } from '@/api/track'
import { openSystemMap } from '@/platform/systemMap'
import { toast } from '@/screen/feedback'

/** Opens the system's map at a GCJ-02 point. */
export async function openmap(longitude: number | string, latitude: number | string, address: string, name: string) {
  trackOutward('打开地图', 'map=1')
  const opened = await openSystemMap({ longitude: Number(longitude), latitude: Number(latitude), address, name })
  if (opened.state === 'unavailable') toast('功能暂未开放，敬请期待')
  return opened
}
