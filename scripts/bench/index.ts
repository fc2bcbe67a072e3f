import { reportMemory } from './memory'
import { chosen } from './options'
import { closeAll } from './phones'
import { reportPicker } from './picker'
import { reportScrolling } from './scrolling'
import { reportStart } from './start'
import { reportTaps } from './taps'
import { reportVideos } from './videos'

const reports = {
  start: reportStart,
  taps: reportTaps,
  picker: reportPicker,
  scrolling: reportScrolling,
  memory: reportMemory,
  videos: reportVideos,
}

for (const [name, report] of Object.entries(reports)) {
  if (!chosen.length || chosen.includes(name)) console.info(await report())
}
await closeAll()
