/** The framework's script layer, put together as its phone packages do it. */
import framework from '@dcloudio/uni-app-plus/dist/uni.runtime.esm.js'
import * as nativeVue from '@dcloudio/uni-app-vue/dist/nvue.runtime.esm.prod.js'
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

const callHooks = ({ $ }, name, ...given) => $[name]?.forEach((hook) => hook(...given))

/** Starts the page in a web view of its own; until then a stand-in has its place among the open pages. */
function createPageApp(page, { __pageId, __pageQuery }) {
  const setup = (props, context) => {
    const { proxy } = nativeVue.getCurrentInstance()
    const place = getCurrentPages().find(({ $page }) => $page.id === __pageId)
    place.__setup(proxy, place)
    return page.setup(props, context)
  }
  const app = nativeVue.createApp({ ...page, setup })
  const view = plus.webview.getWebviewById(String(__pageId))
  const { mount } = app
  app.mount = () => {
    const root = mount(view.root)
    callHooks(root, 'onLoad', __pageQuery)
    callHooks(root, 'onShow')
    callHooks(root, 'onReady')
    view.addEventListener('close', () => {
      callHooks(root, 'onUnload')
      app.unmount()
    })
  }
  return app
}

Object.assign(globalThis, framework, {
  Vue: { ...vue, createVueApp, createSSRApp: createVueApp },
  /** That of pages which the phone draws itself. */
  NativeVue: { ...nativeVue, createPageApp },
})
