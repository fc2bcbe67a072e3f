import gcoord from 'gcoord'
import type { Point } from './position'

/** Satellites tell WGS-84, Chinese maps are drawn in GCJ-02. */
export function chinesePoint({ longitude, latitude }: Point): Point {
  const [lng, lat] = gcoord.transform([longitude, latitude], gcoord.WGS84, gcoord.GCJ02)
  return { longitude: lng, latitude: lat }
}
