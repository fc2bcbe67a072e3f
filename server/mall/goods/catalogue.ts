/** What a shelf of the mall holds; `sorts` are its categories of the third level, with the price of one. */
export interface Shelf {
  name: string
  /** Names the drawing of its goods. */
  picture: string
  unit: string
  attrs: { name: string; values: string[]; isSize: boolean }[]
  sorts: { name: string; price: number }[]
  praises: string[]
}

export interface Department {
  name: string
  brands: string[]
  shelves: Shelf[]
}

/** "尺寸* 5L 18L": a larger one costs more. */
function readAttr(text: string) {
  const [name = '', ...values] = text.split(' ')
  return { name: name.replace('*', ''), values, isSize: name.endsWith('*') }
}

function readShelf(line: string): Shelf {
  const [name = '', picture = '', unit = '', attrs, sorts = '', praises = ''] = line.split('|')
  return {
    name,
    picture,
    unit,
    attrs: attrs ? attrs.split(';').map(readAttr) : [],
    sorts: sorts.split(',').map((sort) => {
      const [sortName = '', price] = sort.split(' ')
      return { name: sortName, price: Number(price) }
    }),
    praises: praises.split(','),
  }
}

const department = (name: string, brands: string, text: string): Department => ({
  name,
  brands: brands.split(' '),
  shelves: text.trim().split('\n').map(readShelf),
})

const looks = ['', '-blue', '-orange', '', '-green', '-red', '-grey']

/** Neighbours on a shelf don't look the same. */
export const colouredPicture = (picture: string, place: number) => (picture.includes('-') ? picture : picture + looks[place % looks.length])

