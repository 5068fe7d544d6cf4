import { computed, shallowRef } from 'vue'

/**
 * Follows the usual value until another is chosen, and again once that is `undefined`: a form or list that is left open
 * overnight goes on with the new day.
 */
export function usually<Value>(usual: () => Value) {
  const chosen = shallowRef<Value>()
  return computed<Value, Value | undefined>({
    get: () => chosen.value ?? usual(),
    set: (value) => (chosen.value = value),
  })
}
