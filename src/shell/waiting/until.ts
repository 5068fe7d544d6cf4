import { watch } from 'vue'

/** Settles as soon as the condition holds; it may read anything reactive. */
export function until(condition: () => boolean): Promise<void> {
  return new Promise((resolve) => {
    const stop = watch(
      condition,
      (holds) => {
        if (!holds) return
        // On the very first run there is nothing to stop yet.
        queueMicrotask(() => stop())
        resolve()
      },
      { immediate: true, flush: 'sync' },
    )
  })
}
