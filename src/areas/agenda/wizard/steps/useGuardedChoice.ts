import { ref, watch, type Ref } from 'vue'

/** A select whose choice may cost something: it shows the new one while `mayChange` asks, and goes back on a no. */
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
