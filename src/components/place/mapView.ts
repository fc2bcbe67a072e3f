/**
 * A map with a pin on `point`, which stands in its middle at first and whenever it changes. Paler pins stand on the
 * points of `others`; `choose` tells which of them is tapped. All points of `within` are in sight at first.
 */
export { default as MapView } from './DeviceMap.vue'
