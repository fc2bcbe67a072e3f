import type { Device, Failed } from '../device'

type Then = (result: { target: object }) => void

/** Services that vouch for the user. */
export function oauth(device: Device) {
  const services = [weixin(device), univerify(device), ...(device.os === 'iOS' ? [apple(device)] : [])]
  return { getServices: (then: (found: object[]) => void) => device.answer(then, services) }
}

/** The carrier knows the number of the SIM card. Its sheet lies over the page until the app closes it. */
function univerify(device: Device) {
  const { sim, screen } = device
  const service = {
    id: 'univerify',
    authResult: { access_token: `carrier-${sim}`, openid: sim },
    preLogin(then: (ready: object) => void, failed: Failed) {
      if (sim) device.answer(then, {})
      else device.answer(failed, { code: 30005, message: '未检测到SIM卡' })
    },
    async login(then: Then, failed: Failed, { univerifyStyle }: { univerifyStyle: { authButton: { title: string } } }) {
      if (await screen.draw(askForNumber, univerifyStyle.authButton.title)) device.answer(then, { target: service })
      else device.answer(failed, { code: 30003, message: '用户关闭验证界面' })
    },
    closeAuthView: () => void screen.draw(closeSheet, undefined),
  }
  return service
}

/** Answers whether the user gives the number away. */
function askForNumber(button: string) {
  const sheet = document.createElement('dialog')
  sheet.id = 'carrier'
  document.body.append(sheet)
  sheet.showModal()
  return new Promise<boolean>((resolve) => {
    for (const name of [button, '关闭']) {
      const choice = document.createElement('button')
      choice.textContent = name
      choice.addEventListener('click', () => resolve(name === button))
      sheet.append(choice)
    }
  })
}

function closeSheet() {
  document.getElementById('carrier')?.remove()
}

/** WeChat tells who its user is to apps alone that bring their secret. */
function weixin(device: Device) {
  const service = {
    id: 'weixin',
    nativeClient: device.hasWeixin,
    authResult: { openid: 'weixin-1' },
    userInfo: { openid: 'weixin-1', nickname: '小军' },
    logout: (then: () => void) => device.answer(then),
    login(then: Then, failed: Failed) {
      if (!device.manifest.plus.distribute.plugins.oauth.weixin.appsecret) device.answer(failed, { code: -7, message: '业务参数配置缺失' })
      else if (device.user.turnsBackFrom('weixin')) device.answer(failed, { code: -2, message: '用户取消' })
      else device.answer(then, { target: service })
    },
    getUserInfo: (then: (result: object) => void) => device.answer(then, {}),
  }
  return service
}

/** Tells the address once, at the first login; who the user is it tells each time. */
function apple(device: Device) {
  const service = {
    id: 'apple',
    authResult: {},
    appleInfo: { user: 'apple-1' },
    login(then: Then, failed: Failed) {
      if (device.user.turnsBackFrom('apple')) device.answer(failed, { code: 1001, message: '未能完成操作' })
      else device.answer(then, { target: service })
    },
    getUserInfo: (then: (result: object) => void) => device.answer(then, {}),
  }
  return service
}
