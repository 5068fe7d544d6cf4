/*
 * Mails a nutrition plan or a shopping list to a client, and answers the two questions a browser
 * has before it writes one: what the foods are called and which language the account uses. The
 * argument shapes bound what the browser may send. Each mailing then settles on a client, gathers
 * language, name and sender in letterTo, and passes these with the content to the mail builders.
 */
import { mayUseClient, refuse, type Client } from '@/records'
import { PLAN_LIMITS, plansOf, SHOPPING_LIMITS, type NamedFood } from '@/records/nutrition'
import {
  callersClientsSelector,
  mailClientOrRefuse,
  ownClient,
  senderOf,
  signedIn,
  staff,
} from '@backend/access'
import { emailAddress } from '@backend/areas/accounts/logins'
import { is, method, query, type Context, type ReadContext } from '@backend/engine'
import { figure } from '../foods/shapes'
import { planMail, shoppingMail } from './mails'

const name = is.text(PLAN_LIMITS.name)

/**
 * The quantity may be a number or a text that spells one; it is converted when the mail is
 * written.
 */
const mailedFood = is.object({
  name: is.text(200),
  kcal: is.number(0),
  quantity: figure,
  ...is.partial({ measure: is.text(120) }).entries,
})

const mailedMeal = is.object({
  name,
  ...is.partial({
    option: is.whole(1, PLAN_LIMITS.options),
    recipes: is.list(is.text(200), PLAN_LIMITS.foods),
    foods: is.list(mailedFood, PLAN_LIMITS.foods),
  }).entries,
})

/**
 * Ten characters are just enough for a day such as "04/03/2030".
 */
const mailedPlan = is.object({
  date: is.text(10),
  planName: name,
  clientName: is.text(200),
  global: is.object({ kcal: figure, carbs: figure, proteins: figure, fats: figure }),
  ...is.partial({ meals: is.list(mailedMeal, PLAN_LIMITS.meals) }).entries,
})

/**
 * Quantities must be real numbers here, not texts, because shoppingMail compares them with 10.
 */
const shoppingList = is.object({
  summary: is.list(is.object({ plan: name, num_days: is.text(10) }), SHOPPING_LIMITS.plans),
  foods: is.list(is.object({ name: is.text(200), quantity: is.number(0) }), SHOPPING_LIMITS.foods),
})

/**
 * Several client records may carry the same user id, so this takes the first one the caller may
 * use, and gives undefined if there is none.
 */
const ownClientWith = (context: ReadContext, userId: string | undefined) =>
  context.store.Clients.find({ userId: userId ?? '' }).find((client) => mayUseClient(context, client))

/**
 * The letter is in the client's language, and in the caller's if the account has none. Its sender
 * is looked up from the client's professional, who need not be the caller.
 */
function letterTo(context: Context, client: Client) {
  const { store } = context
  return {
    language: store.Users.get(client.userId)?.profile.language ?? context.language,
    name: client.personalData.name,
    sender: senderOf(context, store.Professionals.get(client.subscriptionData.professionalId)),
  }
}

export const handout = {
  /** A collaborator who may not see e-mail addresses names the client by id alone. */
  sendEmailNutritionPlan: method({
    who: staff,
    args: [is.optional(emailAddress, ''), mailedPlan, is.oneOf(['g', 'oz']), is.optional(ownClient)],
    run(context, email, plan, unit, named) {
      // A function, so that the search by address runs only when no client was named. The selector
      // keeps it among the caller's own clients.
      const under = () =>
        context.store.Clients.findOne({ ...callersClientsSelector(context), 'personalData.email': email })
      // A named client wins over the address. An unknown address and one of somebody else's client
      // end in the same refusal, so the answer does not tell them apart.
      const client = named ?? under() ?? refuse('not-allowed')
      const foods = (plan.meals ?? []).flatMap((meal) => meal.foods ?? [])
      // The shapes limit the foods of each meal and the number of meals; this limits the foods of
      // the whole plan, which could otherwise reach the product of both.
      if (foods.length > SHOPPING_LIMITS.foods) refuse('too-large')
      const letter = letterTo(context, client)
      mailClientOrRefuse(context, client, { sender: letter.sender, ...planMail(letter, plan, unit) })
    },
  }),

  /** What the foods of a client's plans are called in all languages, so that a mail can use the client's. */
  foodsOfClient: query({
    who: signedIn,
    args: [ownClient],
    run({ store }, client) {
      const options = plansOf(client).flatMap(({ meals }) => meals.flatMap(({ option }) => option))
      // A food often returns in several meals and options; the set makes sure that it is fetched
      // and sent once.
      const ids = new Set(options.flatMap(({ foodInTheMeal }) => foodInTheMeal.map(({ _id }) => _id)))
      // Foods no longer in the store are skipped, so the answer can be shorter than the list of
      // ids.
      return [...ids]
        .flatMap((id) => store.Food.get(id) ?? [])
        .map(({ _id, name, type, options }): NamedFood => ({ _id, name, type, ...(options && { options }) }))
    },
  }),

  sendEmailShoppingList: method({
    who: signedIn,
    args: [shoppingList, is.ignored<string>(), is.text(10_000), ownClient],
    // The address sent is ignored: the client record, already checked by ownClient, decides who
    // gets the mail.
    run(context, list, _email, sentence, client) {
      const letter = letterTo(context, client)
      mailClientOrRefuse(context, client, { sender: letter.sender, ...shoppingMail(letter, list, sentence) })
    },
  }),

  getLanguageOfAccount: query({
    who: signedIn,
    args: [is.record('Users', (context, { _id }) => !!ownClientWith(context, _id))],
    // Access is settled in the arguments, where the user must belong to a client the caller may
    // use. Of the whole user record, just the language goes out.
    run: (_, { profile }) => ({ profile: { language: profile.language } }),
  }),
}
