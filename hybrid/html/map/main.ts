/*
 * Mounts the map picker component on the page's `#map-pick` element.
 */
import { createApp } from 'vue'
import MapPick from './MapPick.vue'

createApp(MapPick).mount('#map-pick')
