import { businessName, callerOf, contactEmail, fileAddress, type Professional } from '@/records'
import { brandStyle, QUELVO_COLOURS } from '@/records/settings/brandStyle'
import type { Context, Sender } from '@backend/engine'

/** Clients are written to by their professional; without one, the mail is ours. */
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

/** Of what somebody gets about his login: the professional whose pages it opens. */
export function senderOfLogin(context: Pick<Context, 'rootUrl' | 'store'>, userId: string): Sender {
  const { client } = callerOf(context.store, userId)
  return senderOf(context, context.store.Professionals.get(client?.subscriptionData.professionalId))
}
