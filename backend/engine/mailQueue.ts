import { setTimeout as pause } from 'node:timers/promises'
import { callerOf } from '@/records'
import type { Doc } from '@/store'
import { hourMs, minuteMs } from './clock'
import { tellFailure } from './failure'
import { mailUntil, markupOf, type Mail } from './mails'
import type { Service } from './service'

type QueuedMail = Doc & Mail & { createdAt: Date }

interface SmtpError extends Error {
  code?: string
  command?: string
  responseCode?: number
  response?: string
}

/** When the backend stops, it waits at most this long for the mail that is being sent. */
const patienceMs = 5000

/** The key in `failures` for the mail server itself. The other keys are ids of mails. */
const server = 'server'

/** Sends what lies in the outbox, oldest first, and each mail once. */
export class MailQueue {
  private sending = Promise.resolve()
  private isStopped = false
  /** Mails that were sent or given up, even if a full disk has not taken that yet. */
  private readonly done = new Set<string>()
  /** Mails that may have arrived: the connection broke after the server had received all of the mail. */
  private readonly unanswered = new Set<string>()
  private readonly failures = new Map<string, { count: number; at: number }>()

  constructor(private readonly service: Service) {}

  /**
   * Sends the waiting mails. One that fails is tried again at a later call, after pauses that grow to an hour, until
   * it is too late for it.
   */
  send(): Promise<void> {
    // One after the other, or the same mail would go out twice.
    return (this.sending = this.sending.then(() => this.sendAll()).catch(tellFailure))
  }

  /** Begins no other mail, and settles when the present one has left or takes too long. */
  async stop(): Promise<void> {
    this.isStopped = true
    await Promise.race([this.sending, pause(patienceMs)])
  }

  private async sendAll(): Promise<void> {
    const { hidden, settings, clock } = this.service
    // People who try the application read the mails on the outbox page.
    if (!settings.smtpUrl && settings.isPrivate) return
    // If the clock is wrong, every mail may seem late.
    if (!clock.isDoubted()) await this.giveUp(hidden.Mails.find().filter((mail) => this.isLate(mail)))
    if (!settings.smtpUrl) return
    // This fails while the disk is full. Then no other mail goes out either: after a restart, each would go out again.
    for (const mail of hidden.Mails.find()) if (this.done.has(mail._id)) await this.takeOff(mail)
    for (const mail of hidden.Mails.find()) {
      if (this.isStopped || this.rests(server)) return
      if (this.rests(mail._id) || this.isLate(mail)) continue
      if (await this.deliver(mail, settings.smtpUrl)) await this.takeOff(mail)
    }
  }

  private isLate({ _id, until, createdAt }: QueuedMail): boolean {
    return (until ?? mailUntil(createdAt)) <= this.service.clock.now() && !this.done.has(_id)
  }

  private async giveUp(late: QueuedMail[]): Promise<void> {
    if (late.length === 0) return
    await this.service.run(({ backendOnly: hidden }) => late.forEach(({ _id }) => hidden.Mails.remove(_id)))
    for (const mail of late) console.error(`${this.called(mail)} was not sent in time, and is given up.`)
  }

  /** False while it has to be tried again. */
  private async deliver(mail: QueuedMail, smtpUrl: string): Promise<boolean> {
    const { _id, to, subject, text, sender } = mail
    const { mailFrom } = this.service.settings
    const { createTransport } = await import('nodemailer')
    const transport = createTransport(smtpUrl)
    let isHandedOver = false
    transport.use('stream', ({ message }, done) => {
      message.processFunc((bytes) => bytes.once('end', () => (isHandedOver = true)))
      done()
    })
    try {
      await transport.sendMail({
        // The id is the same at each try, so that a mail that arrives twice is shown once.
        messageId: `<${_id}@${/@([^<>\s]+)>?$/.exec(mailFrom)![1]}>`,
        from: mailFrom,
        to: { name: '', address: to },
        replyTo: sender?.address && { name: sender.name, address: sender.address },
        subject,
        text,
        html: markupOf(mail),
      })
      this.serverWorks()
    } catch (error) {
      if (!this.isOver(mail, error as SmtpError, isHandedOver)) return false
    }
    this.done.add(_id)
    return true
  }

