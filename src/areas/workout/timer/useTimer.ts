import { useEventListener, useWakeLock } from '@vueuse/core'
import { computed, onScopeDispose, reactive, ref } from 'vue'
import { openDialog } from '@/shell/kit'
import { reading, tellTimer, timer } from './runningTimer'
import { prepareSounds } from './sounds'
import { isRunning } from './timer'
// Imported with the page and not on use, because there may be no connection by then.
import WorkoutCrono from './workoutCrono.vue'

/** The timer for a workout's screen. Leaving the screen in any way pauses it. */
export function useTimer() {
  const barWanted = ref(false)
  const screen = useWakeLock()

  async function open() {
    screen.request('screen').catch(() => {})
    void prepareSounds()
    barWanted.value ||= !!timer.value
    await openDialog(WorkoutCrono)
    // A timer that was started in the dialog is then shown in the bar.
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
