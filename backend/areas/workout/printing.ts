import { businessName, ownId, refuse } from '@/records'
import { dailyRation, ownClient, signedIn } from '@backend/access'
import { is, method } from '@backend/engine'
import { sheetMail } from './sheetMail'

const sheets = dailyRation('sheets mailed', 30, 'too-many-workout-mails')

export const printing = {
  /** Mails a printable sheet to the address that the client signs in with. */
  sendPrint: method({
    who: signedIn,
    args: [is.object({ _id: ownClient }), is.ignored<object>(), is.text(500_000), is.text(200)],
    run(context, { _id: client }, _professional, markup, name) {
      const account = context.store.Users.get(client.userId) ?? refuse('not-allowed')
      const professional = context.store.Professionals.get(client.subscriptionData.professionalId)!
      sheets.take(context, `${ownId(context)} ${client._id}`)
      context.mail({
        to: account.emails[0]!.address,
        subject: `${name} · ${businessName(professional)}`,
        ...sheetMail(markup, context.settings.outside.open.tagManager),
      })
    },
  }),
}
