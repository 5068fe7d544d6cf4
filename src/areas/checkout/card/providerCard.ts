/*
 * Implements CardClient with Stripe's own card element, so the typed card stays inside Stripe's
 * frame. The pure entry point adds Stripe's script to the page only when loadStripe is called, not
 * on import.
 */
import { loadStripe } from '@stripe/stripe-js/pure'
import type { CardClient } from './cardClient'

const style = {
  base: {
    color: '#32325d',
    fontFamily: '"Helvetica Neue", Helvetica, sans-serif',
    fontSize: '16px',
    fontSmoothing: 'antialiased',
    '::placeholder': { color: '#aab7c4' },
  },
  invalid: { color: '#fa755a', iconColor: '#fa755a' },
}

export async function providerCard(key: string, stripeAccount: string): Promise<CardClient> {
  // The connected account is fixed here for all later calls, so the client secret given to
  // confirmSetup must come from a setup intent of that same account.
  const stripe = (await loadStripe(key, { stripeAccount }))!
  const card = stripe.elements().create('card', { style, classes: { base: 'form-control' } })
  return {
    mount: (container) => card.mount(container),
    // Once the input is fine again the event has no error, and the listener gets undefined, which
    // lets it clear an earlier message.
    onChange: (listener) => void card.on('change', ({ error }) => listener(error?.message)),
    async confirmSetup(clientSecret, billing_details) {
      // Stripe resolves with an error for a refused card instead of rejecting, so callers must
      // look at the result.
      const result = await stripe.confirmCardSetup(clientSecret, {
        payment_method: { card, billing_details },
      })
      if (result.error) return result
      // Stripe types payment_method as an id, an expanded object or null, while ConfirmedSetup
      // wants a plain string.
      return {
        setupIntent: { ...result.setupIntent, payment_method: String(result.setupIntent.payment_method) },
      }
    },
    destroy: () => card.destroy(),
  }
}
