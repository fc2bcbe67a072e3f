import dayjs from 'dayjs'
import { api } from '@/api'
import type { ApiResponse, Paged } from '@/api/endpoint'
import type { OwnRecord, OwnRecordFields, OwnRecordKey, OwnRecordsQuery } from '@/api/types/ownRecords'
import type { Routes } from '@/navigation/routes'
import type { OwnRecordForm } from '@/office/routes'
import { yuan } from '@/utils/money'
import { fieldKind, measureIn } from './fieldKinds'
import { businessAddress, companyQualification, oneOf, region, staffQualification } from './picks'
import type { Field, FormShape } from './recordForm'
import { companyStatuses, companyTypes } from './registers'

type ListRoute = Exclude<Extract<keyof Routes, `office/membermenu/${string}`>, OwnRecordForm>

type Call<Query, Result = unknown> = (query: Query) => Promise<ApiResponse<Result>>

/** A record that a company has once: a form alone. */
export interface SingleRecord extends FormShape {
  title: string
  form: OwnRecordForm
  /** Stays open while the app is under review. */
  open?: boolean
  /** How the analytics know its save button; the title by itself. */
  controls?: string
  /** Without it the list hands the whole record over. */
  info?: Call<OwnRecordKey, OwnRecord | null>
  add?: Call<OwnRecordFields>
  edit: Call<OwnRecordFields>
}

interface Search {
  hint: string
  /** The field that carries what is typed. */
  field: string
  /** Its name among several searches. */
  name?: string
  /** Goes with it. */
  with?: OwnRecordFields
}

type Shown = (value: unknown) => string

/** A kind of record that a company keeps of itself: its list and its form. */
export interface RecordKind extends SingleRecord {
  listTitle?: string
  page: ListRoute
  list: Call<OwnRecordsQuery, Paged<OwnRecord>>
  remove: Call<OwnRecordKey>
  add: Call<OwnRecordFields>
  searches: readonly [Search, ...Search[]]
  /** The record as its delete question names it, and the button that adds one. */
  noun: string
  addition: string
  heading: string | ((row: OwnRecord) => string)
  lines: readonly (readonly [label: string, field: string, shown?: Shown])[]
  /** The line that stands out. */
  accent?: string
  /** Drawn large behind the card. */
  mark?: string
  /** The office hands over whose records they are. */
  showsCompany?: boolean
}

const optional = (fields: Field[]): Field[] => fields.map((field) => ({ ...field, optional: true }))
const groups = (required: Field[], others: Field[]) => [
  { title: '必填项', fields: required },
  { title: '非必填项', fields: optional(others) },
]

const sumOf: Shown = (sum) => yuan(sum as string)
const dayOf: Shown = (seconds) => String(fieldKind('day').read!(seconds))

const PERCENT = { kind: 'percent', label: '出资占比', name: 'percent', unit: '%', suffix: '%' } as const
const STATUS = oneOf(companyStatuses, { name: 'regStatus', label: '公司状态', placeholder: '请选择公司状态' })
const CAPITAL = { name: 'regCapital', label: '注册资金', kind: 'measure', unit: '万元', suffix: '万人民币' } as const
const OPENED = { name: 'estiblishTime', label: '开业时间', kind: 'date' } as const
const PROVINCE = { name: 'base', label: '所属省份' } as const
const LEGAL_PERSON = { name: 'legalPersonName', label: '法人', placeholder: '请输入法人姓名' } as const
const BAN: Field[] = [
  { name: 'ban_s_time', label: '开始日期', kind: 'day', missing: '开始时间不能为空' },
  { name: 'ban_e_time', label: '结束日期', kind: 'day', missing: '结束时间不能为空' },
]
const BAN_LINES = [
  ['开始时间', 'ban_s_time', dayOf],
  ['结束时间', 'ban_e_time', dayOf],
] as const

const { office } = api

