import { ref } from 'vue'

/** Whether the client is told of a redemption. Whoever says no is not asked again until he opens the section anew. */
export const notify = ref(true)
