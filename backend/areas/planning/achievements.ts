import { businessName, capitalizeString, refuse } from '@/records'
import type { AchievementType } from '@/records/evolution'
import { languageOf } from '@/texts'
import { clientsOf, mailClient, senderOf, signedIn, staff } from '@backend/access'
import { emailAddress } from '@backend/areas/accounts/logins'
import { is, mailsIn, method, publication, stock, type Context } from '@backend/engine'
import { allAchievements } from './achievementStock'

export const achievements = {
  achievementStock: stock('Achievements', () => allAchievements),

  /** All there are to reach; which of them a client has stands in his record. */
  allAchievements: publication({ who: signedIn, args: [], run: () => [{ from: 'Achievements', where: {} }] }),

  /** Congratulates one of the caller's clients on something that he has reached. */
  sendAwardToCli: method({
    who: staff,
    args: [emailAddress, is.object({ _id: is.id }), is.ignored()],
    run(context, email, { _id }) {
      const { store, team } = context
      const client = store.Clients.findOne({ ...clientsOf(context), 'personalData.email': email })
      const achievement = allAchievements.find((one) => one._id === _id)
      if (!achievement || !client?.achievements?.some(({ achievementId }) => achievementId === _id))
        refuse('not-found')
      const language = store.Users.get(client.userId)?.profile.language ?? context.language
      const leader = store.Professionals.get(team)!
      mailClient(context, client, {
        sender: senderOf(context, leader),
        ...awardMail(language, 'award', {
          name: capitalizeString(client.personalData.name),
          achievement: achievement.name[languageOf(language) ?? 'default']!,
          professional: businessName(leader),
        }),
      })
    },
  }),
}

/** Gives a client what he has earned by doing a thing `count` times. What is reached once stays reached. */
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

const awardMail = mailsIn({
  en: {
    award: {
      SUBJECT: 'You did it: __achievement__',
      TEXT: `Congratulations, __name__!

You have a new achievement: __achievement__. It is all your own work. Keep it up!

__professional__`,
    },
  },
  es: {
    award: {
      SUBJECT: 'Lo has conseguido: __achievement__',
      TEXT: `¡Enhorabuena, __name__!

Tienes un nuevo logro: __achievement__. El mérito es todo tuyo. ¡Sigue así!

__professional__`,
    },
  },
  de: {
    award: {
      SUBJECT: 'Geschafft: __achievement__',
      TEXT: `Herzlichen Glückwunsch, __name__!

Du hast einen neuen Erfolg: __achievement__. Das hast du dir selbst erarbeitet. Weiter so!

__professional__`,
    },
  },
})
