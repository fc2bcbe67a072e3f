import type { Tool } from '../pictures/trades'

/** A node of the work-type tree: industry, group, work type. */
export interface WorkType {
  id: number
  job_name: string
  job_parent: number
  job_sort: number
  children?: WorkType[]
}

const table: Record<string, Record<string, string>> = {
  建筑工程: {
    主体结构: '钢筋工 木工 混凝土工 铝模工 爬架工 模板拆除工 钢筋绑扎工 钢筋翻样员 预应力工 植筋工 打孔工 装配式吊装工 灌浆工',
    砌筑抹灰: '砌筑工 抹灰工 瓦工 砌块工 粉刷石膏工 地坪找平工 外墙抹灰工 二次结构工 勾缝工',
    防水保温: '防水工 保温工 注浆堵漏工 卷材防水工 外墙保温工 聚氨酯喷涂工 屋面工 涂膜防水工',
    脚手架: '架子工 外架工 满堂架工 悬挑架工 吊篮安装工 吊篮操作工 安全网安装工',
    桩基与土方: '桩机操作工 旋挖钻机手 静压桩工 锚杆工 喷锚工 降水井工 基坑支护工 破桩头工 土方清槽工',
    普工杂工: '小工 普工 杂工 搬运工 清理工 临时工 建渣清运工 材料看护工 养护工',
  },
  装饰装修: {
    泥瓦镶贴: '贴砖工 石材铺贴工 石材干挂工 美缝工 地砖工 墙砖工 水磨石工 自流平工 大板铺贴工 石材养护工',
    木作安装: '装修木工 家具安装工 木地板工 木门安装工 橱柜安装工 护墙板安装工 楼梯安装工 展柜木工 细木工',
    油漆涂料: '油漆工 乳胶漆工 真石漆工 刮腻子工 艺术涂料工 外墙涂料工 打磨工 环氧地坪工 喷涂工 壁纸工',
    吊顶隔墙: '吊顶工 轻钢龙骨工 石膏板工 集成吊顶工 隔断安装工 矿棉板工 软膜天花工',
    门窗幕墙: '幕墙安装工 门窗安装工 玻璃安装工 铝板安装工 打胶工 断桥铝工 感应门安装工 百叶安装工 龙骨焊接工',
    软装与成品: '窗帘安装工 灯具安装工 卫浴安装工 地毯工 标识标牌工 防撞扶手工 开荒保洁工 成品保护工',
    改造翻新: '墙体拆除工 旧房翻新工 水钻打孔工 墙面铲除工 局部维修工 加固工 碳纤维加固工',
  },
  机电安装: {
    电气: '电工 装修电工 桥架安装工 电缆敷设工 配电箱安装工 高压电工 防雷接地工 照明安装工 电气调试工',
    给排水: '水电工 水暖工 给水管道工 排水管道工 PPR管工 水泵安装工 洁具安装工 虹吸排水工',
    暖通空调: '通风工 空调安装工 风管制作工 风管安装工 管道保温工 中央空调调试工 地暖工 制冷工 多联机安装工',
    消防: '消防工 喷淋安装工 消防管道工 消防电工 消防调试工 防火封堵工 消防维保员 防排烟安装工',
    弱电智能化: '弱电工 综合布线工 监控安装工 门禁安装工 光纤熔接工 楼宇自控工 机房安装工 弱电调试工',
    电梯: '电梯安装工 电梯维保工 电梯调试工 扶梯安装工 井道脚手架工',
    工业设备: '设备安装工 管道工 氩弧焊工 工艺管道焊工 仪表工 钳工 起重工 锅炉安装工 储罐安装工 洁净室安装工',
  },
  钢结构: {
    焊接切割: '电焊工 二保焊工 气割工 埋弧焊工 铆工 焊接机器人操作员 无损检测员',
    制作安装: '钢结构安装工 彩钢瓦工 网架安装工 檩条安装工 高强螺栓工 钢结构涂装工 防火涂料工 楼承板工 膜结构工 夹芯板安装工',
  },
  市政路桥: {
    道路: '沥青摊铺工 路缘石工 路面切割工 水稳摊铺工 道路划线工 人行道铺装工 交通护栏安装工 压路机手',
    桥梁隧道: '桥梁工 墩柱模板工 架桥机操作工 张拉工 隧道工 盾构机操作工 衬砌工 管片拼装工 支座安装工 伸缩缝工',
    管网: '顶管工 管道铺设工 检查井砌筑工 非开挖工 燃气管道工 热力管道工 管道疏通工 管道检测员',
    轨道交通: '铺轨工 接触网工 轨道精调工 站台门安装工 疏散平台工',
  },
  机械设备: {
    土方机械: '挖掘机司机 装载机司机 推土机司机 平地机司机 压路机司机 小挖机司机 破碎锤操作手 自卸车司机',
    起重吊装: '塔吊司机 汽车吊司机 履带吊司机 信号工 司索工 施工电梯司机 塔吊安拆工 龙门吊司机 物料提升机司机',
    混凝土机械: '泵车司机 搅拌车司机 地泵操作工 布料机操作工 搅拌站操作员 湿喷机械手',
    场内车辆: '叉车司机 登高车司机 随车吊司机 洒水车司机 升降平台操作工 机修工 设备维修电工',
  },
  园林绿化: {
    绿化种植: '绿化工 园艺工 树木修剪工 草坪养护工 苗木种植工 喷灌安装工 打药工 立体绿化工',
    景观工程: '假山工 木栈道工 景观石材工 仿古瓦工 古建木工 古建彩画工 景观水电工 塑石工',
  },
  水利电力: {
    水利水电: '河道清淤工 护坡工 闸门安装工 灌浆钻工 潜水员 格宾石笼工 雷诺护垫工 大坝混凝土工',
    电力线路: '铁塔组立工 架线工 电力电缆工 变电安装工 继保调试员 电力土建工 带电作业工',
    新能源: '光伏安装工 光伏支架工 风电安装工 风电叶片维修工 充电桩安装工 储能安装工 光伏运维员',
    通信: '通信线路工 基站安装工 通信管道工 铁塔维护工 家宽装维员',
  },
  工程管理: {
    项目管理: '项目经理 生产经理 施工员 技术负责人 质量员 安全员 资料员 材料员 测量员 试验员 劳务员 机电施工员',
    工长班组长: '钢筋工长 木工工长 水电工长 装修工长 瓦工工长 带班班长 劳务队长',
    设计造价: '造价员 预算员 深化设计师 BIM工程师 施工图设计师 室内设计师 投标专员 资料内业',
    监理检测: '监理员 专业监理工程师 总监代表 见证取样员 桩基检测员 沉降观测员',
  },
  劳务班组: {
    专业班组: '钢筋班组 木工班组 混凝土班组 砌筑班组 抹灰班组 架子班组 防水班组 水电班组 消防班组 通风班组',
    综合队伍: '清包队伍 装修施工队 土建劳务队 钢结构队伍 幕墙队伍 市政施工队 拆除队伍 外墙施工队',
  },
  后勤辅助: {
    生活后勤: '工地厨师 工地保安 仓库管理员 宿舍管理员 工地保洁 门卫 帮厨 司机',
    加工制造: '预制构件工 模具工 木工机械操作工 钢筋加工机操作工 数控操作工 石材加工工 门窗制作工 家具厂木工',
  },
}

