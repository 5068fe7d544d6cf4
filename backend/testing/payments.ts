import { connectAccount } from '@backend/areas/checkout/connecting'
import { dayMs, type Context } from '@backend/engine'
import { sellingAccountOf, type PaymentAccount } from '@backend/outside/payments'
import { openAccount } from '@backend/outside/payments/local/accounts'

/** Gives a professional a payment account that has passed its review, with the Spanish tax rates. */
export function connectTestAccount(context: Context, professionalId: string): PaymentAccount {
  const yesterday = { ...context, now: new Date(context.now.getTime() - dayMs) }
  const code = openAccount(yesterday, {
    name: professionalId,
    email: `${professionalId}@x.test`,
    country: 'ES',
  })
  connectAccount(context, professionalId, code)
  return sellingAccountOf(context, context.store.Professionals.get(professionalId)!)
}