const company: SingleRecord = {
  title: '基本信息',
  form: 'office/membermenu/basicInformation/index',
  controls: '',
  open: true,
  info: ({ eid }) => office.enterprise_info({ eid }),
  edit: office.enterprise_edit,
  whole: true,
  start: { lng: '', lat: '', company_type: 1, regStatus: '在营', type: 1, isMicroEnt: 1 },
  groups: groups(
    [
      { name: 'images', label: '企业照片', kind: 'picture', missing: '请上传企业照片' },
      {
        name: 'company_type',
        label: '企业性质',
        kind: 'chips',
        options: [
          { value: 1, text: '民企' },
          { value: 2, text: '国营' },
        ],
        optional: true,
      },
      { name: 'company_name', label: '企业全称', missing: '请填写企业全称' },
      { name: 'alias_name', label: '企业简称', missing: '请填写企业简称' },
      { name: 'business_licence_number', label: '营业执照号', missing: '请填写营业执照号' },
      { name: 'regStatus', label: '企业状态', missing: '请填写企业状态' },
      { name: 'company_province', label: '所在地区', missing: '请填写所在地区' },
      { name: 'business_licence_address', label: '注册地址', missing: '请填写注册地址' },
      businessAddress,
    ],
    [
      { name: 'company_registered_capital', label: '注册资金', kind: 'money', unit: '元' },
      LEGAL_PERSON,
      { name: 'staffNumRange', label: '人员规模', unit: '人' },
      {
        name: 'type',
        label: '法人类型',
        kind: 'chips',
        options: [
          { value: 1, text: '个人' },
          { value: 2, text: '公司' },
        ],
      },
      { name: 'estiblishTime', label: '成立日期', kind: 'date' },
      {
        name: 'isMicroEnt',
        label: '微小企业',
        kind: 'chips',
        options: [
          { value: 1, text: '是' },
          { value: 0, text: '否' },
        ],
      },
      {
        name: 'fromTime',
        label: '经营开始时间',
        kind: 'date',
        cell: (form) => ({
          refusal: (day: string) => (form.toTime && day > String(form.toTime) ? '经营结束时间不能早于经营开始时间' : ''),
        }),
      },
      {
        name: 'toTime',
        label: '经营结束时间',
        kind: 'date',
        cell: (form) => ({
          refusal: (day: string) => (day < String(form.fromTime || '') ? '经营开始时间不能晚于经营结束时间' : ''),
        }),
      },
      { name: 'business_sphere', label: '经营范围', kind: 'long' },
    ],
  ),
  checks: ({ lng, lat }) => [[!lng || !lat, '请选择经营地址']],
}

const wonBid: RecordKind = {
  title: '中标业绩',
  open: true,
  page: 'office/membermenu/biddingPerformance/index',
  form: 'office/membermenu/biddingPerformance/details',
  list: office.zbyj_list.get,
  remove: office.zbyj_del.post,
  info: office.zbyj_info,
  add: office.zbyj_add,
  edit: office.zbyj_edit,
  searches: [{ hint: '请输入项目名称搜索', field: 'proName' }],
  noun: '业绩',
  addition: '新增业绩',
  heading: 'proName',
  lines: [
    ['建设单位', 'buildCompany'],
    ['中标时间', 'winningDate'],
    ['项目属地', 'base'],
  ],
  whole: true,
  start: { buildCompanyId: '', base_pro: '', province: '', province_id: '', city_id: '' },
  groups: groups(
    [
      { name: 'buildCompany', label: '建设单位', placeholder: '请输入建设单位名称' },
      { name: 'proName', label: '项目名称', placeholder: '请输入招标文件中的项目名称' },
      region({
        name: 'city',
        label: '城市',
        placeholder: '请选择城市',
        optional: true,
        toCity: true,
        shows: ({ city }) => String(city ?? ''),
        write(province, city = province) {
          const { text = '', value = 0 } = city ?? {}
          return { city: text, base_pro: province?.text ?? '', province: text, city_id: value, province_id: value }
        },
      }),
      { name: 'base', label: '项目属地', missing: '项目地点不能为空' },
      { name: 'winningDate', label: '中标日期', kind: 'date' },
      { name: 'winningBidAmount', label: '中标金额', kind: 'money', unit: '元' },
    ],
    [
      { name: 'proNum', label: '项目编号' },
      { name: 'provinceProNum', label: '省级项目编号' },
      { name: 'proType', label: '项目类别' },
      { name: 'projectLevel', label: '立项级别' },
      { name: 'proUse', label: '工程用途' },
      { name: 'buildNature', label: '建设性质' },
      { name: 'creditCode', label: '统一信用码' },
      { name: 'projectDocumentNumber', label: '立项文号' },
      { name: 'totalInvestment', label: '总投资', unit: '元', placeholder: '请输入总投资金额' },
      { name: 'totalArea', label: '总面积' },
    ],
  ),
}

