import type { PageData, Route } from '@/navigation/routes'

interface Target {
  route: Route
  query?: Record<string, string | number>
  data?: PageData['pages/pcLogin/pcLogin']
}

/** What follows a marker, up to its next occurrence; undefined when the text lacks it. */
const after = (text: string, marker: string) => text.split(`${marker}=`)[1]?.split(marker)[0]?.trim() || undefined

const settleIn = { isCom: 1, isPc: 1 }

/** Codes that the web version and other members show, in the order in which they are tried. */
const codes: [marker: string, target: (text: string) => Target | undefined][] = [
  ['settle/settlelist/settlelist', (q) => ({ route: 'settle/settlelist/settlelist', query: { q } })],
  ['cooperate/index/index', (q) => ({ route: 'cooperate/index/index', query: { q } })],
  [
    'pc_login_code=',
    (text) => {
      const code = after(text, 'pc_login_code')
      return code ? { route: 'pages/pcLogin/pcLogin', data: { code } } : undefined
    },
  ],
  ['pc_join_type=2', () => ({ route: 'settle/settlelist/settlelist', query: { pcType: 1 } })],
  ['pc_join_type=4', () => ({ route: 'settle/settlelist/settlelist', query: { pcType: 2 } })],
  ['pc_join_type=5', () => ({ route: 'settle/addcompany/addcompany', query: { ...settleIn, isBack: 1, sign_service_type: 1 } })],
  ['pc_join_type=6', () => ({ route: 'settle/addcompany/addcompany', query: { ...settleIn, sign_service_type: 2 } })],
  ['pc_join_type=7', () => ({ route: 'settle/addcompany/addcompany', query: { isPc: 1, sign_service_type: 2 } })],
  ['pc_company_details', (text) => withId('company/info/info', after(text, 'pc_company_details'))],
  ['pc_myResume', () => ({ route: 'recruit/myResume/index', query: {} })],
  ['pc_personalDetails', (text) => withId('recruit/personalDetails/index', after(text, 'pc_personalDetails'))],
  [
    'pc_positionManagement',
    (text) => {
      const [id, occupationType, type_id] = after(text, 'pc_positionManagement')?.split('=') ?? []
      return id && occupationType && type_id
        ? { route: 'recruit/positionManagement/details', query: { id, occupationType, type_id } }
        : undefined
    },
  ],
  [
    'pc_joinList',
    (text) => {
      const occupationType = after(text, 'pc_joinList')
      return occupationType ? { route: 'pages/workList/index', query: { occupationType } } : undefined
    },
  ],
]

const withId = (route: Route, id: string | undefined) => (id ? { route, query: { id } } : undefined)

/** The page that a scanned code leads to, if it is one of the platform's. */
export const scannedPage = (text: string) => codes.find(([marker]) => text.includes(marker))?.[1](text)
