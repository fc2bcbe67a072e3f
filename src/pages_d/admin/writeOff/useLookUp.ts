import { takeFailure } from '@/api/failure'
import { askCode } from '@/components/form/askCode'
import { useTask } from '@/composables/actions/useTask'
import { mall } from '@/mall/api'
import { openPage } from '@/navigation/navigate'
import { toast } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import { codeIn, faultOf, wayOn } from './wayOn'

/** Looks up what a buyer shows at the counter, and leads on to where it is written off; `tell` hears why not. */
export function useLookUp(auth: () => number, tell: (notice: string) => void = toast) {
  const { run: lookUp, busy } = useTask(async (code: string) => {
    const fault = faultOf(code)
    if (fault) return void tell(fault)
    const way = await withLoading('查询中', () => mall.writeOff.orderVerific({ code, auth: auth() })).then(
      ({ result }) => wayOn(result, code),
      (error) => takeFailure(error).message,
    )
    return () => (typeof way === 'string' ? tell(way) : openPage(...way))
  })

  /** Gives the code, once it has been scanned or typed. */
  async function scan() {
    const text = await askCode('输入核销码')
    if (text === undefined) return
    const code = codeIn(text)
    lookUp(code)
    return code
  }

  return { lookUp, scan, busy }
}
