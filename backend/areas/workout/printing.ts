import { businessName } from '@/records'
import { mailClient, ownClient, signedIn } from '@backend/access'
import { is, method } from '@backend/engine'
import { sheetMail } from './sheetMail'

export const printing = {
  /** Mails a printable sheet to the address that the client signs in with. */
  sendPrint: method({
    who: signedIn,
    args: [is.object({ _id: ownClient }), is.ignored<object>(), is.text(500_000), is.text(200)],
    run(context, { _id: client }, _professional, markup, name) {
      const professional = context.store.Professionals.get(client.subscriptionData.professionalId)!
      mailClient(context, client, {
        subject: `${name} · ${businessName(professional)}`,
        ...sheetMail(markup, context.settings.outside.open.tagManager),
      })
    },
  }),
}
