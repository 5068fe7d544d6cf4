import { shallowRef } from 'vue'
import { deviceTimeZone } from '@/records/figures/timeZones'

/** How far the backend's clock has been moved, by somebody who tries the application. */
export const clockAheadMs = shallowRef(0)

/** In every time zone days begin on one. */
const quarterMs = 15 * 60_000
const quarter = shallowRef(0)

/**
 * The present, as the backend sees it. What is worked out of it follows when the clock is moved, and with every quarter of
 * an hour: phones and studio computers leave a page open for days.
 */
export const now = () => (void quarter.value, new Date(Date.now() + clockAheadMs.value))

const zone = shallowRef(deviceTimeZone())
/** The clocks of the device, which travels with its pages open. */
export const deviceZone = () => zone.value

export function keepTime(): void {
  function look() {
    quarter.value = Math.floor((Date.now() + clockAheadMs.value) / quarterMs)
    zone.value = deviceTimeZone()
  }
  setInterval(look, 5000)
  // Timers sleep with the device.
  document.addEventListener('visibilitychange', look)
  look()
}
