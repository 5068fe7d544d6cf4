import { shallowRef, useTemplateRef, watch } from 'vue'

/**
 * Follows `current`, but keeps the last value if it disappears while the component's `form` has entries that are not
 * saved. So nobody loses what he has entered when a coach removes the record; saving then tells what has happened.
 */
export function useHeld<Value>(current: () => Value | undefined) {
  const form = useTemplateRef<{ hasEntries: boolean }>('form')
  const held = shallowRef(current())
  watch(current, (now) => {
    if (now || !form.value?.hasEntries) held.value = now
  })
  return { held, hasEntries: () => !!form.value?.hasEntries }
}
