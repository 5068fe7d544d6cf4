import { escaped, type Client } from '@/records'
import { foodName, shoppingListOf, type ClientPlan, type ShoppingList } from '@/records/nutrition'
import { screenWidth } from '@/shell/device/screen'
import { confirmed, showDone } from '@/shell/kit'
import { t, textsReady, writtenIn } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { analyticsTrack } from '@/shell/tracking'
import { languageOfClient } from '@/shell/words/forClient'
import { TRACKING_EVENTS } from '../handout/tracking'

/** One line of the form: a plan with its chosen options, and the number of days to shop for. */
export interface ShoppingListLine {
  key: number
  plan?: ClientPlan
  daysNumber?: number
}

/** "7 days of the plan A, 1 day of the plan B and 3 days of the plan C" */
function sentenceOf(summary: ShoppingList['summary']): string {
  const pieces = summary.map(({ plan, num_days: count }) =>
    t('clients.clientside.nutrition.OFTHEPLAN', { count, plan }),
  )
  const and = ` ${t('clients.clientside.nutrition.AND')} `
  return [pieces.slice(0, -1).join(', '), pieces.at(-1)].filter(Boolean).join(and)
}

/** Mails the shopping list. All lines must be filled in. True if it was sent. */
export async function sendList(client: Client, lines: ShoppingListLine[]): Promise<boolean> {
  const chosen = lines.map(({ plan, daysNumber }) => ({ plan: plan!, days: daysNumber! }))
  const language = await languageOfClient(client)
  await textsReady(language)
  const foods = new Map((await qvCall('foodsOfClient', client._id)).map((food) => [food._id, food]))
  const list = shoppingListOf(chosen, (id) =>
    foods.has(id) ? foodName(foods.get(id)!, language) : undefined,
  )
  const sentence = writtenIn(language, () => sentenceOf(list.summary))
  if (window.innerWidth > screenWidth.MOBILE && !(await asks(sentence))) return false

  analyticsTrack(TRACKING_EVENTS.nutrition.PRO_CLIENTS_NUTRITION_SEND_SHOPPING_COMPLETED, {
    days_added: list.summary.map(({ num_days: days }) => days).join(', '),
    plans_added: list.summary.map(({ plan }) => plan).join(', '),
  })
  await qvCall('sendEmailShoppingList', list, client.personalData.email, sentence, client._id)
  showDone(t('clients.clientside.nutrition.SEND'), t('modals.newprintmarketlist.SENT'))
  return true
}

const asks = (sentence: string) =>
  confirmed({
    title: t('clients.clientside.nutrition.SENDLISTQUESTION'),
    text: t('clients.clientside.nutrition.DESCRIPTIONLIST', { finalText: escaped(sentence) }),
    cancel: t('clients.clientside.nutrition.BACKLIST'),
    confirm: t('clients.clientside.nutrition.SENDLIST'),
  })