const certificate: RecordKind = {
  title: '建筑资质',
  page: 'office/membermenu/constructionQualification/index',
  form: 'office/membermenu/constructionQualification/details',
  list: office.jzzz_list.get,
  remove: office.jzzz_del.post,
  info: office.jzzz_info,
  add: office.jzzz_add,
  edit: office.jzzz_edit,
  searches: [{ hint: '请输入资质名称搜索', field: 'qualificationName' }],
  noun: '资质',
  addition: '新增资质',
  heading: 'qualificationName',
  lines: [
    ['发证日期', 'issuingCertificateTime'],
    ['证书有效期', 'effectiveTime'],
    ['授权服务费', 'useFee', sumOf],
  ],
  accent: 'useFee',
  start: { qualificationName: '', useFee: '2000' },
  groups: [
    {
      fields: [
        { name: 'issuingCertificateTime', label: '发证日期', kind: 'date' },
        { name: 'effectiveTime', label: '证书有效期', kind: 'date' },
        companyQualification,
        { name: 'certificateNum', label: '证书编号', kind: 'code' },
        { name: 'useFee', label: '资质授权费', kind: 'money', unit: '元' },
      ],
    },
  ],
  checks: ({ issuingCertificateTime: from, effectiveTime: to }) => [[String(from) > String(to), '发证日期必须小于证书有效期']],
}

const staffCertificate: RecordKind = {
  title: '人员资质',
  page: 'office/membermenu/personnelQualification/index',
  form: 'office/membermenu/personnelQualification/details',
  list: office.ryzz_list.get,
  remove: office.ryzz_del.post,
  info: office.ryzz_info,
  add: (record) => office.ryzz_add({ ...record, registerType: record.registerProfession }),
  edit: (record) => office.ryzz_edit({ ...record, registerType: record.registerProfession }),
  searches: [
    { name: '按资质', hint: '请输入按资质搜索', field: 'registerProfession' },
    { name: '按人员', hint: '请输入按人员搜索', field: 'humanName' },
  ],
  noun: '资质',
  addition: '新增资质',
  heading: 'registerProfession',
  lines: [
    ['姓名', 'humanName'],
    ['有效期', 'effectiveTime'],
  ],
  start: { registerProfession: '' },
  groups: [
    {
      fields: [
        staffQualification,
        { name: 'practiceSealNo', label: '注册号' },
        { name: 'humanName', label: '人员姓名' },
        { name: 'cardNum', label: '证件号码', secret: true },
        { name: 'effectiveTime', label: '证书有效期', kind: 'date' },
      ],
    },
  ],
}

const shareholder: RecordKind = {
  title: '企业股东',
  page: 'office/membermenu/enterpriseShareholders/index',
  form: 'office/membermenu/enterpriseShareholders/details',
  list: office.qygd_list.get,
  remove: office.qygd_del.post,
  add: office.enterprise_shareholder_add,
  edit: office.enterprise_shareholder_edit,
  searches: [{ hint: '请输入股东名称搜索', field: 'name' }],
  noun: '股东',
  addition: '新增股东',
  heading: 'name',
  lines: [
    ['出资金额', 'amomon'],
    ['出资时间', 'time'],
    ['占比', 'percent'],
  ],
  accent: 'percent',
  groups: [
    {
      fields: [
        { name: 'name', label: '股东名称' },
        { name: 'amomon', label: '出资金额', kind: 'measure', unit: '万元', suffix: '万元人民币' },
        PERCENT,
        { name: 'time', label: '出资时间', kind: 'date' },
      ],
    },
  ],
}

