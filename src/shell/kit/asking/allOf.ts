/*
 * Folds several states into one: ready once each of them is, loading while one is, with the first
 * error in array order. An empty array is ready at once.
 */
import { computed } from 'vue'
import type { QuestionState } from './useQuestion'

/** Several subscriptions as one, for `<Loaded>`. */
export function allOf(subscriptions: QuestionState[]) {
  return {
    ready: computed(() => subscriptions.every(({ ready }) => ready.value)),
    loading: computed(() => subscriptions.some(({ loading }) => loading.value)),
    error: computed(() => subscriptions.find(({ error }) => error.value)?.error.value),
    answer: computed(() => undefined),
    refresh: () => subscriptions.forEach(({ refresh }) => refresh()),
  }
}
