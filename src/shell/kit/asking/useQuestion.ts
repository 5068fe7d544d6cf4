import { computed, onScopeDispose, ref, shallowRef, watch, type ComputedRef } from 'vue'
import { teamPreferences } from '@/shell/account/preferences'
import { asUserAction } from '@/shell/acts/acts'
import { connection, isCollaborator } from '@/shell/live'
import { reached } from '@/shell/reached'

/** What a question and a subscription have in common, and `<Loaded>` draws. */
export interface QuestionState<Answer = unknown> {
  /** True once there is something to show, also while a newer answer is on its way. */
  ready: ComputedRef<boolean>
  loading: ComputedRef<boolean>
  /** The reason why there is no answer. */
  error: ComputedRef<string | undefined>
  answer: ComputedRef<Answer | undefined>
  /** Asks again: after a failure, or after a change that the answer would not show by itself. */
  refresh(): void
}

/**
 * Asks the backend, and anew whenever what it is `about` changes; not at all while that is `undefined`. Only the latest
 * answer counts, and the one before stays on screen until it is there.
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
  // What a collaborator is told goes by the rights that his team's leader gives him.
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