  /** Tells the log of a failure; true when another try would not help. */
  private isOver(mail: QueuedMail, error: SmtpError, isHandedOver: boolean): boolean {
    const { code = '', command, responseCode } = error
    // Addresses are cut out: a mail server names the receiver whom it refuses, and the log outlives a person's data.
    const why = error.message.replace(/[^\s<>"'(]+@[^\s<>"'),;]+/g, '…')
    // All mails come from the same address: a server that refuses that one refuses every mail.
    const isAboutMail =
      isHandedOver || code === 'EMESSAGE' || (code === 'EENVELOPE' && command !== 'MAIL FROM')
    if (!isAboutMail) {
      if (this.fail(server) === 1)
        console.error(`The mail server takes no mails, so all of them wait: ${why}`)
      return false
    }
    this.serverWorks()
    this.fail(mail._id)
    if (!isHandedOver || responseCode) {
      const isOver = isRefusedForGood(error)
      console.error(`${this.called(mail)} could not be sent${isOver ? ', and is given up' : ''}: ${why}`)
      return isOver
    }
    const isOver = this.unanswered.has(mail._id)
    this.unanswered.add(mail._id)
    console.error(
      `${this.called(mail)} may have arrived, and is ${isOver ? 'given up' : 'sent once more'}: ${why}`,
    )
    return isOver
  }

  private async takeOff({ _id, opens }: QueuedMail): Promise<void> {
    await this.service.run(({ backendOnly: hidden, now }) => {
      // The mail is deleted, because its links may open an account.
      hidden.Mails.remove(_id)
      const links = opens && hidden.Logins.get(opens)?.links
      const inAnHour = new Date(now.getTime() + hourMs)
      if (links)
        hidden.Logins.update(opens, {
          links: links.map((link) => (link.until < inAnHour ? { ...link, until: inAnHour } : link)),
        })
    })
    for (const known of [this.done, this.unanswered, this.failures]) known.delete(_id)
  }

  private fail(what: string): number {
    const count = (this.failures.get(what)?.count ?? 0) + 1
    this.failures.set(what, { count, at: this.service.clock.now().getTime() })
    return count
  }

  private rests(what: string): boolean {
    const { count, at } = this.failures.get(what) ?? { count: 0, at: 0 }
    const passed = this.service.clock.now().getTime() - at
    // A clock that was set back must not make it a pause of weeks.
    return count > 0 && passed >= 0 && passed < Math.min(minuteMs * 2 ** (count - 1), hourMs)
  }

  private serverWorks(): void {
    if (this.failures.delete(server)) console.warn('The mail server takes mails again.')
  }

  /** How the log names the mail: by the id of the receiver's record, so that no address stands there. */
  private called({ _id, kind, to }: QueuedMail): string {
    const { records } = this.service
    const account = records.Users.findOne({ 'emails.address': to })
    const { client, professional } = callerOf(records, account?._id)
    const receiver = client ?? professional ?? account
    return `Mail ${_id} (${kind ?? 'letter'}) to ${receiver ? `the record ${receiver._id}` : 'somebody without an account'}`
  }
}

/**
 * True if nobody has this address. Some servers also begin with a 5 when they refuse what passes: a quota of the day that
 * is used up (5.4.5), a full mailbox (5.2.2), or mails that they don't pass on until they have been set right (5.7).
 */
function isRefusedForGood({ command, responseCode = 0, response = '' }: SmtpError): boolean {
  const mayPass = /relay|\b5\.(4\.5|2\.2|7\.\d+)\b/i.test(response)
  return command === 'RCPT TO' && responseCode >= 500 && !mayPass
}
