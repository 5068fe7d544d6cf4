import { ref, watch, type Ref } from 'vue'

/**
 * The model of a select whose change may need a yes: it shows the new choice while `mayChange` asks, and returns to
 * the old one after a no.
 */
export function useGuardedChoice<Value>(
  current: () => Value,
  mayChange: (value: Value) => boolean | Promise<boolean>,
  change: (value: Value) => void,
): Ref<Value> {
  const shown = ref(current()) as Ref<Value>
  watch(current, (value) => (shown.value = value))
  watch(shown, async (value) => {
    if (value === current()) return
    if (await mayChange(value)) change(value)
    else shown.value = current()
  })
  return shown
}
