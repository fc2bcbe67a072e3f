import { backTo, currentRoute, openPage } from '@/navigation/navigate'
import { confirm, decide } from '@/screen/feedback'
import { chatTime } from '@/utils/time'
import { ApiFailure, tellUnlessTaken } from '../failure'
import { strike, type Line } from './lines'

const HOUR_MS = 60 * 60 * 1000
const named = ({ words, since }: Line) => `${Date.now() - since < HOUR_MS ? '刚才' : chatTime(since)}的${words}`

/** Leads to where it shows. */
const wayTo = ({ at }: Line) => {
  if (!at || at[0] === currentRoute()) return
  const [route, query] = at
  return () => backTo(route, () => void openPage(route, query))
}

/** Asks the user, who ends the line by their word; gives nothing when they can't say. */
export async function askFor(line: Line) {
  const look = wayTo(line)
  const wasDone = await decide({
    content: `${named(line)}成功了吗？`,
    confirmText: '已成功',
    cancelText: '没有',
    link: look && { text: '去查看', open: look },
  })
  if (wasDone !== undefined) strike(line)
  return wasDone
}

/** Tells that nobody knows. */
export function tellLoss(line: Line) {
  const look = wayTo(line)
  const content = `没有收到回应，${line.words}可能已经成功。${look ? '请先查看' : '请留意结果'}，以免重复。`
  return tellUnlessTaken(new ApiFailure(0, content), async () => {
    const looks = await confirm({ content, ...(look ? { confirmText: '去查看' } : { notice: true }) })
    if (looks && look) look()
  })
}
