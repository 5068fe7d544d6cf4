/*
 * Words the mails that invite a client or a colleague, in English, Spanish and German.
 * `clientInvitation` puts together the professional's title and text, a sentence from `ways` that
 * says where the link leads, and the link itself. `teamMail` instead holds whole templates, whose
 * marks between double underscores are filled with the caller's values. Both take the button's
 * label from `ways`, and both leave the recipient to the caller.
 */
import type { Professional } from '@/records'
import { formatTitleEmailInvitation } from '@/records/ownApp'
import type { SubscriptionPlan } from '@/records/sales'
import { translate, wordsIn } from '@/texts'
import { termsText } from '@backend/areas/sales/offers/terms'
import { mailsIn, type Context, type Mail } from '@backend/engine'

/** Follows the professional's own text and says where the link leads. */
const ways = {
  en: {
    ACCEPT: 'Accept the invitation',
    signUp: 'Answer a few questions and choose a password to get started:',
    plan: '“__plan__” is waiting for you: __terms__. Answer a few questions, choose a password, and pay by card:',
    password:
      'Choose a password to get started. The link works once and for 30 days; after that, “Forgotten your password?” on the log-in page takes you there as well.',
  },
  es: {
    ACCEPT: 'Aceptar la invitación',
    signUp: 'Responde a unas preguntas, elige una contraseña y ya estás dentro:',
    plan: 'Te espera «__plan__»: __terms__. Responde a unas preguntas, elige una contraseña y paga con tarjeta:',
    password:
      'Elige una contraseña y ya estás dentro. El enlace sirve una sola vez y caduca en 30 días; después también puedes entrar con «¿Has olvidado la contraseña?» en la página de acceso.',
  },
  de: {
    ACCEPT: 'Einladung annehmen',
    signUp: 'Beantworte ein paar Fragen, wähle ein Passwort, und schon bist du dabei:',
    plan: '„__plan__“ wartet auf dich: __terms__. Beantworte ein paar Fragen, wähle ein Passwort und zahle mit Karte:',
    password:
      'Wähle ein Passwort, und schon bist du drin. Der Link funktioniert einmal und 30 Tage lang; danach kommst du auch über „Passwort vergessen?“ auf der Anmeldeseite hinein.',
  },
}

/**
 * `to` chooses the sentence before the link, but a `plan` takes precedence over it.
 */
interface Invitation {
  name: string
  language: string
  to: 'signUp' | 'password'
  link: string
  /** The plan that the client will pay for. */
  plan?: SubscriptionPlan
}

/**
 * Invites a client with the professional's welcome e-mail, or with our text until the
 * professional has confirmed his own address.
 */
export function clientInvitation(
  { store }: Pick<Context, 'store'>,
  leader: Professional,
  { name, language, to, link, plan }: Invitation,
): Omit<Mail, 'to'> {
  // Until then a copy with empty `preferences` is passed on, so that no text of his is found
  // there. The stored record stays as it is.
  const isKnown = !store.Users.get(leader.userId)?.unconfirmed
  const { emailTitle, emailText } = formatTitleEmailInvitation(
    isKnown ? leader : { ...leader, preferences: {} },
    name,
    language,
  )
  const words = wordsIn(language, ways)
  // A plan called Gold, for example, gives “Gold” is waiting for you, followed by its terms;
  // without one the sentence is `signUp` or `password`.
  const way = plan
    ? translate(words, 'plan', { plan: plan.name, terms: termsText(language, plan) })
    : words[to]
  // The link stands in the text as well as behind the button, so it can be read and copied without
  // the button.
  return {
    subject: emailTitle,
    text: `${emailText}\n\n${way}\n\n${link}`,
    button: { text: words.ACCEPT, address: link },
  }
}

/**
 * The marks have to match the fields that `addGuest` passes: `name`, `link` and `professional`. A
 * new language needs the same marks and an entry in `ways`. The texts are template literals, so
 * their line breaks count, and indenting the lines would put the blanks into the text.
 */
export const teamMail = mailsIn({
  en: {
    invitation: {
      SUBJECT: 'Join __professional__’s team',
      TEXT: `Hello __name__,

__professional__ would like you to join the team. Complete your profile and choose a password:

__link__

See you soon!
__professional__`,
      BUTTON: ways.en.ACCEPT,
    },
  },
  es: {
    invitation: {
      SUBJECT: 'Únete al equipo de __professional__',
      TEXT: `Hola, __name__:

__professional__ quiere contar contigo en su equipo. Completa tu perfil, elige una contraseña y ya estás dentro:

__link__

¡Hasta pronto!
__professional__`,
      BUTTON: ways.es.ACCEPT,
    },
  },
  de: {
    invitation: {
      SUBJECT: 'Komm ins Team von __professional__',
      TEXT: `Hallo __name__,

__professional__ möchte dich im Team haben. Fülle dein Profil aus, wähle ein Passwort, und schon bist du dabei:

__link__

Bis bald!
__professional__`,
      BUTTON: ways.de.ACCEPT,
    },
  },
})
