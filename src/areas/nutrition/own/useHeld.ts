import { shallowRef, useTemplateRef, watch } from 'vue'

/**
 * `held` is what is there by now; or, while the component's `form` holds something that isn't recorded, what was there last. So nobody
 * loses what he has entered when it is taken away, and finishing says what has happened.
 */
export function useHeld<Value>(current: () => Value | undefined) {
  const form = useTemplateRef<{ hasEntries: boolean }>('form')
  const held = shallowRef(current())
  watch(current, (now) => {
    if (now || !form.value?.hasEntries) held.value = now
  })
  return { held, hasEntries: () => !!form.value?.hasEntries }
}
