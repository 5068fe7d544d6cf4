import type { Client, ClientService, Professional } from '../people'
import { preferencesOf } from '../settings/preferences'

export const clientModes = ['presential', 'remote', 'hybrid'] as const

/** How many messages a month a client may send, and how many of them are left. */
export type ChatQuota = NonNullable<Client['subscriptionData']['configChat']>

export const noChatLimit = -1

/** His own quota, or else what the leader of the team allows everybody. */
export function chatQuotaOf({ subscriptionData }: Client, leader: Professional | undefined): ChatQuota {
  if (subscriptionData.configChat) return subscriptionData.configChat
  const { limitChat, limitNumChat } = preferencesOf(leader).chat.preferencesLimitChat
  return limitChat === 'true'
    ? { numLimitChat: limitNumChat, msgPendingSend: limitNumChat }
    : { numLimitChat: noChatLimit, msgPendingSend: 0 }
}

/** Training stands before nutrition, and having neither has a word of its own. */
export function servicesToStore(chosen: readonly string[]): ClientService[] {
  const services = (['Entrenamiento', 'Nutrición'] as const).filter((service) => chosen.includes(service))
  return services.length > 0 ? services : ['No especificado']
}

/** A number that is stored already passes, whatever it looks like. */
export function checkPhoneField(typed: string, stored = ''): boolean {
  const phone = typed.trim()
  return !phone || phone === stored.trim() || (/[\d+]/.test(phone) && phone.length >= 9 && phone.length <= 14)
}
