import { asWritten, escaped, linkify } from '@/records'
import { translate, wordsIn, type Language } from '@/texts'
import { dayMs } from './clock'
import type { BackendRecords } from './backendRecords'

export interface Mail {
  to: string
  subject: string
  /** Plain text; addresses in it become links. */
  text: string
  /** Stands in place of the paragraph that is this address and nothing else. */
  button?: { text: string; address: string }
  /**
   * HTML with a header of its own, shown in place of the text. The caller has to remove scripts and the like first.
   */
  html?: string
  /** Whose mail it is. */
  sender?: Sender
  /**
   * The mail is not sent after this time, since what it tells of is over. By default that is a day after it was
   * written.
   */
  until?: Date
  /** Which of its area's mails it is, for the log. */
  kind?: string
  /** The account whose password link it brings: the link's hour begins when the mail leaves. */
  opens?: string
}

/** What a mail shows of its sender. */
export interface Sender {
  name: string
  /** Where answers go. */
  address?: string
  /** An absolute address. */
  logo: string
  /** The background and the text colour of buttons. */
  colours: [string, string]
}

export const mailUntil = (written: Date) => new Date(written.getTime() + dayMs)

/**
 * Takes an area's mails in every language, and returns a function that writes one of them in the receiver's language.
 * `name` is a person's name, which records keep in capitals.
 */
export function mailsIn<Kind extends string>(
  texts: Record<
    Language,
    Record<Kind, { SUBJECT: string; TEXT: string; TEXT_plural?: string; BUTTON?: string }>
  >,
) {
  return (
    language: string,
    kind: Kind,
    parameters: Record<string, unknown> & { name?: string; link?: string },
  ): Omit<Mail, 'to'> => {
    const words = wordsIn(language, texts)[kind]
    const name = parameters.name && asWritten(parameters.name)
    const say = (part: string) => translate(words, part, { ...parameters, name })
    const { BUTTON: text } = words
    const button = text && parameters.link ? { text, address: parameters.link } : undefined
    return { kind, subject: say('SUBJECT'), text: say('TEXT'), button }
  }
}

/** All mails as a page, for those who try the application without a mail server. */
export function outboxPage({ Mails }: BackendRecords, below = ''): string {
  const newestFirst = Mails.find().toReversed()
  const mails = newestFirst.map(
    ({ to, subject, createdAt, ...body }) => `
      <article>
        <h2>${escaped(subject)}</h2>
        <p class="about">${escaped(to)} · <time>${createdAt.toLocaleString('en-GB')}</time></p>
        ${markupOf(body)}
      </article>`,
  )
  return `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>Outbox</title>
    <style>
      body { max-width: 42rem; margin: 2rem auto; padding: 0 1rem; color: #2b2f3a; background: #f5f6f9; font: 1rem/1.5 system-ui, sans-serif; }
      body > article { margin: 1rem 0; padding: 1.25rem 1.5rem; border-radius: 0.75rem; background: #fff; box-shadow: 0 1px 3px #1c213020; }
      h2 { margin: 0; font-size: 1.1rem; }
      .about { margin: 0.25rem 0 1rem; color: #646b7c; font-size: 0.875rem; }
      .text { white-space: pre-wrap; overflow-wrap: anywhere; }
    </style>
  </head>
  <body>
    <h1>Outbox</h1>
    ${mails.join('') || '<p>No mail has been written yet.</p>'}
    ${below}
  </body>
</html>`
}

// Mail programs load no style sheets, so the look stands on the elements.
const looks = {
  page: 'max-width:640px;margin:0 auto;color:#2b2f3a;font:16px/1.5 system-ui,-apple-system,"Segoe UI",Roboto,Arial,sans-serif',
  head: 'padding-bottom:16px;margin-bottom:20px;border-bottom:1px solid #e3e6ec;font-size:18px;font-weight:600',
  logo: 'height:48px;max-width:160px;margin-right:12px;vertical-align:middle;border-radius:10px;object-fit:contain',
  text: 'margin:0 0 16px;white-space:pre-wrap;overflow-wrap:anywhere',
  button: 'display:inline-block;padding:10px 20px;border-radius:10px;font-weight:600;text-decoration:none',
  small: 'margin:0 0 16px;color:#5b6475;font-size:12px;overflow-wrap:anywhere',
}

export function markupOf({ text, html, button, sender }: Omit<Mail, 'to' | 'subject'>): string {
  const paragraphs = text
    .split(/\n{2,}/)
    .map((paragraph) =>
      paragraph === button?.address ? pressable(button, sender) : styled('p', 'text', linked(paragraph)),
    )
  return styled('div', 'page', html ?? headOf(sender) + paragraphs.join('\n'))
}

const styled = (tag: string, look: keyof typeof looks, content: string) =>
  `<${tag} style="${escaped(looks[look])}">${content}</${tag}>`

function headOf(sender?: Sender): string {
  if (!sender) return ''
  const logo = `<img src="${escaped(sender.logo)}" alt="" height="48" style="${looks.logo}" />`
  return styled('div', 'head', `${logo}${escaped(sender.name)}`)
}

/** The address stays readable below, for people who distrust buttons or can't press them. */
function pressable({ text, address }: NonNullable<Mail['button']>, sender?: Sender): string {
  const [background, colour] = sender?.colours ?? ['#2b2f3a', '#ffffff']
  const style = escaped(`${looks.button};background:${background};color:${colour}`)
  const button = `<a href="${escaped(address)}" style="${style}">${escaped(text)}</a>`
  return `${styled('p', 'text', button)}\n${styled('p', 'small', escaped(address))}`
}

function linked(text: string): string {
  return linkify(text)
    .map((piece) =>
      piece.address ? `<a href="${escaped(piece.address)}">${escaped(piece.text)}</a>` : escaped(piece.text),
    )
    .join('')
}
