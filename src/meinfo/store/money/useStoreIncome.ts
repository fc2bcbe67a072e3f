import { api } from '@/api'
import { readRecord } from '@/api/answers'
import { track } from '@/api/track'
import { storeLedgers, type LedgerAnswer } from '@/components/partners/ledgers'
import { useLedger } from '@/components/partners/useLedger'
import { useStoreChoice, type MyStore } from '@/composables/member/myStores'
import { useSideRecord } from '@/composables/records/useRecord'
import { useUserStore } from '@/store/user'

const kindNames = { 1: '服务中心', 2: '图文店' }
const AUTHORISATION_FEES = 0
const BY_PROJECT = 0

/** What the chosen store has earned: in all, and by month. */
export function useStoreIncome() {
  const user = useUserStore()
  let shown: MyStore | undefined
  let toldTab = 0

  const choice = useStoreChoice((store) => {
    const isSwitch = Boolean(shown)
    shown = store
    total.load(store.id)
    ledger.open()
    if (isSwitch)
      tell('switch_service_center', {
        settled_type: store.kind ? kindNames[store.kind] : '建企',
        ign_service_name: store.name,
        sign_service_id: store.id,
      })
  })

  const total = useSideRecord(
    async (service_id: number) => readRecord(await api.me.serviceTotal.get({ service_id }))?.total_fee ?? '0',
    (totalFee) => tell('cumulative_income', { totalFee }),
  )

  const ledger = useLedger(() => storeLedgers, { owner: () => shown?.id ?? 0, answered })

  const tell = (event_name: string, details: object) => track({ event_name, visit_time: Date.now(), ...details })

  function answered({ fee, rows: { rows } }: LedgerAnswer, { name, type }: { name: string; type: number }) {
    if (ledger.tab !== toldTab) {
      toldTab = ledger.tab
      const { is_legal_service, is_service_shopowner } = user.handler
      tell('switch_income_type', {
        earnings_type: ledger.ledger.name,
        earnings_fee: fee,
        sign_service_id: shown?.id,
        sign_service_name: shown?.name,
        position: is_legal_service === 1 ? '法人' : is_service_shopowner === 1 ? '店长' : '业务员',
      })
    }
    if (ledger.tab === AUTHORISATION_FEES) {
      const [year, month] = ledger.period.split('-')
      tell('view_authorization_fee', { license_fee: fee, year, month })
    }
    if (!name) return
    if (type === BY_PROJECT) tell('search_by_project', { search_input_text: name })
    else
      tell('search_submit', {
        no_data: !rows.length,
        employee_list: rows.map(({ partner }) => partner),
        clean_data: [{ type: '解包', fields: ['employee_list => employee_list'] }],
      })
  }

  return {
    choice,
    total,
    ledger,
  }
}
