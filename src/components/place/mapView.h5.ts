export { default as MapView } from './BrowserMap.vue'
