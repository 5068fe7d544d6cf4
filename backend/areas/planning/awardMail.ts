/*
 * Builds the mail that congratulates a client on an achievement, as plain text and as HTML from
 * the same words. The filled-in text is cut into paragraphs: the first three go into a card with
 * logo and badge, the rest follow below it. The recipient is left for the caller to add.
 */
import { capitalizeString, escaped, type Client, type Professional } from '@/records'
import type { Achievement } from '@/records/evolution'
import { inLanguage } from '@/records/library'
import { wordsIn } from '@/texts'
import { senderOf } from '@backend/access'
import { awardBackgroundPath } from '@backend/areas/files/awardBackground'
import { mailsIn, type Context, type Mail } from '@backend/engine'

/**
 * Each phrase completes the sentence around `__kind__`, so the German ones are in the accusative
 * that "Du bekommst" needs.
 */
const kinds = {
  en: { trophies: 'a new trophy', milestones: 'a new milestone', compliments: 'a new badge' },
  es: { trophies: 'un nuevo trofeo', milestones: 'un nuevo hito', compliments: 'una nueva insignia' },
  de: {
    trophies: 'einen neuen Pokal',
    milestones: 'einen neuen Meilenstein',
    compliments: 'ein neues Abzeichen',
  },
}

/** The card shows the first three paragraphs; the others are below it. */
const words = mailsIn({
  en: {
    award: {
      SUBJECT: 'You did it: __achievement__',
      TEXT: `Congratulations, __name__!

You have earned __kind__.

__achievement__

It is all your own work. Keep it up!

__professional__`,
    },
  },
  es: {
    award: {
      SUBJECT: 'Lo has conseguido: __achievement__',
      TEXT: `¡Enhorabuena, __name__!

Has conseguido __kind__.

__achievement__

El mérito es todo tuyo. ¡Sigue así!

__professional__`,
    },
  },
  de: {
    award: {
      SUBJECT: 'Geschafft: __achievement__',
      TEXT: `Herzlichen Glückwunsch, __name__!

Du bekommst __kind__.

__achievement__

Das hast du dir selbst erarbeitet. Weiter so!

__professional__`,
    },
  },
})

/** Congratulates a client, with the same card that the professional sees of the achievement. */
export function awardMail(
  context: Context,
  leader: Professional,
  client: Client,
  { _id, category, name }: Achievement,
): Omit<Mail, 'to'> {
  const { store, rootUrl } = context
  // The client's own language comes first; the language of the context serves only if the client's
  // user has none.
  const language = store.Users.get(client.userId)?.profile.language ?? context.language
  const sender = senderOf(context, leader)
  const letter = words(language, 'award', {
    name: capitalizeString(client.personalData.name),
    kind: wordsIn(language, kinds)[category],
    achievement: inLanguage(name, language),
    professional: sender.name,
  })
  // Blank lines separate the paragraphs, so every translation must keep greeting, kind and
  // achievement as its first three. Escaping comes after filling in, because names become part of
  // the HTML. In English, `below` holds "It is all your own work. Keep it up!" and the
  // professional's name.
  const [greeting, earned, achievement, ...below] = letter.text.split('\n\n').map(escaped)
  // A `#` would begin the fragment of the address and cut the colour off from the query: `#808080`
  // is passed as `808080`.
  const colour = sender.colours[0].replace('#', '')
  // Mail programs show no drawings, so the pictures are there as PNG too, and the background may stay plain.
  const image = (address: string, size: string) =>
    `<p style="margin:0 0 20px"><img src="${escaped(address)}" alt="" style="${size}" /></p>`
  const card = `<div style="padding:32px 40px 24px;text-align:center;color:#1b2430;background:#f7f8fa url('${rootUrl}${awardBackgroundPath}?color=${colour}') center/100% 100%;border-radius:12px">
${image(sender.logo, 'max-width:173px;max-height:56px')}
<p style="margin:0 0 20px"><b>${greeting}</b><br />${earned}</p>
${image(`${rootUrl}/img/achievements/${_id}.png`, 'width:170px;height:170px')}
<p style="margin:0 0 20px;font-size:26px;font-weight:700">${achievement!.toUpperCase()}</p>
${image(`${rootUrl}/img/powered-quelvo.png`, 'width:80px')}
</div>`
  // Subject and plain text come from `letter` unescaped, as only the HTML needs escaping.
  return {
    ...letter,
    sender,
    html: card + below.map((text) => `<p style="margin:20px 0 0">${text}</p>`).join(''),
  }
}
