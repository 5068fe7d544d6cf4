import { randomInt } from 'node:crypto'
import type { Professional } from '@/records'
import type { Context, ReadContext } from '@backend/engine'

/** Without those that people mistake for each other. */
const letters = 'ABCDEFGHJKMNPQRSTUVWXYZ23456789'
const codeLength = 8

export function referrerOf({ store }: ReadContext, code: string | undefined): Professional | undefined {
  return code
    ? store.Professionals.findOne({ 'personalData.referralCode': code.trim().toUpperCase() })
    : undefined
}

export function giveReferralCode(context: Context, { _id }: Professional): void {
  let code: string
  do code = Array.from({ length: codeLength }, () => letters[randomInt(letters.length)]).join('')
  while (referrerOf(context, code))
  context.store.Professionals.update(_id, { 'personalData.referralCode': code })
}

/** A code that nobody has keeps nobody from registering. */
export function noteReferral(
  context: Context,
  { _id, createdAt }: Professional,
  code: string | undefined,
): void {
  const referrer = referrerOf(context, code)
  if (referrer)
    context.store.Professionals.update(_id, {
      referredBy: referrer._id,
      'subscriptionData.beginDemo': createdAt,
    })
}

/** He pays for the service from now on, which earns whoever brought him the reward. The first date stays. */
export function activateSubscription(
  { store, now }: Context,
  professional: Professional,
  price?: number,
): void {
  store.Professionals.update(professional._id, {
    'subscriptionData.subscriptionActivationDate':
      professional.subscriptionData.subscriptionActivationDate ?? now,
    subscriptionPrice: price ?? professional.subscriptionPrice,
  })
}
