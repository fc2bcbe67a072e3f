import { api } from '@/api'
import { readPage } from '@/api/answers'
import { sendOrFind } from '@/api/renewals'
import { useTask } from '@/composables/actions/useTask'
import { confirm } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'

const WAITING_FOR_LEGAL_PERSON = 40

/** Nothing has only begun. */
async function isCleared() {
  const { rows } = readPage({ result: (await api.login.get_company_info()).result })
  return rows.every(({ status }) => status >= WAITING_FOR_LEGAL_PERSON)
}

/** Drops a company's check-in once the member has agreed to it, and leads away from its step. */
export function useRestart(leave: () => unknown, onRestart = () => {}) {
  const { run } = useTask(async () => {
    if (!(await confirm({ content: '确定要重新开始吗?', confirmText: '重新开始' }))) return
    onRestart()
    await withLoading('加载中', async () => {
      await api.login.help_completed({ status: 0 })
      await sendOrFind(() => api.login.clear_check_in(), isCleared)
    })
    return leave
  })
  return run
}
