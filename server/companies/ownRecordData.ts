import { type Db, seed } from '../core/db'
import type { Random } from '../core/random'
import { inventCreditCode } from '../invent/creditCodes'
import { inventDate } from '../invent/dates'
import { inventPerson } from '../invent/people'
import { inventBudget } from '../invent/projects'
import { pickCity } from '../invent/spots'

/** A record as a company keeps it of itself. */
export type OwnRow = Record<string, unknown> & { id: number; eid: number }

declare module '../core/db' {
  interface Db {
    /** What courts have to do with companies; nobody else sees it. */
    executionCases: OwnRow[]
    hearings: OwnRow[]
  }
}

const settled = (db: Db) => db.companies.filter(({ member_id }) => member_id)
const inventCourt = (random: Random) => pickCity(random) + random.pick(['历下区人民法院', '中级人民法院', '高新区人民法院'])

seed('executionCases', [], (db, random) => {
  for (const { id: eid, company_name, business_licence_number } of settled(db)) {
    for (let left = 2; left > 0; left--) {
      db.executionCases.push({
        id: db.executionCases.length + 1,
        eid,
        caseCode: `（${random.int(2019, 2025)}）01执${random.int(100, 9999)}号`,
        execCourtName: inventCourt(random),
        pname: company_name,
        partyCardNum: business_licence_number,
        caseCreateTime: inventDate(random, 2019, 2025),
        execMoney: String(inventBudget(random)),
      })
    }
  }
})

seed('hearings', [], (db, random) => {
  for (const { id: eid, company_name } of settled(db)) {
    for (let left = 2; left > 0; left--) {
      const city = pickCity(random)
      const { name, idNumber } = inventPerson(random, city)
      db.hearings.push({
        id: db.hearings.length + 1,
        eid,
        caseNo: `（2026）01民初${random.int(100, 9999)}号`,
        court: inventCourt(random),
        courtroom: `第${random.pick(['三', '五', '八'])}法庭`,
        litigant: name,
        litigant_id_card_num: idNumber,
        caseReason: random.pick(['建设工程施工合同纠纷', '买卖合同纠纷', '劳务合同纠纷']),
        judge: inventPerson(random).name,
        startDate: inventDate(random, 2027, 2027),
        contractors: '民事审判第二庭',
        plaintiff: [{ type: 2, id: idNumber, name }],
        defendant: [{ type: 1, id: inventCreditCode(random, city), name: company_name }],
      })
    }
  }
})
