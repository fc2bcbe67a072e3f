import { createPinia } from 'pinia'
import { createSSRApp } from 'vue'
import { installFailureHandling } from '@/api/failure'
import { onSessionExpired, setBearer } from '@/api/request'
import { expireLogin } from '@/app/session'
import { useAppStore } from '@/store/app'
import App from './App.vue'

export function createApp() {
  const app = createSSRApp(App)
  app.use(createPinia())
  installFailureHandling(app)
  setBearer(() => useAppStore().token)
  onSessionExpired(expireLogin)
  return { app }
}
