import type { Device } from '../device'
import { known } from '../known'
import { android } from './android'
import { attribution } from './attribution'
import { audio } from './audio'
import { clipboard } from './clipboard'
import { compiledPlugins } from './compiledPlugins'
import { dom } from './dom'
import { downloader } from './downloader'
import { geolocation } from './geolocation'
import { hardware, screen } from './hardware'
import { io } from './io'
import { ios } from './ios'
import { nativeObj } from './nativeObj'
import { nativeUI } from './nativeUI'
import { navigator } from './navigator'
import { oauth } from './oauth'
import { payment } from './payment'
import { camera, gallery } from './pictures'
import { runtime } from './runtime'
import { share } from './share'
import { socket } from './socket'
import { storage } from './storage'
import { stream } from './stream'
import { system } from './system'
import { tabBar } from './tabBar'
import { uploader } from './uploader'
import { webview } from './webview'
import { zip } from './zip'

/** The phone's modules as `plus` names them. */
export function plusModules(device: Device) {
  const modules = {
    android: android(device),
    audio: audio(device),
    camera: camera(device),
    device: hardware(device),
    downloader: downloader(device),
    gallery: gallery(device),
    geolocation: geolocation(device),
    globalEvent: device.events,
    io: io(device),
    ios: ios(device),
    key: { ...device.keys, hideSoftKeybord() {} },
    nativeObj: nativeObj(device),
    nativeUI: nativeUI(device),
    navigator: navigator(device),
    networkinfo: { getCurrentType: () => (device.network.isOff ? 1 : 3) },
    oauth: oauth(device),
    os: { name: device.os, version: device.osVersion, language: 'zh-CN' },
    payment: payment(device),
    runtime: runtime(device),
    screen: screen(),
    share: share(device),
    storage: storage(device),
    uploader: uploader(device),
    webview: webview(device),
    zip: zip(device),
  }
  const report = device.faults.add
  const each = Object.entries(modules).map(([name, module]) => [name, known(`plus.${name}`, module, report)])
  return known('plus', Object.fromEntries(each), report)
}

/** Those that go by `uni.requireNativePlugin`; the framework takes its own from there too. */
export const nativeModules = (device: Device): Record<string, object> => ({
  plus: system(device),
  dom: dom(device),
  globalEvent: device.events,
  stream: stream(device),
  clipboard: clipboard(device),
  'uni-tabview': tabBar(device),
  'uni-webSocket': socket(device),
  'UTS-Proxy': compiledPlugins(device),
  attribution: attribution(device),
})
