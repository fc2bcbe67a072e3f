import { defineAsyncComponent } from 'vue'

/** The page doesn't wait for the map's package. */
export const MapView = defineAsyncComponent(() => import('./BrowserMap.vue'))