let nextId = 0
const node = (job_name: string, job_parent: number, job_sort: number): WorkType => ({
  id: ++nextId,
  job_name,
  job_parent,
  job_sort,
})

export const workTypeTree: WorkType[] = Object.entries(table).map(([industry, groups], i) => {
  const top = node(industry, 0, i)
  top.children = Object.entries(groups).map(([group, names], j) => {
    const middle = node(group, top.id, j)
    middle.children = names.split(' ').map((name, k) => node(name, middle.id, k))
    return middle
  })
  return top
})

const groups = workTypeTree.flatMap((industry) => industry.children!)

/** Work types alone, without their groups. */
export const workTypes: WorkType[] = groups.flatMap((group) => group.children!)

const byId = new Map(workTypes.map((type) => [type.id, type]))
const byName = new Map(workTypes.map((type) => [type.job_name, type]))
const groupById = new Map(groups.map((group) => [group.id, group]))

export const findWorkType = (id: number) => byId.get(id)
export const workTypeNamed = (name: string) => byName.get(name)!
export const groupOf = (type: WorkType) => groupById.get(type.job_parent)!.job_name

/** The other types of its group. */
export const neighboursOf = (type: WorkType) => groupById.get(type.job_parent)!.children!.filter((other) => other !== type)

/** Where the app's picker shows a type; posts keep it. */
export function placeInPicker({ job_parent, job_sort }: WorkType) {
  const group = groupById.get(job_parent)!
  const industry = workTypeTree.find(({ id }) => id === group.job_parent)!
  return { active_index: industry.job_sort, index: group.job_sort, indexs: job_sort, job_parent }
}

/** Chips of the job board, with the tool that stands for each. */
export const recommendedTypes: Record<string, Tool> = {
  木工: 'saw',
  钢筋工: 'rebar',
  水电工: 'tap',
  电焊工: 'mask',
  瓦工: 'bricks',
  油漆工: 'roller',
  挖掘机司机: 'digger',
  施工员: 'helmet',
  普工: 'shovel',
}

/** What a new post is offered first, by heading. */
export const suggestedTypes: Record<string, string[]> = {
  热门工种: ['木工', '钢筋工', '砌筑工', '抹灰工', '混凝土工', '架子工', '水电工', '电焊工', '小工'],
  装修工种: ['贴砖工', '装修木工', '油漆工', '吊顶工', '家具安装工', '刮腻子工'],
  机械司机: ['挖掘机司机', '塔吊司机', '装载机司机', '信号工', '叉车司机'],
  管理人员: ['施工员', '安全员', '资料员', '测量员', '项目经理'],
}
