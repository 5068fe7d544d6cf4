/*
 * Has the markup of a sheet turned into html and text by `sheetMail` in `prepare`, then mails both
 * from `run`, which finds them in `context.prepared`.
 */
import { businessName } from '@/records'
import { mailClientOrRefuse, ownClient, signedIn } from '@backend/access'
import { Turns } from '@backend/areas/files/turns'
import { is, method } from '@backend/engine'
import { sheetMail } from './sheetMail'

const turns = new Turns()

export const printing = {
  /** Mails a printable sheet to the address that the client signs in with. */
  sendPrint: method({
    who: signedIn,
    args: [is.object({ _id: ownClient }), is.ignored<object>(), is.text(1_000_000), is.text(200)],
    prepare: ({ user, address, settings }, _client, _professional, markup) =>
      turns.take(user._id, () => sheetMail(markup, settings.outside.open.tagManager), address),
    run(context, { _id: client }, _professional, _markup, name) {
      // The name in the subject comes from the client's own subscription; what the caller sends as
      // the professional is ignored.
      const professional = context.store.Professionals.get(client.subscriptionData.professionalId)!
      mailClientOrRefuse(context, client, {
        subject: `${name} · ${businessName(professional)}`,
        ...context.prepared,
      })
    },
  }),
}
