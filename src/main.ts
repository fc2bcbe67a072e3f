import { createPinia } from 'pinia'
import { createSSRApp } from 'vue'
import '@/features'
import { installFailureHandling } from '@/api/failure'
import { onSessionExpired, setBearer } from '@/api/request'
import { expireLogin } from '@/app/session'
import { startsAtHome } from '@/platform/launch'
import { readOutsideAddresses } from '@/platform/pageQuery'
import { useMallLoginStore } from '@/store/mallLogin'
import App from './App.vue'
import { askForFirstPage } from './pages/workList/firstPage'

export function createApp() {
  readOutsideAddresses()
  const app = createSSRApp(App)
  app.use(createPinia())
  installFailureHandling(app)
  setBearer(() => useMallLoginStore().token)
  onSessionExpired(expireLogin)
  if (startsAtHome()) askForFirstPage()
  return { app }
}
