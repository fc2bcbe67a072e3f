/** A map with a pin on `point`, which stands in its middle at first and whenever it changes. */
export { default as MapView } from './DeviceMap.vue'
