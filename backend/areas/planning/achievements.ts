import { refuse } from '@/records'
import type { AchievementType } from '@/records/evolution'
import { callersClientsSelector, mailClientOrRefuse, signedIn, staff } from '@backend/access'
import { emailAddress } from '@backend/areas/accounts/logins'
import { is, method, publication, stock, type Context } from '@backend/engine'
import { allAchievements } from './achievementStock'
import { awardMail } from './awardMail'

export const achievements = {
  achievementStock: stock('Achievements', () => allAchievements),

  /** Every achievement that there is. Those that a client has reached are in the client's record. */
  allAchievements: publication({ who: signedIn, args: [], run: () => [{ from: 'Achievements', where: {} }] }),

  /** Mails congratulations for an achievement to one of the caller's clients. */
  sendAwardToCli: method({
    who: staff,
    args: [emailAddress, is.object({ _id: is.id }), is.ignored()],
    run(context, email, { _id }) {
      const { store, team } = context
      const client = store.Clients.findOne({
        ...callersClientsSelector(context),
        'personalData.email': email,
      })
      const achievement = allAchievements.find((one) => one._id === _id)
      if (!achievement || !client?.achievements?.some(({ achievementId }) => achievementId === _id))
        refuse('not-found')
      mailClientOrRefuse(
        context,
        client,
        awardMail(context, store.Professionals.get(team)!, client, achievement),
      )
    },
  }),
}

/** Gives a client the achievements for having done something `count` times. A client never loses an achievement. */
export function awardAchievements(
  { store, now }: Pick<Context, 'store' | 'now'>,
  clientId: string,
  type: AchievementType,
  count: number,
): void {
  const reached = store.Clients.get(clientId)?.achievements ?? []
  const earned = allAchievements
    .filter((one) => one.type === type && one.goal <= count)
    .filter(({ _id }) => !reached.some(({ achievementId }) => achievementId === _id))
    .map(({ _id }) => ({ achievementId: _id, date: now }))
  if (earned.length > 0) store.Clients.update(clientId, { achievements: [...reached, ...earned] })
}
