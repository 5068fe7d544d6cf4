import { Refusal, refuse, type Client } from '@/records'
import { dayMs, type Context, type Mail } from '@backend/engine'
import { senderOf } from './senders'

/**
 * So much a day for each key, beyond which `take` refuses with the reason. It is counted in the transaction: what is
 * undone has used nothing. Tries that count also when they fail are `Attempts`.
 */
export function dailyRation(name: string, most: number, reason: string) {
  return {
    take({ hidden: { Rations }, now }: Context, key: string, amount = 1): void {
      const _id = `${name} ${key}`
      const begun = Rations.get(_id)
      const { used, until } =
        begun && begun.until > now ? begun : { used: 0, until: new Date(now.getTime() + dayMs) }
      if (used + amount > most) refuse(reason)
      Rations.remove(_id)
      Rations.insert({ _id, used: used + amount, until })
    },
  }
}

/** One team can't use up what an address may get, or it could keep the others' invitations from it. */
const ofTeamToAddress = dailyRation('invitations between', 5, 'invited-too-often')
const toAddress = dailyRation('invitations to', 20, 'invited-too-often')
const ofTeam = dailyRation('invitations of', 500, 'too-many-invitations')

/** Mails somebody who has not asked for it. */
export function mailInvitation(context: Context & { team: string }, mail: Mail): void {
  ofTeamToAddress.take(context, `${context.team} ${mail.to}`)
  toAddress.take(context, mail.to)
  ofTeam.take(context, context.team)
  context.mail({ ...mail, sender: senderOf(context, context.store.Professionals.get(context.team)) })
}

/** Some, such as the news of many sessions that move, come by the dozen. */
const betweenTeamAndClient = dailyRation('mails between', 100, 'too-many-mails')
const mailsOfTeam = dailyRation('mails of', 20_000, 'too-many-mails')

/** Goes to the address that a client signs in with. Anybody can add any address: whoever has not come in gets invitations only. */
export function mailClient(context: Context, client: Client, mail: Omit<Mail, 'to'>): void {
  const { professionalId: team, pendingInvitation } = client.subscriptionData
  const account = context.store.Users.get(client.userId)
  if (!account || pendingInvitation) return refuse('invitation-pending')
  betweenTeamAndClient.take(context, `${team} ${client._id}`)
  mailsOfTeam.take(context, team)
  context.mail({ to: account.emails[0]!.address, ...mail })
}

/** The same for what only tells of something, which takes place all the same. False when he may not be written to. */
export function notifyClient(...about: Parameters<typeof mailClient>): boolean {
  try {
    mailClient(...about)
    return true
  } catch (error) {
    if (error instanceof Refusal) return false
    throw error
  }
}
