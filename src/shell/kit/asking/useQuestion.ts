import { computed, onScopeDispose, ref, shallowRef, watch, type ComputedRef } from 'vue'
import { teamPreferences } from '@/shell/account/preferences'
import { asUserAction } from '@/shell/acts/acts'
import { connection, isCollaborator } from '@/shell/live'
import { reached } from '@/shell/reached'

/** The state of a question to the backend. Subscriptions have the same fields, so `<Loaded>` can show both. */
export interface QuestionState<Answer = unknown> {
  /** True once there is something to show, also while a newer answer is being loaded. */
  ready: ComputedRef<boolean>
  loading: ComputedRef<boolean>
  /** The reason why there is no answer. */
  error: ComputedRef<string | undefined>
  answer: ComputedRef<Answer | undefined>
  /** Asks again: after a failure, or after a change that the answer would not show by itself. */
  refresh(): void
}

/**
 * Asks the backend, and again whenever the value of `about` changes. While that is `undefined`, nothing is asked.
 * Only the answer to the latest question counts; until it arrives, the previous answer stays on screen.
 *
 *     const uses = useQuestion(() => tag.value, (_tagName) => qvCall('allItemsTags', { _tagName }))
 *     const once = useQuestion(() => qvCall('…'))
 */
export function useQuestion<Answer>(ask: () => Promise<Answer>): QuestionState<Answer>
export function useQuestion<About, Answer>(
  about: () => About | undefined,
  ask: (about: About) => Promise<Answer>,
): QuestionState<Answer>
export function useQuestion(first: () => unknown, second?: (about: unknown) => unknown): QuestionState {
  const [about, ask] = second ? [first, second] : [() => true, () => first()]
  const outcome = shallowRef<{ answer: unknown } | { reason: string }>()
  const loading = ref(false)
  const error = computed(() =>
    outcome.value && 'reason' in outcome.value ? outcome.value.reason : undefined,
  )
  let latest = 0

  async function refresh(): Promise<void> {
    const turn = ++latest
    const subject = about()
    loading.value = subject !== undefined
    if (!loading.value || error.value) outcome.value = undefined
    if (!loading.value) return
    const arrived = await reached()
      .then(() => asUserAction(undefined, () => ask(subject)))
      .then(
        (answer) => ({ answer }),
        (thrown: unknown) => ({ reason: reasonOf(thrown) }),
      )
    if (turn !== latest) return
    outcome.value = arrived
    loading.value = false
  }

  watch(() => JSON.stringify(about()), refresh, { immediate: true })
  // The answers for collaborators depend on the rights that the leader of their team gives them.
  watch(() => isCollaborator() && JSON.stringify(teamPreferences().colab), refresh)
  watch(connection.connected, (isBack) => isBack && error.value === 'no-connection' && refresh())
  onScopeDispose(() => latest++, true)

  return {
    ready: computed(() => !!outcome.value && !error.value),
    loading: computed(() => loading.value),
    error,
    answer: computed(() => (outcome.value && 'answer' in outcome.value ? outcome.value.answer : undefined)),
    refresh,
  }
}

function reasonOf(thrown: unknown): string {
  if (thrown instanceof Error && 'reason' in thrown) return String(thrown.reason)
  console.error(thrown)
  return 'unexpected'
}