/** Each line is a shelf: name, drawing, unit, specs, what stands on it, and how its sellers praise it. */
export const departments = [
  department(
    '安全防护',
    '匠安 磐工 安途 固盾',
    `
安全帽|helmet|顶|颜色 黄色 红色 蓝色 白色;款式 透气V型 标准型|ABS安全帽 28.8,玻璃钢安全帽 45,电工绝缘安全帽 32.5|透气加厚款 建筑工地施工头盔,国标防砸 可印字,轻量抗冲击 旋钮可调
劳保手套|glove|打|尺码 M码 L码 XL码|丁腈浸胶手套 36,棉纱手套 18.5,牛皮电焊手套 96|耐磨防滑 工地搬运用,加厚透气 久戴不累
反光衣|vest|件|颜色 橙色 荧光绿;尺码 均码 加大码|反光背心 25.9,反光雨衣 89|多口袋施工款 可印字,夜间高亮反光
劳保鞋|boot|双|鞋码 39 40 41 42 43 44|钢包头劳保鞋 129,绝缘劳保鞋 158,雨靴 45|防刺穿耐磨,轻便透气 工地四季款
护目镜|goggles|副||防雾护目镜 15.9,电焊护目镜 26|防冲击 可戴眼镜,防风沙防飞溅
高空防护|harness|套|绳长* 1.8米 3米 5米|五点式安全带 118,防坠器 268|高空作业 双大钩,国标加厚缓冲款`,
  ),
  department(
    '电动工具',
    '锐力 泰锋 德昊 力匠',
    `
电钻|drill|套|电池 单电池 双电池|锂电冲击钻 329,手电钻 189|20V无刷 双速正反转,家装工地两用
电锤|rotary|台|配置 标配 钻头套装|两用电锤 359,电镐 628|大功率 混凝土开孔,减震省力 工业级
角磨机|grinder|台|功率* 850W 1200W|角磨机 169,抛光机 236|无刷低噪 切割打磨,安全开关 防误启动
切割机|saw|台||云石机 218,型材切割机 498,电圆锯 386|大功率 切割平稳,可斜切 精准省力
测量仪器|laser|台|配置 单机 带三脚架|激光水平仪 258,测距仪 139|绿光高亮 户外可见,高精度 工程验收用`,
  ),
  department(
    '手动工具',
    '匠安 力匠 钢友 顺手',
    `
锤子|hammer|把|规格* 0.5kg 0.75kg|羊角锤 24.8,橡胶锤 19.9,八角锤 42|一体锻造 耐敲打,防震防滑手柄
卷尺|tape|把|长度* 5米 7.5米 10米|自锁钢卷尺 12.8,皮卷尺 28|双面刻度 耐摔,加厚加宽 不易折
扳手|wrench|把|尺寸* 8寸 10寸 12寸|活动扳手 26.5,棘轮扳手 58|大开口 铬钒钢,省力防滑
螺丝刀|screwdriver|套||螺丝刀套装 39.9,绝缘螺丝刀 46|强磁 十字一字组合,软胶手柄 电工专用
瓦工工具|trowel|把||抹泥刀 16.8,瓷砖找平器 29.9|加厚不锈钢 抹灰刮腻子,贴砖神器 重复使用`,
  ),
  department(
    '水泥砂浆',
    '泉固 岱山石 磐工 齐筑',
    `
水泥|cement|袋|标号 P·O42.5 P·C42.5|普通硅酸盐水泥 24.5,白水泥 38|50kg袋装 当日出厂,早强抗裂
砂浆|cement-orange|袋||抹灰砂浆 16.8,砌筑砂浆 15.5,自流平 32|25kg袋装 加水即用,抗裂不空鼓
瓷砖胶|cement-green|袋|型号 普通型 强力型|瓷砖粘结剂 35.8,美缝剂 49|大砖上墙专用,防水防霉 不发黄
砂石|sand|袋||水洗河砂 6.5,石子 5.8|40kg袋装 量大从优,含泥量低 送货上楼`,
  ),
  department(
    '钢材',
    '泉城钢联 鲁钢 齐筑',
    `
螺纹钢|rebar|根|直径* 12mm 16mm 20mm|HRB400螺纹钢 38.5,HRB500螺纹钢 46|9米定尺 国标足厚,抗震钢筋 附质保书
型钢|beam|米|型号* 10号 14号 20号|槽钢 46,工字钢 62,角钢 28|Q235B 可切割,热轧国标 附质保书
扎丝铁丝|wire|捆||镀锌扎丝 32,铁丝 45|20号 柔软不断,建筑绑扎用`,
  ),
  department(
    '管材管件',
    '顺泉 联筑 清源',
    `
排水管|pipe|根|口径* 50mm 75mm 110mm|PVC排水管 19.5,螺旋消音管 28|国标加厚 4米,抗压耐腐
给水管|pipe-green|根|口径* 20mm 25mm 32mm|PPR冷热水管 16.8,铝塑管 22|4米 家装自来水管,抗菌环保 耐高温
阀门|valve|个|口径 4分 6分 1寸|铜球阀 28.5,角阀 19.9|加厚全铜,冷热通用 不漏水
管件|elbow|个||PVC弯头 2.6,PPR三通 3.2|国标加厚 环保料,工程用 量大优惠`,
  ),
  department(
    '油漆涂料',
    '净味堂 彩筑 泉固',
    `
内墙漆|paint|桶|容量* 5L 18L;颜色 哑光白 浅绿 米黄|净味内墙乳胶漆 98,儿童房墙漆 168|环保可擦洗,遮盖力强 可调色
外墙漆|paint-blue|桶|容量* 5L 20L|外墙乳胶漆 138,真石漆 156|防水防晒 耐候十年,附调色卡 施工简单
防锈漆|paint-red|桶|颜色 铁红 中灰|醇酸防锈漆 68,氟碳金属漆 128|快干 钢结构专用,免除锈 一刷即可
涂刷工具|roller|套||滚筒刷套装 22.8,羊毛刷 9.9|不掉毛 细腻出面,加长杆 刷天花`,
  ),
  department(
    '电工电料',
    '亮工 德昊 安途',
    `
电线电缆|cable|卷|线径* 1.5平方 2.5平方 4平方|BV单芯铜线 118,护套线 168|国标纯铜 100米,阻燃 家装主线
开关插座|socket|个||五孔插座 9.8,工业插座 36|阻燃面板 插拔耐用,加厚铜件 不发热
照明灯具|bulb|盏|功率* 50W 100W 200W|LED投光灯 58,工地应急灯 86|户外防水 高亮,充电便携 可磁吸
配电箱|box|台||工地配电箱 468,家用配电箱 76|带漏保 加厚箱体,防雨防尘 可上锁`,
  ),
  department(
    '脚手架',
    '稳达 齐筑 鲁钢',
    `
钢管扣件|clamp|个||十字扣件 5.6,旋转扣件 6.2|国标玛钢 不开裂,热镀锌防锈
脚手架|scaffold|套|高度* 1.7米 3.4米|移动脚手架 368,盘扣脚手架 560|加厚方管 带轮刹车,装拆快 承重强
梯子|ladder|架|步数* 5步 7步 9步|铝合金人字梯 198,伸缩梯 288|加厚防滑 工程梯,多功能折叠`,
  ),
  department(
    '模板木方',
    '森垒 齐筑',
    `
建筑模板|board|张|厚度* 12mm 15mm 18mm|覆膜建筑模板 58,竹胶板 66|桉木整芯 可周转12次,防水耐磨
木方|timber|根|长度* 3米 4米|松木方 12.5,铁杉木方 16|5×10 无节足尺,烘干不变形`,
  ),
  department(
    '防水保温',
    '雨固 泉固 岱山石',
    `
防水涂料|paint-blue|桶|容量* 5kg 18kg|JS防水涂料 96,聚氨酯防水 158|厨卫专用 不起皮,屋面补漏 弹性强
防水卷材|roll|卷|厚度* 3mm 4mm|SBS防水卷材 168,自粘卷材 186|屋面地下室 10平方,免明火施工
保温材料|foam|张|厚度* 3cm 5cm 8cm|挤塑保温板 21.5,岩棉板 26|B1级阻燃,外墙屋面隔热`,
  ),
  department(
    '五金紧固件与锁具',
    '钢友 顺手',
    `
螺丝|screw|盒|长度* 25mm 35mm 50mm|干壁钉 18.8,自攻螺丝 22|高强度 不断头 1000支,磷化防锈
膨胀螺栓|bolt|盒|规格* 8mm 10mm 12mm|国标膨胀螺栓 32,化学锚栓 58|加长镀锌 50支,承重强 不松动
锁具|lock|把||工具箱挂锁 26,不锈钢挂锁 15.8|防剪防撬,加厚防锈`,
  ),
]
