import { useEventListener, useWakeLock } from '@vueuse/core'
import { computed, onScopeDispose, reactive, ref } from 'vue'
import { openDialog } from '@/shell/kit'
import { reading, tellTimer, timer } from './runningTimer'
import { prepareSounds } from './sounds'
import { isRunning } from './timer'
// Not loaded on use: by then there may be no signal.
import WorkoutCrono from './workoutCrono.vue'

/** The timer for as long as a workout's screen is there. However that is left, what runs is paused. */
export function useTimer() {
  const barWanted = ref(false)
  const screen = useWakeLock()

  async function open() {
    screen.request('screen').catch(() => {})
    void prepareSounds()
    barWanted.value ||= !!timer.value
    await openDialog(WorkoutCrono)
    // What was started there goes on in sight.
    barWanted.value ||= !!timer.value
  }

  function hideBar() {
    barWanted.value = false
    tellTimer({ do: 'close' })
  }

  useEventListener(document, 'visibilitychange', () => tellTimer({ do: 'tick' }))
  onScopeDispose(() => {
    screen.release().catch(() => {})
    tellTimer({ do: 'leave' })
  })

  return reactive({
    open,
    hideBar,
    showsBar: computed(() => barWanted.value && !!timer.value),
    pulses: computed(() => isRunning(timer.value) && reading.value?.phase !== 'preparation'),
  })
}