const areaBan: RecordKind = {
  title: '政府黑名单',
  page: 'office/membermenu/governmentBlacklist/index',
  form: 'office/membermenu/governmentBlacklist/details',
  list: office.zfhmd_list.get,
  remove: office.zfhmd_del.post,
  info: office.zfhmd_info,
  add: office.zfhmd_add,
  edit: office.zfhmd_edit,
  searches: [{ hint: '请输入地区搜索', field: 'company_province' }],
  noun: '地区',
  addition: '新增地区',
  heading: 'company_province',
  lines: BAN_LINES,
  start: { city_id: 0, province_id: '' },
  groups: [
    {
      fields: [
        region({
          name: 'company_province',
          label: '地区',
          placeholder: '请选择拉黑的地区',
          shows: ({ company_province }) => String(company_province ?? ''),
          write: (province, city) => ({
            company_province: [...new Set([province?.text, city?.text])].join(''),
            province_id: province?.value ?? '',
            city_id: province ? (city?.value ?? 0) : '',
          }),
        }),
        ...BAN,
      ],
    },
  ],
}

const clientBan: RecordKind = {
  title: '企业黑名单',
  page: 'office/membermenu/enterpriseBlacklist/index',
  form: 'office/membermenu/enterpriseBlacklist/details',
  list: office.qyhmd_list.get,
  remove: office.qyhmd_del.post,
  info: office.qyhmd_info,
  add: office.qyhmd_add,
  edit: office.qyhmd_edit,
  searches: [{ hint: '请输入企业名称搜索', field: 'host_name' }],
  noun: '企业',
  addition: '新增企业',
  heading: 'host_name',
  lines: BAN_LINES,
  groups: [{ fields: [{ name: 'host_name', label: '企业名称' }, ...BAN] }],
}

const investment: RecordKind = {
  title: '对外投资',
  page: 'office/membermenu/externalInvestment/index',
  form: 'office/membermenu/externalInvestment/details',
  list: office.dwtz_list.get,
  remove: office.dwtz_del.post,
  add: office.dwtz_add,
  edit: office.dwtz_edit,
  searches: [{ hint: '请输入被投公司查询', field: 'name' }],
  noun: '投资机构',
  addition: '新增投资',
  heading: 'name',
  lines: [
    ['行业', 'category'],
    ['投资金额', 'amount', (amount) => `${measureIn(amount).number}${measureIn(amount).unit || '万元'}`],
    ['占比', 'percent'],
    ['开业时间', 'estiblishTime'],
    ['企业状态', 'regStatus'],
  ],
  accent: 'amount',
  groups: groups(
    [
      { name: 'name', label: '被投公司', placeholder: '请输入公司名称' },
      oneOf(companyTypes, { name: 'orgType', label: '公司类型', placeholder: '请选择公司类型' }),
      { name: 'creditCode', label: '组织代码', placeholder: '请输入统一社会信用代码' },
      LEGAL_PERSON,
      CAPITAL,
      { name: 'category', label: '行业', placeholder: '请输入所属行业' },
      STATUS,
      OPENED,
      { name: 'amount', label: '投资金额', kind: 'measure', unit: '万元' },
      PERCENT,
    ],
    [PROVINCE],
  ),
}

const branch: RecordKind = {
  title: '分支机构',
  open: true,
  page: 'office/membermenu/branches_/index',
  form: 'office/membermenu/branches_/details',
  list: office.fzjg_list.get,
  remove: office.fzjg_del.post,
  add: office.fzjg_add,
  edit: office.fzjg_edit,
  searches: [{ hint: '请输入分支机构名称', field: 'name' }],
  noun: '分支机构',
  addition: '新增分支机构',
  heading: 'name',
  lines: [
    ['法人', 'legalPersonName'],
    ['企业状态', 'regStatus'],
    ['开业时间', 'estiblishTime'],
    ['注册资金', 'regCapital'],
  ],
  accent: 'regStatus',
  groups: groups(
    [
      { name: 'name', label: '分支机构', placeholder: '请输入分支机构名称' },
      { ...LEGAL_PERSON, missing: '法人姓名不能为空' },
      CAPITAL,
      STATUS,
      OPENED,
    ],
    [PROVINCE],
  ),
}

