import { comesFor, type Client, type ClientService, type Professional } from '../people'
import { preferencesOf } from '../settings/preferences'

export const clientModes = ['presential', 'remote', 'hybrid'] as const

/** How many messages a month a client may send, and how many of them are left. */
export type ChatQuota = NonNullable<Client['subscriptionData']['configChat']>

export const noChatLimit = -1

/** The client's own quota, or else the one that the leader of the team allows everybody. */
export function chatQuotaOf({ subscriptionData }: Client, leader: Professional | undefined): ChatQuota {
  if (subscriptionData.configChat) return subscriptionData.configChat
  const { limitChat, limitNumChat } = preferencesOf(leader).chat.preferencesLimitChat
  return limitChat === 'true'
    ? { numLimitChat: limitNumChat, msgPendingSend: limitNumChat }
    : { numLimitChat: noChatLimit, msgPendingSend: 0 }
}

export const offeredServices: ClientService[] = [comesFor.training, comesFor.nutrition]

/** Training is stored before nutrition. For a client who wants neither, a word of its own is stored. */
export function servicesToStore(chosen: readonly string[]): ClientService[] {
  const services = offeredServices.filter((service) => chosen.includes(service))
  return services.length > 0 ? services : [comesFor.unknown]
}

/** What clients come for to a professional of this profession. */
export function usualServices({ mode }: Professional['personalData']): ClientService[] {
  if (mode === 'Nutritionist') return [comesFor.nutrition]
  return mode === 'PT_Nutri' ? offeredServices : [comesFor.training]
}

/** A number that is stored already passes, whatever it looks like. */
export function checkPhoneField(typed: string, stored = ''): boolean {
  const phone = typed.trim()
  return !phone || phone === stored.trim() || (/[\d+]/.test(phone) && phone.length >= 9 && phone.length <= 14)
}

/** The countries in which a number keeps its first zero when it is dialled from abroad. */
const keepsZero = ['+39', '+225', '+241', '+242']

/** A stored number with its country, as it can be dialled from anywhere. It may have been typed with it. */
export function wholePhone(phone = '', dialCode = ''): string {
  const typed = phone.trim()
  if (!typed || !dialCode || /^(\+|00)/.test(typed)) return typed
  return `${dialCode} ${keepsZero.includes(dialCode) ? typed : typed.replace(/^0/, '')}`
}
