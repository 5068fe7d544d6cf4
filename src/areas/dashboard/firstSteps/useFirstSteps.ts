import { createSharedComposable } from '@vueuse/core'
import { computed, reactive } from 'vue'
import { stepsOf, verticalOf } from '@/records/dashboard'
import { isDemoStepsActive } from '@/shell/account/onboarding'
import { caller, useSubscription } from '@/shell/live'

/** The signed-in professional's steps, and whether their panel is open: the same for the page and the layout. */
export const useFirstSteps = createSharedComposable(() => {
  const learner = computed(() => (isDemoStepsActive() ? caller().professional : undefined))
  const sample = useSubscription(() => learner.value && ['getIfHasClientDemoReal', learner.value._id])
  // If that fails, the professional begins with a client of his own instead of the sample client.
  const isAnswered = computed(() => sample.ready.value || sample.error.value)
  const cards = computed(() =>
    learner.value && isAnswered.value ? stepsOf(learner.value, sample.answer.value) : [],
  )
  const done = computed(() => cards.value.filter(({ completed }) => completed).length)

  return reactive({
    cards,
    mode: computed(() => learner.value && verticalOf(learner.value)),
    ratio: computed(() => `${done.value}/${cards.value.length}`),
    percentage: computed(() => Math.round((100 * done.value) / (cards.value.length || 1))),
    areLeft: computed(() => done.value < cards.value.length),
    isOpen: false,
  })
})
