import { watch } from 'vue'

/** Resolves as soon as the condition is true. The condition has to read reactive values. */
export function until(condition: () => boolean): Promise<void> {
  return new Promise((resolve) => {
    const stop = watch(
      condition,
      (holds) => {
        if (!holds) return
        // On the first run, `stop` has no value yet.
        queueMicrotask(() => stop())
        resolve()
      },
      { immediate: true, flush: 'sync' },
    )
  })
}
