import type { Honour, HonourRow, IntegrityRecord, IntegrityRow, Registration, TaxRating } from '../../src/api/types/enterprises'
import { ofCompany } from '../cooperation/companyData'
import { seed } from '../core/db'
import type { Random } from '../core/random'
import { inventCompany } from '../invent/companies'
import { inventDate } from '../invent/dates'
import { inventPerson } from '../invent/people'
import { pickCity } from '../invent/spots'
import { bigCities } from '../places/areas'

interface Owned {
  id: number
  /** Of the company. */
  eid: number
}

type RegistrationRow<Kind extends keyof Registration> = Registration[Kind][number] & Owned

declare module '../core/db' {
  interface Db {
    honours: (Honour & HonourRow & Owned)[]
    integrityRecords: (IntegrityRecord & IntegrityRow & Owned)[]
    taxRatings: (TaxRating & Owned)[]
    shareholders: RegistrationRow<'gudong'>[]
    branches: RegistrationRow<'fenzhi'>[]
    investments: RegistrationRow<'duiwai'>[]
    registrationChanges: RegistrationRow<'biangeng'>[]
  }
}

const prizes: [name: string, what: string, from: string][] = [
  ['优质结构工程奖', '主体结构质量优良', '市建筑业协会'],
  ['安全文明标准化工地', '施工现场安全文明达标', '市住房和城乡建设局'],
  ['建筑工程质量金奖', '工程质量在全省同类项目中领先', '省建筑业协会'],
  ['绿色施工示范工程', '节能、节水、扬尘治理成效突出', '省住房和城乡建设厅'],
  ['守合同重信用企业', '连续三年履约无违约记录', '市市场监督管理局'],
  ['优秀施工企业', '年度综合考评优秀', '市建筑业协会'],
]

seed('honours', [], (db, random) => {
  for (const { id: eid } of db.companies) {
    const bids = ofCompany(db.wonBids, eid)
    for (const [ryname, rycontent, ffjg] of random.some(prizes, random.int(1, prizes.length))) {
      const bid = random.pick(bids)
      const id = 50_001 + db.honours.length
      db.honours.push({
        id,
        eid,
        ryname,
        rycontent,
        ffjg,
        rydate: inventDate(random, 2018, 2025),
        gongcheng: bid.proName,
        jingli: bid.project_manager,
        laiyuan: '建筑市场监管公共服务平台',
        kuaizhao: random.chance(0.7) ? `/images/page/1.svg?name=${encodeURIComponent(ryname)}` : '',
        otherfile: '',
      })
    }
  }
})

const decisions = [
  { reasons: '项目提前竣工并一次验收合格', decisionContent: '信用加 2 分，计入当年信用评价。', creditIcon: '良好' },
  { reasons: '参加抢险救灾表现突出', decisionContent: '通报表扬，信用加 3 分。', creditIcon: '良好' },
  { reasons: '按时足额支付农民工工资', decisionContent: '列入保障农民工工资支付诚信企业名单。', creditIcon: '良好' },
  { reasons: '施工现场扬尘治理不到位', decisionContent: '责令限期整改，信用扣 1 分；整改后已复查合格。', creditIcon: '一般' },
  { reasons: '安全员未按规定到岗', decisionContent: '', creditIcon: '' },
]

seed('integrityRecords', [], (db, random) => {
  for (const { id: eid } of db.companies) {
    for (const decision of random.some(decisions, random.int(0, decisions.length))) {
      const id = 60_001 + db.integrityRecords.length
      const decisionDate = inventDate(random, 2021, 2025)
      const year = decisionDate.slice(0, 4)
      db.integrityRecords.push({
        id,
        eid,
        ...decision,
        decisionDate,
        documentDumber: `建信字〔${year}〕${id % 1000}号`,
        implementationDepartment: '市住房和城乡建设局',
        integrityRecordNo: `CX${year}${id}`,
        publishValidityPeriod: decision.creditIcon ? `${Number(year) + 3}${decisionDate.slice(4)}` : '0000-00-00',
      })
    }
  }
})

seed('taxRatings', [], (db, random) => {
  for (const { id: eid } of db.companies) {
    for (let year = 2025, first = random.int(2016, 2022); year >= first; year--) {
      const grade = random.pick(['A', 'A', 'A', 'B', 'B', 'C', 'M'])
      db.taxRatings.push({ id: 70_001 + db.taxRatings.length, eid, year: String(year), grade, evalDepartment: '国家税务总局' })
    }
  }
})

const percentages = [[100], [60, 40], [51, 49], [70, 20, 10], [40, 30, 20, 10]]

seed('shareholders', [], (db, random) => {
  for (const { id: eid, legalPersonName, company_registered_capital } of db.companies) {
    random.pick(percentages).forEach((percent, index) =>
      db.shareholders.push({
        id: db.shareholders.length + 1,
        eid,
        name: index ? inventPerson(random).name : legalPersonName,
        percent: `${percent}%`,
        amomon: `${(Number(company_registered_capital) / 10_000) * (percent / 100)}万元人民币`,
      }),
    )
  }
})

const inventStatus = (random: Random) => (random.chance(0.8) ? '存续' : '注销')

seed('branches', [], (db, random) => {
  for (const { id: eid, company_name } of db.companies) {
    for (const { area_name } of random.some(bigCities, random.int(0, 6))) {
      db.branches.push({
        id: db.branches.length + 1,
        eid,
        name: `${company_name}${area_name.replace(/市$/, '')}分公司`,
        estiblishTime: inventDate(random, 2012, 2024),
        regStatus: inventStatus(random),
      })
    }
  }
})

seed('investments', [], (db, random) => {
  for (const { id: eid } of db.companies) {
    for (let left = random.int(0, 4); left > 0; left--) {
      const { company_name: name, legalPersonName, company_registered_capital, estiblishTime } = inventCompany(random, pickCity(random))
      db.investments.push({
        id: db.investments.length + 1,
        eid,
        name,
        legalPersonName,
        regCapital: `${Number(company_registered_capital) / 10_000}万元`,
        percent: `${random.pick([10, 20, 35, 51, 100])}%`,
        estiblishTime,
        regStatus: inventStatus(random),
      })
    }
  }
})

seed('registrationChanges', [], (db, random) => {
  for (const { id: eid, legalPersonName, company_registered_capital: capital, company_address } of db.companies) {
    const changes: [item: string, before: string, after: string][] = [
      ['法定代表人变更', inventPerson(random).name, legalPersonName],
      ['注册资本变更', `${Number(capital) / 20_000}万元`, `${Number(capital) / 10_000}万元`],
      ['住所变更', '', company_address],
      ['经营范围变更', '房屋建筑工程施工。', '房屋建筑工程、市政公用工程、机电安装工程施工；建筑材料销售；建筑劳务分包。'],
    ]
    for (const [changeItem, contentBefore, contentAfter] of random.some(changes, random.int(0, 4))) {
      const id = db.registrationChanges.length + 1
      db.registrationChanges.push({ id, eid, changeItem, contentBefore, contentAfter, changeTime: inventDate(random, 2012, 2025) })
    }
  }
})