const change: RecordKind = {
  title: '变更记录',
  listTitle: '企业变更记录',
  page: 'office/membermenu/changeRecords/index',
  form: 'office/membermenu/changeRecords/details',
  list: office.bgjl_list.get,
  remove: office.bgjl_del.post,
  info: office.bgjl_info,
  add: office.bgjl_add,
  edit: office.bgjl_edit,
  searches: [{ hint: '请输入变更事项查询', field: 'changeItem' }],
  noun: '变更记录',
  addition: '新增变更记录',
  heading: 'changeItem',
  lines: [
    ['变更前', 'contentBefore'],
    ['变更后', 'contentAfter'],
    ['变更时间', 'changeTime'],
  ],
  accent: 'contentAfter',
  whole: true,
  groups: [
    {
      fields: [
        { name: 'changeItem', label: '变更事项' },
        { name: 'contentBefore', label: '变更前', placeholder: '请输入变更前内容' },
        { name: 'contentAfter', label: '变更后', placeholder: '请输入变更后内容' },
        { name: 'changeTime', label: '变更时间', kind: 'date' },
      ],
    },
  ],
}

const taxRating: RecordKind = {
  title: '税务评级',
  page: 'office/membermenu/taxRating/index',
  form: 'office/membermenu/taxRating/details',
  list: office.enterprise_tax.get,
  remove: office.swpj_del.get,
  info: office.swpj_info,
  add: office.swpj_add,
  edit: office.swpj_edit,
  searches: [{ hint: '请输入纳税单位查询', field: 'evalDepartment' }],
  noun: '评级',
  addition: '新增评级',
  heading: 'evalDepartment',
  lines: [
    ['纳税等级', 'grade'],
    ['纳税年份', 'year'],
    ['纳税类型', 'type'],
  ],
  mark: 'grade',
  showsCompany: true,
  whole: true,
  start: { id: '' },
  groups: [
    {
      fields: [
        oneOf(['A', 'B', 'C', 'D', 'M'], { name: 'grade', label: '纳税等级', placeholder: '请选择纳税等级' }),
        { name: 'year', label: '纳税年份', kind: 'year' },
        { name: 'evalDepartment', label: '评价单位' },
        { name: 'type', label: '纳税类型' },
      ],
    },
  ],
}

const integrityRecord: RecordKind = {
  title: '诚信记录',
  page: 'office/membermenu/creditRecord/index',
  form: 'office/membermenu/creditRecord/details',
  list: office.cxjl_list.get,
  remove: office.cxjl_del.post,
  info: office.cxjl_info,
  add: office.cxjl_add,
  edit: office.cxjl_edit,
  searches: [{ hint: '请输入事由查询', field: 'reasons' }],
  noun: '诚信记录',
  addition: '新增诚信记录',
  heading: 'reasons',
  lines: [
    ['决定内容', 'decisionContent'],
    ['决定日期', 'decisionDate'],
    ['实施部门', 'implementationDepartment'],
  ],
  whole: true,
  start: { id: '' },
  groups: groups(
    [
      { name: 'decisionDate', label: '决定日期', kind: 'date' },
      { name: 'reasons', label: '诚信事由', placeholder: '请输入诚信记录事由' },
      { name: 'implementationDepartment', label: '实施部门' },
      { name: 'decisionContent', label: '决定内容' },
    ],
    [
      { name: 'integrityRecordNo', label: '记录编号' },
      { name: 'integritySubject', label: '记录主体' },
      { name: 'publishValidityPeriod', label: '发布有效期', kind: 'date' },
      { name: 'creditIcon', label: '标签' },
      { name: 'documentDumber', label: '文号' },
    ],
  ),
}

