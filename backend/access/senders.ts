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

/** The sender of mails about a login: the professional of a client, or the platform for everybody else. */
export function senderOfLogin(context: Pick<Context, 'rootUrl' | 'store'>, userId: string): Sender {
  const { client } = callerOf(context.store, userId)
  return senderOf(context, context.store.Professionals.get(client?.subscriptionData.professionalId))
}
