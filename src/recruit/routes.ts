import type { JobListQuery, RecruitingCompany } from '@/api/types/jobs'
import type { ResumeProject } from '@/api/types/resume'
import type { WorkerListQuery } from '@/api/types/workers'
import { holdsBack, pages } from '../navigation/routes'
import type { ChosenArea } from '@/utils/areas'
import type { WorkType } from '@/utils/workTypes'

const own = {
  'recruit/init/index': { back: false },
  'recruit/index': {},
  'recruit/tip/index': {
    /** 1: the company has been taken down. */
    pageType: 0,
    companyId: '',
    failureTxt: '',
    positionId: '',
    name: '',
    from: '',
  },
  'recruit/compDetail/index': { occupationType: '' },
  'recruit/authorize/index': { positionId: '' },
  'recruit/expectation/index': { activeList: [] as WorkType[] },
  'recruit/personalDetails/index': {
    id: 0,
    /** Place in the list that the page was opened from, and that list's query. */
    index: 0,
    filterParams: {} as WorkerListQuery,
    isIm: '',
    area_ids: '',
  },
  'recruit/workType/workType': {
    /** What follows the choice: "back", "index" or "jump". */
    pageType: '',
    activeList: [] as WorkType[],
    indexFil: '',
    hope: false,
  },
  'recruit/order/order': {},
  'recruit/publishResume/index': {},
  'recruit/cityList/cityList': {
    pageType: 1,
    activeList: [] as ChosenArea[],
    isFirst: false,
    onlySelectCity: false,
  },
  'recruit/positionManagement/dialRecord': {},
  'recruit/positionManagement/index': {},
  'recruit/positionManagement/details': {
    id: 0,
    type_id: 0,
    occupationType: '',
    /** As on the worker's page. */
    index: 0,
    filterParams: {} as JobListQuery,
  },
  'recruit/positionManagement/viewList': {
    /** 0 who has looked at the post, 1 who has called about it. */
    type: 0,
    id: 0,
  },
  'recruit/hireEmployees/index': {
    /** The post to edit; 0 for a new one. */
    id: 0,
    /** Of a new post: 1 a job, 2 a subcontract. */
    position_type: 1,
    inviter_id: '',
    /** Told by some callers, and not needed. */
    occupationType: 0,
  },
  'recruit/publishPay/index': {
    /** What is promoted: 1 a resume, 2 a job post, 3 a subcontract post. */
    occupationType: 1,
    id: 0,
    /** 1 welcomes who has just published for the first time. */
    firstResume: 2,
    /** The tab that a post opens with: 1 pin to the top, 2 mass message. */
    bombType: 1,
  },
  'recruit/paymentSuccessful/index': {
    /** What was promoted: 1 a resume, 2 a job post, 3 a subcontract post. */
    occupationType: 1,
    top_price: '',
    top_underline_price: '',
    /** 1 a pin to the top, 2 a mass message. */
    bombType: 1,
  },
  'recruit/hireEmployees/hireSelectmap/selectmap': {
    title: '选择地址',
    /** Why the phone is asked where it is; the usual reason by itself. */
    content: '',
    /** The place that the caller has, if any. */
    longitude: '',
    latitude: '',
    city: '',
    /** Its district. */
    cityText: '',
    address_name: '',
  },
  'recruit/myResume/index': {
    /** Opens the sale of a place at the top. */
    keepTop: false,
  },
  'recruit/hireEmployees/positionPerfection/index': {},
  'recruit/introduction/index': {},
  'recruit/projectList/index': { id: '' },
  'recruit/projectIntroduction/index': { id: '' },
  'recruit/markList/index': { type: '1' },
  'recruit/initHireEmployees/index': {
    /** 1 publishes a job, 2 a subcontract, 3 a resume. */
    position_type: 1,
  },
  'recruit/initHireEmployees/company': {
    /** Who hires: 1 a person, 2 a company. */
    company_type: 1,
    /** "1" a job, "2" a subcontract, if the caller knows. */
    position_type: '',
    /** Phone of the member who has shared the page. */
    sharePhone: '',
    back: false,
  },
  'recruit/initHireEmployees/industry': {
    id: '0',
    position_type: '',
    name: '',
    login: false,
    /** The company's profile asks for another trade than this one; no step is taken. */
    isEdit: false,
    job_name: '',
  },
  'recruit/initHireEmployees/scale': { id: '', position_type: '', name: '', login: false, jobName: '' },
  'recruit/initHireEmployees/bindbankcard': { id: '', position_type: '', name: '', login: false },
}

pages(own, {
  'recruit/expectation/index': holdsBack,
  'recruit/hireEmployees/index': holdsBack,
  'recruit/myResume/index': holdsBack,
  'recruit/introduction/index': holdsBack,
  'recruit/projectIntroduction/index': holdsBack,
  'recruit/initHireEmployees/index': holdsBack,
  'recruit/initHireEmployees/company': holdsBack,
  'recruit/initHireEmployees/bindbankcard': holdsBack,
  'recruit/authorize/index': holdsBack,
})

type Own = typeof own

declare module '@/storage/storedKeys' {
  interface StoredKeys {
    companyShowMes: RecruitingCompany
  }
}

declare module '../navigation/routes' {
  interface Routes extends Own {}

  interface PageData {
    'recruit/workType/workType': { workType: WorkType[] }
    'recruit/cityList/cityList': { workCity: ChosenArea[] }
    'recruit/introduction/index': { memberIntroduce: { member_introduce: string; member_certificate: string[] } }
    'recruit/projectIntroduction/index': { someItem: ResumeProject }
  }
}