const honourTypes = [
  { value: 1, text: '诚信企业' },
  { value: 2, text: '安全文明工程' },
  { value: 3, text: '优质工程' },
]
const honourName = (type: unknown) => honourTypes.find(({ value }) => value === Number(type))?.text
const withTypeName = (record: OwnRecordFields) => ({ ...record, typeName: honourName(record.type) })

const honour: RecordKind = {
  title: '工程荣誉',
  page: 'office/membermenu/engineeringHonor/index',
  form: 'office/membermenu/engineeringHonor/details',
  list: office.gcry_list.get,
  remove: office.gcry_del.post,
  info: office.gcry_info,
  add: (record) => office.gcry_add(withTypeName(record)),
  edit: (record) => office.gcry_edit(withTypeName(record)),
  searches: [{ hint: '请输入荣誉名称查询', field: 'ryname' }],
  noun: '改荣誉',
  addition: '新增工程荣誉',
  heading: 'ryname',
  lines: [
    ['发放机构', 'ffjg'],
    ['发放日期', 'rydate'],
    ['相关工程', 'gongcheng'],
  ],
  whole: true,
  start: { id: '' },
  groups: groups(
    [
      { name: 'type', label: '荣誉类型', kind: 'choice', options: honourTypes, placeholder: '请选择荣誉类型' },
      { name: 'ryname', label: '荣誉名称' },
      { name: 'rycontent', label: '荣誉信息' },
      { name: 'gongcheng', label: '相关工程', placeholder: '请输入相关工程名称' },
      { name: 'jingli', label: '项目经理', placeholder: '请输入相关工程的项目经理姓名' },
      { name: 'rydate', label: '日期', kind: 'date' },
      { name: 'ffjg', label: '发放机构', placeholder: '请输入荣誉发放机构' },
      { name: 'laiyuan', label: '采集来源', placeholder: '请输入荣誉来源网站/平台名称' },
    ],
    [
      { name: 'kuaizhao', label: '快照上传', kind: 'picture' },
      { name: 'otherfile', label: '附件', kind: 'file' },
    ],
  ),
  checks: ({ type }) => [[!honourName(type), '荣誉类型不能为空']],
}

const filing: RecordKind = {
  title: '备案地',
  page: 'office/membermenu/recordLocation/index',
  form: 'office/membermenu/recordLocation/details',
  list: office.bad_list.get,
  remove: office.bad_del.post,
  info: office.bad_info,
  add: office.bad_add,
  edit: office.bad_edit,
  searches: [{ hint: '请输入省市区查询', field: 'keywords' }],
  noun: '备案地',
  addition: '新增备案地',
  heading: ({ pro, city }) => [...new Set([pro, city])].filter(Boolean).join(' '),
  lines: [['备案日期', 'date']],
  whole: true,
  start: { id: '', city: '', area_id: '', city_id: '', province_id: '' },
  known: ({ city_id, province_id }) => ({ area_id: city_id || province_id }),
  groups: [
    {
      fields: [
        region({
          name: 'pro',
          label: '备案地',
          title: '备案地',
          placeholder: '请选择备案地',
          shows: ({ pro, city }) => [pro, city].filter(Boolean).join('-'),
          write: (province, city) => ({
            pro: province?.text ?? '',
            city: city?.text ?? '',
            province_id: province?.value ?? '',
            city_id: province ? (city?.value ?? 0) : '',
          }),
        }),
        { name: 'date', label: '备案日期', kind: 'date' },
      ],
    },
  ],
}

