import { api } from '@/api'
import { quietly } from '@/api/failure'
import { track } from '@/api/track'
import { useSubmit } from '@/composables/forms/useSubmit'
import { openPage } from '@/navigation/navigate'
import { HOME } from '@/navigation/pages'
import { useStatusStore } from '@/store/status'
import { usePostDraft } from '../hireEmployees/usePostDraft'
import { endGuide, quickChecks } from './quickPost'

const FORM_NAMES = ['免费发布职位', '个人招聘职位', '个人招聘分包']

/** A first post without its terms, written in the hiring set-up. `kind` is the page's `position_type`. */
export function usePersonalHiring(kind: () => string, tell: (event_name: string, fields: object) => void) {
  const isSubcontract = () => kind() === '2'
  const role = () => (isSubcontract() ? 3 : 2)

  /** The collector knows the form under an address of its own. */
  const tellOfForm = (event_name: string, fields: object) =>
    track({
      event_name,
      page_name: FORM_NAMES[Number(kind())] ?? FORM_NAMES[0],
      page_id: `recruit/initHireEmployees/company?position_type=${kind()}&company_type=2`,
      ...fields,
    })

  const post = usePostDraft({
    page: () => 'first post',
    onTypes: (types, how) => {
      const isSuggested = how === 'suggested'
      tellOfForm('recommendedJob_select', {
        select_type: isSuggested ? '推荐职位' : '非推荐职位',
        position_name: types.map(({ job_name }) => job_name).join('、'),
      })
    },
  })
  const { draft } = post

  const { submit, busy, leadOn } = useSubmit(() => api.work.job_add.post({ ...post.form(), is_self: 4 }), {
    checks: () => quickChecks(draft),
    unsaved: post.unsaved,
  })

  const leaveGuide = (has_content: boolean, quit_type: string) =>
    track({ event_name: 'release_quick_boss', submit_type: isSubcontract() ? '招分包' : '招工人', has_content, quit_type })

  return {
    ...post,
    busy,
    start() {
      post.begin({ position_type: isSubcontract() ? 2 : 1 })
      quietly(post.fillIn())
      post.noteProvince()
    },
    tellOfText() {
      if (draft.text === draft.hidden_title) return
      tellOfForm('job_description', { value_is_edit: true, search_input_text: draft.text })
    },
    async publish() {
      endGuide()
      if (!(await submit())) return
      tell(isSubcontract() ? 'subcontract_publish' : 'job_publish', { form_progress: '4/4', published_status: '成功' })
      leaveGuide(true, '免费发布')
      post.showAround()
      post.finish(leadOn, role())
    },
    exit() {
      leaveGuide(false, '退出引导')
      endGuide()
      useStatusStore().setRecruitId(role())
      openPage(HOME)
    },
  }
}
