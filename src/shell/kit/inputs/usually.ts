import { computed, shallowRef } from 'vue'
import { wouldLose } from '../dialogs/leaving'

/**
 * Follows the usual value until another is chosen, and again once that is `undefined` or the usual one: a form or list that
 * is left open overnight goes on with the new day, also after somebody has gone back to "today".
 */
export function defaultingTo<Value>(usual: () => Value) {
  const chosen = shallowRef<Value>()
  return computed<Value, Value | undefined>({
    get: () => chosen.value ?? usual(),
    set: (value) => (chosen.value = value === usual() ? undefined : value),
  })
}

/** For what somebody writes down: once he has begun to enter it, it belongs to the day on which he began. */
export function defaultingToStart<Value>(usual: () => Value) {
  const begun = computed<Value>((before) => {
    const present = usual()
    return before === undefined || !wouldLose() ? present : before
  })
  return defaultingTo(() => begun.value)
}
