import { checkoutLink, preferencesOf, refuse } from '@/records'
import { rewardOffered, rewardText, type ReferalCampaign } from '@/records/campaigns'
import { dailyRation, notifyClient, selectClients, senderOf, type StaffContext } from '@backend/access'
import { postMessage } from '@backend/areas/chat/posting'
import { mailsIn } from '@backend/engine'

const rounds = dailyRation('campaign notices of', 10, 'too-many-campaign-notices')

/** Gives every active client his own link, by the channels that are on. */
export function notifyEmbassadors(context: StaffContext, campaign: ReferalCampaign): void {
  const { _id, notification } = campaign
  const { store, professional, team, rootUrl } = context
  const subdomain = professional.personalData.subdomain ?? refuse('not-found')
  const sender = senderOf(context, professional)
  const reward = rewardOffered(campaign, preferencesOf(professional).payments.currency)
  rounds.take(context, team)
  for (const client of store.Clients.find(selectClients(context, 'allActiveClients'))) {
    const { _id: to, userId, personalData } = client
    const language = store.Users.get(userId)?.profile.language ?? context.language
    const notice = campaignNotice(language, reward ? 'withReward' : 'withoutReward', {
      name: personalData.name,
      professional: sender.name,
      reward: reward && rewardText(reward),
      link: checkoutLink(rootUrl, subdomain, { product: 'invitation', mgmCampaing: _id, mgmclient: to }),
    })
    if (notification.enableChat) postMessage(context, { from: team, to, content: notice.text })
    // The sample client has no mailbox.
    if (notification.enableEmail && !personalData.demo) {
      notifyClient(context, client, { sender, ...notice })
    }
  }
}

const campaignNotice = mailsIn({
  en: {
    withReward: {
      SUBJECT: 'Recommend __professional__ and earn __reward__',
      TEXT: `Hello __name__,

Do you know somebody who would enjoy __professional__? Pass on your personal link: you earn __reward__ for each person who joins through it and becomes a client.

__link__

__professional__`,
    },
    withoutReward: {
      SUBJECT: 'Recommend __professional__ to your friends',
      TEXT: `Hello __name__,

Do you know somebody who would enjoy __professional__? Pass on your personal link, and we will take good care of them.

__link__

__professional__`,
    },
  },
  es: {
    withReward: {
      SUBJECT: 'Recomienda __professional__ y gana __reward__',
      TEXT: `Hola, __name__:

¿Conoces a alguien a quien le gustaría __professional__? Comparte tu enlace personal: ganas __reward__ por cada persona que se apunte con él y se haga cliente.

__link__

__professional__`,
    },
    withoutReward: {
      SUBJECT: 'Recomienda __professional__ a tus amigos',
      TEXT: `Hola, __name__:

¿Conoces a alguien a quien le gustaría __professional__? Comparte tu enlace personal y le atenderemos encantados.

__link__

__professional__`,
    },
  },
  de: {
    withReward: {
      SUBJECT: 'Empfiehl __professional__ weiter und erhalte __reward__',
      TEXT: `Hallo __name__,

kennst du jemanden, dem __professional__ gefallen würde? Gib deinen persönlichen Link weiter: Du erhältst __reward__ für jede Person, die sich darüber registriert und Kunde wird.

__link__

__professional__`,
    },
    withoutReward: {
      SUBJECT: 'Empfiehl __professional__ deinen Freunden',
      TEXT: `Hallo __name__,

kennst du jemanden, dem __professional__ gefallen würde? Gib deinen persönlichen Link weiter, wir kümmern uns gern.

__link__

__professional__`,
    },
  },
})