const executionCase: RecordKind = {
  title: '被执行案件',
  listTitle: '司法风险',
  page: 'office/membermenu/legalRisk/index',
  form: 'office/membermenu/legalRisk/executionCase',
  list: office.enterprise_judicial.get,
  remove: office.sffx_del.get,
  add: office.enterprise_judicial_add,
  edit: office.enterprise_judicial_edit,
  searches: [{ hint: '请输入执行法院名称', field: 'execCourtName' }],
  noun: '案件',
  addition: '新增执行案件',
  heading: 'execCourtName',
  lines: [
    ['案号', 'caseCode'],
    ['被执行人', 'pname'],
    ['身份证/代码', 'partyCardNum'],
    ['执行标的', 'execMoney', sumOf],
  ],
  accent: 'execMoney',
  groups: [
    {
      fields: [
        { name: 'caseCode', label: '案号' },
        { name: 'execCourtName', label: '执行法院', placeholder: '请输入执行法院名称' },
        { name: 'pname', label: '被执行人' },
        {
          name: 'partyCardNum',
          label: '身份证/组织机构',
          placeholder: '请输入被执行人身份证号或组织机构代码',
          cell: () => ({ stacked: true }),
          missing: '被执行人身份证号或组织机构代码不能为空',
          secret: true,
        },
        { name: 'caseCreateTime', label: '执行日期', kind: 'date' },
        { name: 'execMoney', label: '执行标的', kind: 'money', unit: '元' },
      ],
    },
  ],
}

const hearing: RecordKind = {
  title: '开庭公告',
  listTitle: '司法风险',
  page: 'office/membermenu/legalRisk/index',
  form: 'office/membermenu/legalRisk/hearingNotice',
  list: office.enterprise_ktannouncement.get,
  remove: office.ktgg_del.get,
  info: office.enterprise_ktannouncement_info,
  add: office.enterprise_ktannouncement_add,
  edit: office.enterprise_ktannouncement_edit,
  searches: [
    { name: '按法院', hint: '请输入按法院搜索', field: 'keywords', with: { search_type: 1 } },
    { name: '按法庭', hint: '请输入按法庭搜索', field: 'keywords', with: { search_type: 2 } },
    { name: '按案由', hint: '请输入按案由搜索', field: 'keywords', with: { search_type: 3 } },
  ],
  noun: '案件',
  addition: '新增开庭公告',
  heading: 'court',
  lines: [
    ['原告', 'plaintiff_str'],
    ['被告', 'defendant_str'],
    ['当事人', 'litigant'],
    ['案由', 'caseReason'],
  ],
  groups: [
    {
      title: '法庭信息',
      fields: [
        { name: 'caseNo', label: '案号' },
        { name: 'court', label: '执行法院', placeholder: '请输入执行法院名称' },
        { name: 'courtroom', label: '被执法庭', placeholder: '请输入法庭' },
        { name: 'litigant', label: '当事人', placeholder: '请输入当事人姓名' },
        { name: 'litigant_id_card_num', label: '身份证', placeholder: '请输入当事人身份证号码', secret: true },
        { name: 'caseReason', label: '案由', kind: 'long' },
        { name: 'judge', label: '主审人', placeholder: '请输入主审人/审判长' },
        {
          name: 'startDate',
          label: '开庭日期',
          kind: 'date',
          cell: () => ({ min: dayjs().add(1, 'day').format('YYYY-MM-DD') }),
        },
        { name: 'contractors', label: '承办部门' },
      ],
    },
    {
      title: '原告/上诉人',
      fields: [
        { name: 'plaintiff', label: '原告', kind: 'parties', missing: '至少需要添加一个原告/上诉人', cell: () => ({ person: '原告' }) },
      ],
    },
    {
      title: '被告/被上诉人',
      fields: [
        { name: 'defendant', label: '被告', kind: 'parties', missing: '至少需要添加一个被告/被上诉人', cell: () => ({ person: '被告人' }) },
      ],
    },
  ],
}

export const recordKinds = {
  wonBid,
  certificate,
  staffCertificate,
  shareholder,
  areaBan,
  clientBan,
  investment,
  branch,
  change,
  taxRating,
  integrityRecord,
  honour,
  filing,
  executionCase,
  hearing,
}

export type RecordKindName = keyof typeof recordKinds

/** Everything that has a form. */
export const recordForms = { company, ...recordKinds }
