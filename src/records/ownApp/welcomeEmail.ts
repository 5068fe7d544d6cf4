/*
 * Makes the e-mail that invites a client to a professional's app. A stored e-mail of the
 * professional goes first, and the standard wording in the requested language stands in when there
 * is none. The client's name is put in before the content is escaped, so markup in either shows as
 * plain characters.
 */
import { translate, wordsIn } from '@/texts'
import { escaped } from '../links/webAddresses'
import { businessName, type Professional } from '../people'
import type { WelcomeEmail } from '../settings/preferences'
import { welcomeOf } from './settings'
import de from './texts/de'
import en from './texts/en'
import es from './texts/es'

export const CLIENT_NAME = '[client_name]'

export const longestWelcome = { title: 200, content: 5000 }

/** The e-mail of a professional who has written none. */
export function getEmptyEmailInfo(professional: Professional, language: string) {
  const texts = wordsIn(language, { en, es, de })
  const say = (key: string) => translate(texts, key, { profName: businessName(professional) })
  // The `<br>` tags become line breaks here, since the later escaping would show them as text.
  return {
    emailEmptyTitle: say('customAppAaddon.TITLEEMAIL'),
    emailEmptyText: say('customAppAaddon.TEXTEMAIL').replace(/<br\s*\/?>/gi, '\n'),
  }
}

export function defaultWelcomeEmail(professional: Professional, language: string): WelcomeEmail {
  const { emailEmptyTitle, emailEmptyText } = getEmptyEmailInfo(professional, language)
  return { title: emailEmptyTitle, content: emailEmptyText }
}

export function addressedTo({ title, content }: WelcomeEmail, clientName: string): WelcomeEmail {
  // Splitting and joining replaces every mark and keeps a `$&` in the name literal, which
  // `replace` would expand.
  const named = (text: string) => text.split(CLIENT_NAME).join(clientName)
  return { title: named(title), content: named(content) }
}

/** What an invited client reads: the subject as one line of text, the content as markup and as plain text. */
export function formatTitleEmailInvitation(professional: Professional, clientName: string, language: string) {
  const email = welcomeOf(professional).email ?? defaultWelcomeEmail(professional, language)
  const { title, content } = addressedTo(email, clientName)
  // Escaping has to come before line breaks turn into `<br>`, or those tags would be escaped too.
  return {
    emailTitle: title
      .split(/[\r\n]/)
      .map((line) => line.trim())
      .filter(Boolean)
      .join(' '),
    emailContent: escaped(content).replace(/\r?\n/g, '<br>'),
    emailText: content,
  }
}
