import { escaped, linkify } from '@/records'
import { languageOf, translate, type Language } from '@/texts'
import type { Hidden } from './hidden'
import type { Service } from './service'
import type { Settings } from '@backend/settings'

export interface Mail {
  to: string
  subject: string
  /** Plain text; addresses in it become links. */
  text: string
  /** Shown in place of the text where that is possible. Whoever gives it has cleaned it. */
  html?: string
  /** Absolute address of a picture that stands above it. */
  logo?: string
}

const triedForMs = 24 * 60 * 60_000

/** An area's mails in every language; the answer gives the words of one in the receiver's. */
export function mailsIn<Kind extends string>(
  texts: Record<Language, Record<Kind, { SUBJECT: string; TEXT: string }>>,
) {
  return (language: string, kind: Kind, parameters: object): Omit<Mail, 'to'> => {
    const say = (part: string) => translate(texts[languageOf(language) ?? 'en'][kind], part, parameters)
    return { subject: say('SUBJECT'), text: say('TEXT') }
  }
}

let sending = Promise.resolve()

/** Sends what lies in the outbox, oldest first; what fails is tried again at the next call, for a day. */
export function sendQueued(service: Service, settings: Settings): Promise<void> {
  // One after the other, or the same mail would go out twice.
  return (sending = sending.then(() => send(service, settings)).catch(console.error))
}

async function send(service: Service, { smtpUrl, mailFrom }: Settings): Promise<void> {
  if (!smtpUrl) return
  const { Mails } = service.hidden
  const queued = Mails.find()
  if (queued.length === 0) return
  const { createTransport } = await import('nodemailer')
  const transport = createTransport(smtpUrl)
  for (const mail of queued) {
    const { _id, to, subject, text, createdAt } = mail
    const html = mail.logo ? markupOf(mail) : mail.html
    try {
      await transport.sendMail({ from: mailFrom, to: { name: '', address: to }, subject, text, html })
    } catch (error) {
      console.error(`Mail ${_id} could not be sent:`, error)
      if (service.clock.now().getTime() - createdAt.getTime() < triedForMs) continue
    }
    // Its links may open an account, so that nothing of it stays.
    await service.run(() => Mails.remove(_id))
  }
}

/** All mails as a page, for those who try the application without a mail server. */
export function outboxPage({ Mails }: Hidden, below = ''): string {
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
      .text { margin: 0; white-space: pre-wrap; overflow-wrap: anywhere; }
    </style>
  </head>
  <body>
    <h1>Outbox</h1>
    ${mails.join('') || '<p>No mail has been written yet.</p>'}
    ${below}
  </body>
</html>`
}

function markupOf({ text, html, logo }: Pick<Mail, 'text' | 'html' | 'logo'>): string {
  const picture = logo ? `<p><img src="${escaped(logo)}" alt="" height="56" /></p>` : ''
  return picture + (html ?? `<p class="text" style="white-space: pre-wrap">${linked(text)}</p>`)
}

function linked(text: string): string {
  return linkify(text)
    .map((piece) =>
      piece.address ? `<a href="${escaped(piece.address)}">${escaped(piece.text)}</a>` : escaped(piece.text),
    )
    .join('')
}
