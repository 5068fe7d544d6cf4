import { createApp, h, ref } from 'vue'
import { now } from '@/shell/clock'
import { t } from '@/shell/language'
import type { CardClient } from './cardClient'
import LocalCardField from './localCardField.vue'
import { cardProblems, testCardOf, type TypedCard } from './typedCard'

const messageOf = (code: string) => t(`billing.card.problems.${code}`)

/** The local provider's field. It takes test cards only, so that nobody leaves a real one here. */
export function localCard(): CardClient {
  const card = ref<TypedCard>({ number: '', expiry: '', cvc: '' })
  let tell: ((problem: string | undefined) => void) | undefined

  function change(typed: TypedCard) {
    card.value = typed
    // A field that is still incomplete isn't reported while the user types.
    const wrong = cardProblems(typed, now()).find((problem) => !problem.startsWith('incomplete'))
    tell?.(wrong && messageOf(wrong))
  }

  const field = createApp(() => h(LocalCardField, { card: card.value, onTyped: change }))
  return {
    mount: (container) => void field.mount(container),
    onChange: (listener) => (tell = listener),
    async confirmSetup(clientSecret) {
      const saved = testCardOf(card.value)
      const code = cardProblems(card.value, now())[0] ?? (saved === 'pm_test_refused' && 'card_declined')
      if (code) return { error: { code, message: messageOf(code) } }
      return { setupIntent: { id: clientSecret.split('_secret')[0]!, payment_method: saved! } }
    },
    destroy: () => field.unmount(),
  }
}
