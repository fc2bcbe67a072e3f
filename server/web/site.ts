import { endpoints } from '../../src/api/endpoints/all'
import { handle } from '../core/handle'
import { memberByPart } from '../members/memberData'
import { filedAreas } from '../cooperation/companyData'
import { areas } from '../places/areas'
import { documentHtml } from './documents'

const { common, index, login } = endpoints

const open = { guest: true } as const

/** All of them, or those where a company may work. */
handle(common.areaList, ({ query, db }) => (query.eid ? filedAreas(db, Number(query.eid)) : areas), open)

handle(common.get_version, () => ({ app_version: 1335, app_url: '', update_log: '', must: 0 }), open)

handle(common.site_name, () => ({ site_name: 'Velmora网' }), open)

handle(common.site_ewm, () => ({ gzhewm: '/images/wechat/images/official-qr.png' }), open)

handle(
  common.get_dict_by_key,
  ({ query, db }) => ({
    config_value:
      {
        job_msg_content: '您好，{area}的工地正在招{job_position_type}，待遇优厚，您最近有时间吗？',
        create_group_member_id: String(memberByPart(db, 'employer').member_id),
        job_daren: '1',
      }[query.key] ?? '',
  }),
  open,
)

handle(index.hotline, () => ({ hotline: '4000000000' }), open)

handle(index.getconcat, () => ({ accessId: 'local-access', partment: '8001', num: '10088' }), open)

handle(login.documentInfo, ({ query }) => ({ document_content: documentHtml(Number(query.document_id)) }), open)

handle(index.agreementSettle, () => ({ content: documentHtml(16) }), open)
