import { computed, ref, watch } from 'vue'
import { connection } from '@/shell/live'

/** After so long people wonder. */
const patienceMs = 3000

const isLong = ref(false)
/** Something written is in sight where it was written. */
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

/** The names of what was set off and has had no answer for long. Nothing may keep people waiting in front of it. */
export const inDoubt = computed(() =>
  isLong.value ? [...new Set(unanswered.value.map(({ act }) => act!.title))] : [],
)
