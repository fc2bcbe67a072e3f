import { computed } from 'vue'
import { api } from '@/api'
import { readPage, readRecord } from '@/api/answers'
import { quietly, takeFailure, together } from '@/api/failure'
import { track } from '@/api/track'
import type { CompanyCheckIn } from '@/api/types/companies'
import type { PositionType, PostForm } from '@/api/types/jobs'
import { APPROVED } from '@/app/checkInPages'
import { useSubmit } from '@/composables/forms/useSubmit'
import { usePageView } from '@/composables/page/usePageView'
import { useRecord } from '@/composables/records/useRecord'
import type { usePageQuery } from '@/navigation/navigate'
import { writeStored } from '@/storage/storage'
import { useStatusStore } from '@/store/status'
import { getTypeByValue } from '@/utils/recruitDict'
import { typeFields } from '../myResume/resumeEvents'
import { changesOf, draftOf, openType, postForm, switchKind, type PostType } from './postDraft'
import { usePostDraft } from './usePostDraft'

const pageNames = { 1: '发布职位', 2: '发布分包' }

/** Of companies that could not be asked for nothing is known. */
const fetchCompanies = () =>
  api.login.get_company_info().then(
    (answer) => readPage(answer as { result: CompanyCheckIn[] }).rows.filter(({ status }) => status === APPROVED),
    (error) => void takeFailure(error),
  )

async function fetchPost(pid: number) {
  const post = readRecord(await api.work.getJobInfo({ pid }))
  return post?.position && draftOf(post)
}

/** The editor's state: a new post, or one of the member's own. */
export function usePostEditor(query: ReturnType<typeof usePageQuery<'recruit/hireEmployees/index'>>) {
  const post = usePostDraft({
    page: () => `post ${query.id}`,
    onTypes: (types) => types.length && tell('job_select', typeFields(types)),
  })
  const { draft } = post
  const pageId = () => `recruit/hireEmployees/index?position_type=${draft.position_type}`
  const tell = (event_name: string, fields: object) => track({ event_name, page_id: pageId(), ...fields })
  const visit = usePageView(() => pageNames[draft.position_type], { id: pageId, late: true })

  const record = useRecord(
    async () => {
      const [options, companies, stored] = await together([
        api.work.getFailure(),
        fetchCompanies(),
        query.id ? fetchPost(query.id) : undefined,
        query.id || quietly(post.fillIn()),
      ])
      return query.id && !stored ? undefined : { days: readPage(options).rows, companies, stored }
    },
    ({ days, companies, stored }) => {
      // The longest but one suits most.
      const begun = stored ?? { failure_name: days.at(-2)?.name ?? '' }
      const isApproved = !companies || companies.some(({ id }) => id === Number(stored?.company_id))
      post.begin({ ...begun, company_id: (isApproved && stored?.company_id) || '' })
      visit.entered()
    },
  )
  const day = computed(() => record.data?.days.find(({ name }) => name === draft.failure_name))

  function showKind(kind: PositionType) {
    if (kind !== draft.position_type) visit.restart(() => switchKind(draft))
  }

  async function choosePlace() {
    const place = await post.pickPlace()
    if (place) tell('work_address', { work_city_name: place.name })
  }

  function setTerms(changed: PostType) {
    draft.types = draft.types.map((type) => (type.id === changed.id ? changed : type))
  }

  const tellPay = ({ method, unit, id, job_name, start_salary, end_salary }: PostType) =>
    tell('salary_range', {
      method: getTypeByValue('method', method),
      unit: getTypeByValue('unit', unit),
      job_position_type_id: id,
      job_type_name: job_name,
      start_salary,
      end_salary,
    })

  function tellChanges(form: PostForm) {
    const { keys, before, after } = changesOf(postForm(record.data!.stored!), form)
    if (!keys.length) return
    tell('click_job_edit', {
      job_position_id: query.id,
      employer_new_form: JSON.stringify(after),
      employer_old_form: JSON.stringify(before),
      diffKeys: JSON.stringify(keys),
    })
  }

  let published = 0
  async function send() {
    const { company_id, failure_name } = draft
    const form = { ...post.form(), company_id, failure_time: day.value!.time, failure_name }
    if (query.id) {
      tellChanges(form)
      await api.work.job_update({ ...form, id: query.id })
    }
    published = query.id || ((await api.work.job_add.post({ ...form, is_self: 4 })).result ?? 0)
  }

  const { submit, busy, leadOn } = useSubmit(send, {
    checks: () => [
      [!day.value, '请选择有效天数'],
      [record.data?.companies?.length && !draft.company_id, '请选择企业'],
      [draft.position_type === 2 && !draft.position_name.trim(), '请输入项目名称'],
      [!draft.address, '请选择工作地址'],
      [!draft.types.length, '请添加职位名称'],
      [openType(draft.types), `请完善职位：${openType(draft.types)?.job_name}`],
      [!draft.mobile.trim(), '请输入您的联系方式'],
    ],
    unsaved: post.unsaved,
  })

  async function publish() {
    if (!(await submit())) return
    tell('click_publish', { submission_time: Date.now(), job_position_id: published })
    if (query.id) post.showAround()
    else useStatusStore().openPushRoot(true)
    post.finish(leadOn, query.id ? 2 : undefined)
  }

  return {
    ...post,
    record,
    day,
    busy,
    publish,
    showKind,
    choosePlace,
    setTerms,
    tellPay,
    start() {
      draft.position_type = query.position_type === 2 ? 2 : 1
      if (query.inviter_id) writeStored('inviter_id', query.inviter_id)
      post.noteProvince()
      record.load()
    },
  }
}
