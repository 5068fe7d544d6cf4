import { refuse, type Client } from '@/records'
import { dayMs, openJob, type Context, type Mail } from '@backend/engine'
import { senderOf } from './senders'

/**
 * So much a day for each key, beyond which `take` refuses with the reason. It is counted in the transaction: what is
 * undone has used nothing. Tries that count also when they fail are `Attempts`.
 */
export function dailyLimit(name: string, most: number, reason: string) {
  /** Takes it, unless that is too much. */
  function allows({ backendOnly: { Rations }, now }: Context, key: string, amount = 1): boolean {
    const _id = `${name} ${key}`
    const begun = Rations.get(_id)
    const { used, until } =
      begun && begun.until > now ? begun : { used: 0, until: new Date(now.getTime() + dayMs) }
    if (used + amount > most) return false
    Rations.remove(_id)
    Rations.insert({ _id, used: used + amount, until })
    return true
  }
  return { allows, take: (...about: Parameters<typeof allows>) => void (allows(...about) || refuse(reason)) }
}

/** One team can't use up what an address may get, or it could keep the others' invitations from it. */
const ofTeamToAddress = dailyLimit('invitations between', 5, 'invited-too-often')
const toAddress = dailyLimit('invitations to', 20, 'invited-too-often')
const ofTeam = dailyLimit('invitations of', 500, 'too-many-invitations')

/** Anybody can register any address and invite the whole world from there. */
const ofNewcomer = dailyLimit('invitations of newcomer', 5, 'confirm-address-first')

/** Mails an account the link by which its owner confirms its address. */
export const askToConfirmAgain = openJob<[userId: string]>()

/** Mails somebody who has not asked for it. */
export function mailInvitation(context: Context & { team: string }, mail: Mail): void {
  const leader = context.store.Professionals.get(context.team)
  const account = context.store.Users.get(leader?.userId)
  // A client who completes her own invitation is mailed the link to her password whoever has invited her.
  if (account?.unconfirmed && context.professional && !ofNewcomer.allows(context, account._id)) {
    context.evenIfRefused(({ schedule, now }) => schedule(askToConfirmAgain, account._id, now, account._id))
    refuse('confirm-address-first', { address: account.emails[0]!.address })
  }
  ofTeamToAddress.take(context, `${context.team} ${mail.to}`)
  toAddress.take(context, mail.to)
  ofTeam.take(context, context.team)
  context.mail({ ...mail, sender: senderOf(context, leader) })
}

/** The news of sessions that move come by the dozen. */
const betweenTeamAndClient = dailyLimit('mails between', 100, 'too-many-mails')
const mailsOfTeam = dailyLimit('mails of', 20_000, 'too-many-mails')

/** Why a client may not be written to. Anybody can add any address: whoever has not come in gets invitations only. */
function hindrance(context: Context, { _id, userId, subscriptionData }: Client): string | undefined {
  const { professionalId: team, pendingInvitation } = subscriptionData
  if (!context.store.Users.get(userId) || pendingInvitation) return 'invitation-pending'
  const isWithin = betweenTeamAndClient.allows(context, `${team} ${_id}`) && mailsOfTeam.allows(context, team)
  return isWithin ? undefined : 'too-many-mails'
}

type MailContent = Omit<Mail, 'to'>

/** It goes to the address that he signs in with. */
function write({ store, mail }: Context, { userId }: Client, letter: MailContent): void {
  mail({ to: store.Users.get(userId)!.emails[0]!.address, ...letter })
}

/** What somebody sends to a client. */
export function mailClientOrRefuse(context: Context, client: Client, letter: MailContent): void {
  const reason = hindrance(context, client)
  if (reason) refuse(reason)
  write(context, client, letter)
}

/**
 * What only tells of something, which takes place all the same, in the way that he has chosen for such news. False when he
 * may not be written to.
 */
export function mailClientIfWanted(context: Context, client: Client, letter: MailContent): boolean {
  if (hindrance(context, client)) return false
  if (takesMails(context, client)) write(context, client, letter)
  return true
}

/** What he has to know of his payments and his account, whatever news he has chosen. */
export function mailClientAlways(context: Context, client: Client, letter: MailContent): void {
  if (!hindrance(context, client)) write(context, client, letter)
}

/** News for the phone alone are mailed as long as he is signed in on none that could show them. */
function takesMails({ backendOnly: hidden }: Context, { userId, settings }: Client): boolean {
  const choice = settings?.notifications ?? 'all'
  if (choice !== 'mobile') return choice !== 'none'
  return !hidden.Logins.get(userId!)?.tokens.some(({ playerId }) => playerId)
}
