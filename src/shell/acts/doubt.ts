import { computed, ref, watch } from 'vue'
import { connection } from '@/shell/live'

/** After this time without an answer, people are told that their action is still on its way. */
const patienceMs = 3000

const isLong = ref(false)
/** Messages (`act.to`) are left out: the conversation itself shows that they are still being sent. */
const unanswered = computed(() => connection.calls.unanswered().filter(({ act }) => !act?.to))

watch(
  () => unanswered.value[0],
  (oldest, _, onCleanup) => {
    isLong.value = false
    if (!oldest) return
    const timer = setTimeout(() => (isLong.value = true), patienceMs)
    onCleanup(() => clearTimeout(timer))
  },
)

/**
 * The names of the actions that are unanswered, once the oldest has waited too long; empty before. While there are
 * any, no busy indicator may cover the page.
 */
export const inDoubt = computed(() =>
  isLong.value ? [...new Set(unanswered.value.map(({ act }) => act!.title))] : [],
)
