import { refuse, type Account, type Client } from '@/records'
import { openJob, type Context, type Mail } from '@backend/engine'
import { dailyLimit } from './dailyLimit'
import { holdsWebAddress } from './names'
import { senderOf } from './senders'

/** Lower than the limit for the address, so that one team can't use up the invitations that others may send there. */
const ofTeamToAddress = dailyLimit('invitations between', 5, 'invited-too-often')
const toAddress = dailyLimit('invitations to', 20, 'invited-too-often')
const ofTeam = dailyLimit('invitations of', 500, 'too-many-invitations')

/**
 * For accounts that have not confirmed their address: anybody could register any address and invite the whole world
 * from there.
 */
const ofNewcomer = dailyLimit('invitations of newcomer', 5, 'confirm-address-first')

/** Mails an account the link by which its owner confirms its address. */
export const askToConfirmAgain = openJob<[userId: string]>()

function refuseUntilConfirmed(context: Context, { _id, emails }: Account, reason: string): never {
  context.evenIfRefused(({ schedule, now }) => schedule(askToConfirmAgain, _id, now, _id))
  return refuse(reason, { address: emails[0]!.address })
}

/** Mails somebody who has not asked for it, such as a person who is invited. */
export function mailInvitation(context: Context & { team: string }, mail: Mail): void {
  const leader = context.store.Professionals.get(context.team)
  const account = context.store.Users.get(leader?.userId)
  // The limit concerns staff only: a client who completes an invitation always gets the link to set a password.
  if (account?.unconfirmed && context.professional && !ofNewcomer.tryUse(context, account._id))
    refuseUntilConfirmed(context, account, 'confirm-address-first')
  const reason = hindranceToInvite(context, context.team, mail.to)
  if (reason) refuse(reason)
  context.mail({ ...mail, sender: senderOf(context, leader) })
}

/** Returns why a team may not invite an address, or counts the invitation and returns nothing. */
function hindranceToInvite(context: Context, team: string, to: string): string | undefined {
  if (!ofTeamToAddress.tryUse(context, `${team} ${to}`) || !toAddress.tryUse(context, to))
    return 'invited-too-often'
  return ofTeam.tryUse(context, team) ? undefined : 'too-many-invitations'
}

/** This is high because moved sessions can cause dozens of mails. */
const betweenTeamAndClient = dailyLimit('mails between', 100, 'too-many-mails')
const mailsOfTeam = dailyLimit('mails of', 20_000, 'too-many-mails')
/** Anybody can sign up with any address, so less is mailed there until it is confirmed. */
const toUnconfirmed = dailyLimit('mails to unconfirmed', 20, 'too-many-mails')

/**
 * Returns why a client may not be mailed, or counts the mail and returns nothing. Professionals can add any address,
 * so a client who has not accepted the invitation gets no other mails.
 */
function hindrance(context: Context, { _id, userId, subscriptionData }: Client): string | undefined {
  const { professionalId: team, pendingInvitation } = subscriptionData
  const account = context.store.Users.get(userId)
  if (!account || pendingInvitation) return 'invitation-pending'
  const isWithin =
    (!account.unconfirmed || toUnconfirmed.tryUse(context, account._id)) &&
    betweenTeamAndClient.tryUse(context, `${team} ${_id}`) &&
    mailsOfTeam.tryUse(context, team)
  return isWithin ? undefined : 'too-many-mails'
}

/**
 * True if nobody has confirmed the address of the client, nor that of the author. Anybody can register both, so what the
 * author has typed is not mailed there.
 */
export const areBothUnconfirmed = ({ store }: Pick<Context, 'store'>, { userId }: Client, author?: Account) =>
  !!author?.unconfirmed && !!store.Users.get(userId)?.unconfirmed

/**
 * Returns why a client may not be mailed in the words of `author`, or counts the mail and returns nothing. An address
 * that nobody has confirmed may be a stranger's, so such mails there count as invitations.
 */
function hindranceToWords(context: Context, client: Client, author?: Account): string | undefined {
  if (areBothUnconfirmed(context, client, author)) return 'confirm-own-address'
  const { unconfirmed, emails } = context.store.Users.get(client.userId)!
  if (!unconfirmed) return undefined
  return hindranceToInvite(context, client.subscriptionData.professionalId, emails[0]!.address)
}

type MailContent = Omit<Mail, 'to'>

/** Mails the client at the address with which the client signs in. */
function write({ store, mail }: Context, { userId }: Client, content: MailContent): void {
  mail({ to: store.Users.get(userId)!.emails[0]!.address, ...content })
}

/**
 * For a mail that somebody sends on purpose, perhaps in own words: the call is refused if the client may not be mailed.
 */
export function mailClientOrRefuse(context: Context, client: Client, content: MailContent): void {
  const reason = hindrance(context, client) ?? hindranceToWords(context, client, context.user)
  if (reason === 'confirm-own-address') refuseUntilConfirmed(context, context.user!, reason)
  if (reason) refuse(reason)
  write(context, client, content)
}

/**
 * For news of something that happens in any case: mailed unless the client has chosen to get no such mails.
 * Returns false if the client may not be mailed. `author` is given for news that quote a whole text, such as a message.
 */
export function mailClientIfWanted(
  context: Context,
  client: Client,
  content: MailContent,
  author?: Account,
): boolean {
  if (hindrance(context, client)) return false
  const { unconfirmed } = context.store.Users.get(client.userId)!
  if (takesMails(context, client) && !(author && hindranceToWords(context, client, author)))
    write(context, client, unconfirmed ? withOwnLinksOnly(context, content) : content)
  return true
}

/**
 * News quote what people have written, such as a message or a session's title. Anybody can sign a stranger up, so links
 * to other sites are left out of mails to an address that nobody has confirmed.
 */
function withOwnLinksOnly({ rootUrl }: Context, { subject, text, ...others }: MailContent): MailContent {
  const clean = (words: string) =>
    words.replace(/[^\s“”„«»]+/g, (word) => {
      const foreign = word.startsWith(`${rootUrl}/`) ? word.slice(rootUrl.length) : word
      return holdsWebAddress(foreign) ? '…' : word
    })
  return { ...others, subject: clean(subject), text: clean(text) }
}

/**
 * For what a client has to know about payments and the account, whatever news the client has chosen. Nothing is sent
 * if the client may not be mailed.
 */
export function mailClientAlways(context: Context, client: Client, content: MailContent): void {
  if (!hindrance(context, client)) write(context, client, content)
}

/**
 * A client who wants news only on the phone gets mails as long as no phone that could show them is signed in, and once
 * archived, since archived clients get no notifications.
 */
function takesMails(
  { backendOnly: hidden }: Context,
  { userId, settings, subscriptionData }: Client,
): boolean {
  const choice = settings?.notifications ?? 'all'
  if (choice !== 'mobile') return choice !== 'none'
  return subscriptionData.archived || !hidden.Logins.get(userId!)?.tokens.some(({ playerId }) => playerId)
}
