/*
 * Writes to ambassadors on two occasions: a round that invites all active clients to pass on their
 * links, and a letter to one of them when a reward is refunded. Both choose the client's language,
 * fill in a text from `campaignNotice` and hand it on for delivery. The round goes by chat, by
 * mail or both, as the campaign's `notification` says, while the reward letter goes by mail alone.
 */
import { checkoutLink, formatNameMobile, preferencesOf, refuse } from '@/records'
import { rewardOffered, rewardText, type ReferalCampaign } from '@/records/campaigns'
import {
  dailyLimit,
  mailClientAlways,
  mailClientIfWanted,
  clientTableSelector,
  senderOf,
  type StaffContext,
} from '@backend/access'
import { postMessage } from '@backend/areas/chat/posting'
import { mailsIn, type Context } from '@backend/engine'

/**
 * Counted for each professional, as `use` gets the team, and by rounds, not by messages: a round
 * to 200 clients uses up one of the ten.
 */
const rounds = dailyLimit('campaign notices of', 10, 'too-many-campaign-notices')

/** Sends every active client his own link, by chat, by mail or both, as the campaign is set. */
export function notifyEmbassadors(context: StaffContext, campaign: ReferalCampaign): void {
  const { _id, notification } = campaign
  const { store, professional, team, rootUrl } = context
  // The link can't be built without a subdomain, so this refuses before a round is counted or
  // anything is sent.
  const subdomain = professional.personalData.subdomain ?? refuse('not-found')
  const sender = senderOf(context, professional)
  // Undefined when the campaign offers no reward in the professional's present currency. The
  // clients then get the text that promises none.
  const reward = rewardOffered(campaign, preferencesOf(professional).payments.currency)
  // Stands before the loop, so that a used-up limit stops the round as a whole and not halfway
  // through the clients.
  rounds.use(context, team)
  for (const client of store.Clients.find(clientTableSelector(context, 'allActiveClients'))) {
    const { _id: to, userId, personalData } = client
    // Each client reads the notice in his own language. That of the caller is only the fallback,
    // which is why the text is made anew for every client.
    const language = store.Users.get(userId)?.profile.language ?? context.language
    // The link carries the campaign and this client's id as the ambassador, so no two clients may
    // share a rendered notice. `originOf` checks both ids at sign-up.
    const notice = campaignNotice(language, reward ? 'withReward' : 'withoutReward', {
      name: personalData.name,
      professional: sender.name,
      reward: reward && rewardText(reward),
      link: checkoutLink(rootUrl, subdomain, { product: 'invitation', mgmCampaing: _id, mgmclient: to }),
    })
    // `isMailed` tells the chat whether the campaign also sends the notice by mail.
    if (notification.enableChat)
      postMessage(context, { from: team, to, content: notice.text, isMailed: notification.enableEmail })
    // The sample client has no real address.
    if (notification.enableEmail && !personalData.demo) {
      // The mail takes the whole rendered notice, the chat message only its `text`.
      mailClientIfWanted(context, client, { sender, ...notice })
    }
  }
}

/** Tells an ambassador that he has got a reward. Otherwise he would only see it on his card's statement. */
export function mailReward(context: Context, embassadorId: string, reward: string): void {
  // `reward` arrives as finished text, such as "45.00€". `settleRewards` calls this once for each
  // currency, after adding up what it has refunded.
  const { store } = context
  // Not checked: the id must belong to a client who is still there, not to a removed one.
  const client = store.Clients.get(embassadorId)!
  const sender = senderOf(context, store.Professionals.get(client.subscriptionData.professionalId))
  const language = store.Users.get(client.userId)?.profile.language ?? context.language
  const name = formatNameMobile(client.personalData.name)
  const letter = campaignNotice(language, 'rewarded', { name, professional: sender.name, reward })
  mailClientAlways(context, client, { sender, ...letter })
}

/**
 * Every language needs the same three kinds of text, as the functions above pick them by name. A
 * placeholder such as `__reward__` is filled from the value of that name, so a text can use only
 * what its caller passes: `withoutReward` gets no reward, and `rewarded` gets no link.
 */
const campaignNotice = mailsIn({
  en: {
    withReward: {
      SUBJECT: 'Recommend us and earn __reward__',
      TEXT: `Hello __name__,

Do you know somebody who would enjoy working with __professional__? Pass on your personal link: you earn __reward__ for each person who joins through it and becomes a client.

__link__

__professional__`,
    },
    withoutReward: {
      SUBJECT: 'Recommend us to your friends',
      TEXT: `Hello __name__,

Do you know somebody who would enjoy working with __professional__? Pass on your personal link, and we will take good care of them.

__link__

__professional__`,
    },
    rewarded: {
      SUBJECT: 'You’re getting __reward__ back for recommending us',
      TEXT: `Hello __name__,

You’ve recommended us, and it has worked. So you’re getting __reward__ of your latest payment back. The money reaches your card within a few days.

Thank you!
__professional__`,
    },
  },
  es: {
    withReward: {
      SUBJECT: 'Recomiéndanos y gana __reward__',
      TEXT: `Hola, __name__:

¿Conoces a alguien que quiera empezar con __professional__? Comparte tu enlace personal: ganas __reward__ por cada persona que se apunte con él y se haga cliente.

__link__

__professional__`,
    },
    withoutReward: {
      SUBJECT: 'Recomiéndanos a tus amigos',
      TEXT: `Hola, __name__:

¿Conoces a alguien que quiera empezar con __professional__? Comparte tu enlace personal y le atenderemos con mucho gusto.

__link__

__professional__`,
    },
    rewarded: {
      SUBJECT: 'Te devolvemos __reward__ por recomendarnos',
      TEXT: `Hola, __name__:

Nos has recomendado, y ha dado resultado. Por eso te devolvemos __reward__ de tu último pago. El dinero llegará a tu tarjeta en unos días.

¡Gracias!
__professional__`,
    },
  },
  de: {
    withReward: {
      SUBJECT: 'Empfiehl uns weiter und erhalte __reward__',
      TEXT: `Hallo __name__,

kennst du jemanden, den __professional__ auch weiterbringen könnte? Gib deinen persönlichen Link weiter: Du erhältst __reward__ für jede Person, die sich darüber registriert und Kunde wird.

__link__

__professional__`,
    },
    withoutReward: {
      SUBJECT: 'Empfiehl uns deinen Freunden',
      TEXT: `Hallo __name__,

kennst du jemanden, den __professional__ auch weiterbringen könnte? Gib deinen persönlichen Link weiter. Wir freuen uns auf deine Freunde.

__link__

__professional__`,
    },
    rewarded: {
      SUBJECT: 'Du bekommst __reward__ für deine Empfehlung zurück',
      TEXT: `Hallo __name__,

du hast uns weiterempfohlen, und das mit Erfolg. Dafür bekommst du __reward__ deiner letzten Zahlung zurück. Das Geld ist in ein paar Tagen auf deiner Karte.

Danke!
__professional__`,
    },
  },
})
