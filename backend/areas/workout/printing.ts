import { businessName, ownId, refuse } from '@/records'
import { dailyRation, ownClient, signedIn } from '@backend/access'
import { workoutMail } from '@backend/areas/planning/workoutMail'
import { is, method } from '@backend/engine'

const sheets = dailyRation('sheets mailed', 30, 'too-many-workout-mails')

const entities: Record<string, string> = { lt: '<', gt: '>', amp: '&', quot: '"', nbsp: ' ' }

/** A sheet's words, line by line. Our mails are plain text, so nothing of the markup reaches the reader. */
function wordsOf(markup: string): string {
  return markup
    .replace(/<(h\d|strong|tr)\b[^<>]*>/gi, '\n\n')
    .replace(/<(br|div|p|li)\b[^<>]*>/gi, '\u001f')
    .replace(/<[^<>]*>/g, ' ')
    .split('\n\n')
    .map((paragraph) => paragraph.split('\u001f').map((line) => line.trim()))
    .map((lines) => lines.filter(Boolean).join('\n'))
    .filter(Boolean)
    .join('\n\n')
    .replace(/&(lt|gt|amp|quot|nbsp);/g, (_, name: string) => entities[name]!)
}

export const printing = {
  /** Mails a printable sheet to the address that the client signs in with. */
  sendPrint: method({
    who: signedIn,
    args: [is.object({ _id: ownClient }), is.ignored<object>(), is.text(500_000), is.text(200)],
    run(context, { _id: client }, _professional, markup, name) {
      const account = context.store.Users.get(client.userId) ?? refuse('not-allowed')
      sheets.take(context, `${ownId(context)} ${client._id}`)
      context.mail({
        to: account.emails[0]!.address,
        ...workoutMail(
          account.profile.language ?? context.language,
          { name, description: wordsOf(markup), exercises: [] },
          {
            name: client.personalData.name,
            professional: businessName(
              context.store.Professionals.get(client.subscriptionData.professionalId)!,
            ),
          },
        ),
      })
    },
  }),
}
