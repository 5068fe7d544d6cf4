import { shallowRef } from 'vue'

/** How far the backend's clock has been moved, by somebody who tries the application. */
export const clockAheadMs = shallowRef(0)

/** The present, as the backend sees it. What is worked out of it follows when the clock is moved. */
export const now = () => new Date(Date.now() + clockAheadMs.value)
