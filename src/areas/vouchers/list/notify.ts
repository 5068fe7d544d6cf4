import { ref } from 'vue'

/**
 * Whether the client is notified of a redemption. If the coach switches it off, it stays off until he opens the
 * section again.
 */
export const notify = ref(true)
