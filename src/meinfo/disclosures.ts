import { config } from '@/config'

/** A table that tells the user of something: the first column names each entry. */
export interface Disclosure {
  columns: string[]
  rows: string[][]
}

export const permissionList: Disclosure = {
  columns: ['权限名称', '权限功能说明', '使用场景和目的', '适用平台(Android/iOS)'],
  rows: [
    ['READ_EXTERNAL_STORAGE 读取外置存储器', '提供读取外部存储数据功能', '发送选择图片、文件时会向您和最终用户申请该权限'],
    ['WRITE_EXTERNAL_STORAGE 写入外置存储器', '提供写入外部存储功能', '存储图片、附件等文件时会向您和最终用户申请该权限'],
    ['CAMERA 相机', '使用手机摄像头', '使用视频通话、拍照功能时会向您和最终用户申请该权限'],
    ['RECORD_AUDIO 麦克风', '使用手机麦克风录音', '聊天中发送语音消息时会向您和最终用户申请该权限'],
    ['READ_PHONE_STATE 获取手机状态', '获取设备识别码', '登录时识别您安装应用的渠道，会向您和最终用户申请该权限', 'Android'],
    ['ACCESS_NETWORK_STATE 获取网络状态', '获取网络信息状态', '获取网络状态变化，维持消息长连接稳定性'],
    ['ACCESS_WIFI_STATE WiFi状态', '获取当前WiFi接入的状态', '获取WiFi状态变化，维持消息长连接稳定性'],
    ['ACCESS_FINE_LOCATION 获取精确位置', '获取当前位置信息', '获取当前位置，用于提供定位服务'],
  ].map((row) => (row.length === 4 ? row : [...row, 'Android/iOS'])),
}

const links = (index: number) => {
  const [site, policy] = config.PARTNER_LINKS[index] ?? []
  return [site && `官网链接：${site}`, policy && `隐私政策链接：${policy}`].filter(Boolean).join('\n') || '-'
}

export const sharingList: Disclosure = {
  columns: ['第三方产品/类型', '第三方公司名称', '涉及个人信息', '使用场景', '使用目的', '共享方式', '第三方链接'],
  rows: [
    ['客服合作商', '北京容联七陌科技有限公司', '联络信息', '需要合作商为用户提供聊天相关服务时提供', '根据用户选择，为用户提供聊天服务'],
    [
      '第三方支付机构',
      '中国银联股份有限公司',
      '订单交易信息、身份信息、支付信息',
      '用户使用签约服务时提供',
      '根据用户选择，为用户提供签约服务',
    ],
    [
      '第三方签约机构',
      '杭州天谷信息科技有限公司',
      '订单交易信息、支付信息',
      '用户使用支付服务时提供',
      '根据用户选择，确认用户签约指令并完成签约',
    ],
  ].map((row, index) => [...row, '接口传输', links(index)]),
}
