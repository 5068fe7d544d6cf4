import { shallowRef } from 'vue'
import { deviceTimeZone } from '@/records/figures/timeZones'

/** How many milliseconds the backend's clock is ahead. Somebody who tries out the application can move it. */
export const clockAheadMs = shallowRef(0)

/** In every time zone, days begin at a full quarter of an hour. */
const quarterMs = 15 * 60_000
const quarter = shallowRef(0)

/**
 * The current time by the backend's clock. Reactive: everything calculated from it is updated when that clock is
 * moved, and every quarter of an hour, because phones and studio computers leave a page open for days.
 */
export const now = () => (void quarter.value, new Date(Date.now() + clockAheadMs.value))

const zone = shallowRef(deviceTimeZone())
/** The time zone of the device. Reactive, because people travel with the page open. */
export const deviceZone = () => zone.value

export function keepTime(): void {
  function look() {
    quarter.value = Math.floor((Date.now() + clockAheadMs.value) / quarterMs)
    zone.value = deviceTimeZone()
  }
  setInterval(look, 5000)
  // Timers don't run while the device sleeps.
  document.addEventListener('visibilitychange', look)
  look()
}
