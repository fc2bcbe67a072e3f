import type { SettledStore } from '@/api/types/settling'
import { holdsBack, pages, systemBar } from '../navigation/routes'

const own = {
  'settle/settlelist/settlelist': {
    /** A whole invitation, scanned: it counts in place of the next three. */
    q: '',
    type: '',
    inviter_tel: '',
    sign_service_id: '',
    /** The kind of store that a code of the platform's web site is for. */
    pcType: 0,
  },
  'settle/companyts/companyts': { type: 0 },
  'settle/addSuccess/addSuccess': { type: 0, add_time: '' },
  'settle/addcompany/addcompany': {
    /** 1 a service centre, 2 a print shop. */
    sign_service_type: 1,
    /** The personal store that becomes a company's. */
    sign_service_id: 0,
    /** Begun on the platform's web site. */
    isPc: false,
    /** Leads back in place of on to the member's stores. */
    isBack: false,
    /** Opens the company's form. */
    isCom: false,
  },
  'settle/partner/partner': {
    /** 1 run by companies, 2 by people. */
    type: 2,
    sign_service_type: 1,
    isPc: false,
  },
  'settle/result/result': { type: '', id: '' },
  'settle/sign/sign': { id: '' },
  'settle/apply/apply': {},
}

pages(own, {
  'settle/settlelist/settlelist': holdsBack,
  'settle/addcompany/addcompany': holdsBack,
  'settle/companyts/companyts': holdsBack,
  'settle/partner/partner': holdsBack,
  'settle/sign/sign': { ...systemBar, navigationBarTitleText: '入驻签约' },
})

type Own = typeof own

declare module '../navigation/routes' {
  interface Routes extends Own {}

  interface PageData {
    'settle/addcompany/addcompany': { store: SettledStore }
  }
}
