import { computed, shallowRef } from 'vue'
import { wouldLose } from '../dialogs/leaving'

/**
 * A ref that shows the default until somebody chooses another value. Choosing `undefined` or the default itself
 * returns to the default. So a form or list that is left open overnight moves on to the new day.
 */
export function defaultingTo<Value>(usual: () => Value) {
  const chosen = shallowRef<Value>()
  return computed<Value, Value | undefined>({
    get: () => chosen.value ?? usual(),
    set: (value) => (chosen.value = value === usual() ? undefined : value),
  })
}

/**
 * Like `defaultingTo`, but the default stays the same while there is unsaved work: an entry that was begun before
 * midnight belongs to the day on which it was begun.
 */
export function defaultingToStart<Value>(usual: () => Value) {
  const begun = computed<Value>((before) => {
    const present = usual()
    return before === undefined || !wouldLose() ? present : before
  })
  return defaultingTo(() => begun.value)
}
