interface Document {
  title: string
  /** What the document's web page is asked for by. */
  code?: string
  about: string
}

/** The platform's agreements and rules by their number. */
const documents: Record<number, Document> = {
  1: { title: 'Velmora网用户服务条款', code: 'agreement_yonghu', about: '注册、登录和使用本平台各项服务' },
  2: { title: 'Velmora网隐私政策', code: 'agreement_yinsi', about: '个人信息的收集、使用、保存和保护' },
  5: { title: '个人信息收集清单', about: '平台收集个人信息的种类、目的和场景' },
  7: { title: '一键登录协议', about: '通过运营商认证本机号码登录' },
  13: { title: '一键登录协议', about: '通过运营商认证本机号码注册并登录' },
  14: { title: '专项工程服务协议', about: '专项工程合作的服务内容和费用' },
  16: { title: '入驻协议', about: '合作伙伴入驻平台并提供服务' },
  32: { title: 'Velmora网App用户注册协议', about: '注册成为平台用户' },
  33: { title: '职位发布规则', about: '在平台发布招聘职位' },
  34: { title: '简历发布规则', about: '在平台发布简历及进行身份验证' },
  35: { title: '推广员协议', about: '申请成为推广员并推广平台服务' },
  36: { title: '账号注销协议', code: 'logout', about: '注销账号的条件和后果' },
}

const sections = ['总则', '适用范围', '用户的权利', '用户的义务', '平台的职责', '信息安全', '费用与结算', '违约处理', '争议解决', '附则']

const paragraphs = [
  '在使用相关服务之前，请您仔细阅读并充分理解本文件的全部内容，特别是以加粗形式提示您注意的条款。',
  '您应当保证所提供的资料真实、准确、完整，并在资料发生变化时及时更新。',
  '平台将采取合理的安全措施保护您的信息，未经您同意不会向无关第三方提供。',
  '如您对本文件有任何疑问、意见或建议，可以通过平台客服与我们联系，我们将尽快答复。',
]

export function writeDocument({ title, about }: Document) {
  const parts = sections.map(
    (section, index) =>
      `<h3>${index + 1}. ${section}</h3><p>本部分适用于${about}。${paragraphs[index % paragraphs.length]}</p>
<p>${paragraphs[(index + 1) % paragraphs.length]}</p>`,
  )
  return `<h2 style="text-align: center">${title}</h2>${parts.join('')}`
}

const documentOf = (id: number) => documents[id] ?? { title: '平台协议', about: '使用平台服务' }
export const documentHtml = (id: number) => writeDocument(documentOf(id))

/** A document as the web asks for it; unknown codes give the general one. */
export function documentByCode(code = '') {
  const [id] = Object.entries(documents).find(([, document]) => document.code === code) ?? [1]
  return { title: documentOf(Number(id)).title, html: documentHtml(Number(id)) }
}
