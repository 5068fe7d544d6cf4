import { businessName, callerOf, contactEmail, fileAddress, type Professional } from '@/records'
import { brandStyle, QUELVO_COLOURS } from '@/records/settings/brandStyle'
import type { Context, Sender } from '@backend/engine'

/** The sender that a mail shows: the given professional, or the platform itself. */
export function senderOf({ rootUrl }: Pick<Context, 'rootUrl'>, leader?: Professional): Sender {
  const { colorBackground, colorText } = (leader && brandStyle(leader.personalData)) ?? QUELVO_COLOURS
  const logoId = leader?.personalData.images?.logoId
  return {
    name: leader ? businessName(leader) : 'Quelvo',
    address: leader && contactEmail(leader),
    logo: rootUrl + (logoId ? fileAddress('Images', logoId) : '/img/quelvo-icon.png'),
    colours: [colorBackground, colorText],
  }
}

/**
 * The sender of mails about a login: the professional of a client, or the platform for everybody else. Anybody can
 * register a business under any name and add a stranger's address. So until the professional has confirmed his own
 * address, he is not named to clients who haven't confirmed theirs or have no password yet.
 */
export function senderOfLogin(
  { rootUrl, store, backendOnly: hidden }: Pick<Context, 'rootUrl' | 'store' | 'backendOnly'>,
  userId: string,
): Sender {
  const { user, client } = callerOf(store, userId)
  const leader = store.Professionals.get(client?.subscriptionData.professionalId)
  const mayBeStranger = user?.unconfirmed || !hidden.Logins.get(userId)?.password
  const isNamed = !mayBeStranger || !store.Users.get(leader?.userId)?.unconfirmed
  return senderOf({ rootUrl }, isNamed ? leader : undefined)
}
