/** The framework's script layer, put together as its phone packages do it. */
import framework from '@dcloudio/uni-app-plus/dist/uni.runtime.esm.js'
import { initApp } from '@dcloudio/uni-app-plus/dist/uni.vue.js'
import * as vue from 'vue'

function createVueApp(...options) {
  const app = vue.createVueApp(...options)
  const { mount } = app
  app.mount = (container) => {
    initApp(app)
    const instance = mount(container)
    framework.__registerApp(instance)
    return instance
  }
  return app
}

Object.assign(globalThis, framework, { Vue: { ...vue, createVueApp, createSSRApp: createVueApp } })
