import { refuse, type Professional } from '@/records'
import type { Context } from '@backend/engine'
import { localProvider } from './local'
import type { PaymentAccount, PaymentProvider } from './provider'

export type * from './provider'

export function paymentProvider(context: Context): PaymentProvider {
  return context.settings.hasPaymentService ? localProvider(context) : refuse('payment-service-unavailable')
}

/** The professional's payment account, or undefined if he has connected none. */
export function paymentAccountOf(
  context: Context,
  { paymentsData }: Professional,
): PaymentAccount | undefined {
  const id = paymentsData?.stripe_user_id
  return id ? paymentProvider(context).account(id) : undefined
}

/** The account of a professional who can take payments now. Refuses if he can't. */
export function sellingAccountOf(context: Context, professional: Professional): PaymentAccount {
  const account = professional.paymentsData?.disabled ? undefined : paymentAccountOf(context, professional)
  return account ?? refuse('no-payment-account')
}
