import { randomInt } from 'node:crypto'
import type { Professional } from '@/records'
import type { Context, ReadContext } from '@backend/engine'

/** Characters that look alike, such as 0 and O, are left out. */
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

/**
 * Stores who has recommended the service to a new professional. An unknown code is ignored, so that it keeps nobody
 * from registering.
 */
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

/**
 * Notes that a professional pays for the service from now on, for which the person who recommended it gets a reward.
 * If he has paid before, the first date stays.
 */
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
