/*
 * Writes the plan mail and the shopping mail in English, Spanish or German. Each builder first
 * turns figures, days and foods into finished text in the reader's language, then fills the
 * template of that language with it. Number formats are shared by all mails through a cache at
 * module level.
 */
import { clockIn, dayText } from '@/records/figures/dates'
import {
  convertMacroToNumber,
  type Figure,
  type MailedFood,
  type MailedPlan,
  type MassUnit,
  type ShoppingList,
} from '@/records/nutrition'
import { languageOf, wordsIn } from '@/texts'
import { mailsIn, type Sender } from '@backend/engine'

/**
 * The names between double underscores are the keys that planMail and shoppingMail pass, so a
 * renamed key has to change in all three languages and in the builder.
 */
const mail = mailsIn({
  en: {
    plan: {
      SUBJECT: 'Your nutrition plan “__title__”',
      TEXT: 'Hello __name__,\n\nHere is your plan “__title__”, as of __date__.\n\nThe whole day: __kcal__ kcal, __proteins__ of protein, __carbs__ of carbs and __fats__ of fat.\n\n__meals__\n\nEnjoy your meals!\n__professional__',
    },
    list: {
      SUBJECT: 'Your shopping list',
      TEXT: 'Hello __name__,\n\nThis is what you need for __sentence__:\n\n__foods__\n\n__professional__',
    },
  },
  es: {
    plan: {
      SUBJECT: 'Tu plan de nutrición «__title__»',
      TEXT: 'Hola, __name__:\n\nAquí tienes tu plan «__title__», del __date__.\n\nEn todo el día: __kcal__ kcal, __proteins__ de proteínas, __carbs__ de hidratos y __fats__ de grasas.\n\n__meals__\n\n¡Que aproveche!\n__professional__',
    },
    list: {
      SUBJECT: 'Tu lista de la compra',
      TEXT: 'Hola, __name__:\n\nEsto es lo que necesitas para __sentence__:\n\n__foods__\n\n__professional__',
    },
  },
  de: {
    plan: {
      SUBJECT: 'Dein Ernährungsplan „__title__“',
      TEXT: 'Hallo __name__,\n\nhier ist dein Plan „__title__“ vom __date__.\n\nDer ganze Tag: __kcal__ kcal, __proteins__ Eiweiß, __carbs__ Kohlenhydrate und __fats__ Fett.\n\n__meals__\n\nGuten Appetit!\n__professional__',
    },
    list: {
      SUBJECT: 'Deine Einkaufsliste',
      TEXT: 'Hallo __name__,\n\ndas brauchst du für __sentence__:\n\n__foods__\n\n__professional__',
    },
  },
})

/**
 * These words stand apart from the templates because they go into the list of meals, which is put
 * together before the template is filled.
 */
const vocabulary = {
  en: { option: 'option', recipes: 'Recipes' },
  es: { option: 'opción', recipes: 'Recetas' },
  de: { option: 'Option', recipes: 'Rezepte' },
}

interface Letter {
  language: string
  name: string
  sender: Sender
}

const formats = new Map<string, Intl.NumberFormat>()

/** A plan has thousands of figures, and a format takes longer to make than to use. */
function written(language: string, value: Figure, maximumFractionDigits = 0): string {
  // A language without texts here is written with English number formats.
  const spoken = languageOf(language) ?? 'en'
  // Digits are part of the key, since 'de 0' and 'de 1' need different formats: 44.5 is written
  // "45" with the first and "44,5" with the second.
  const key = `${spoken} ${maximumFractionDigits}`
  const format = formats.get(key) ?? new Intl.NumberFormat(spoken, { maximumFractionDigits })
  formats.set(key, format)
  return format.format(convertMacroToNumber(value))
}

/** The browser writes every day as "04/03/2030". */
function writtenDay(language: string, day: string): string {
  // "04/03/2030" is day first, so its parts are reversed into "2030-03-04", the fourth of March. A
  // fixed zone keeps the day from shifting with the server's.
  const clock = clockIn('UTC', day.split('/').toReversed().join('-'))
  // A text that is no date is shown as it came.
  return clock.isValid() ? dayText(language, clock) : day
}

export function planMail({ language, name, sender }: Letter, plan: MailedPlan, unit: MassUnit) {
  const words = wordsIn(language, vocabulary)
  // This only adds the unit and converts nothing, so the figures must already be in the unit that
  // was asked for.
  const mass = (value: Figure, of = unit) => `${written(language, value, 1)} ${of}`
  // A home measure is followed by its weight, labelled in grams whatever the unit: "• Olive oil: 2
  // Tablespoon (27 g), 239 kcal". Without a measure, 3.5 in ounces gives "3.5 oz".
  const foodLine = ({ name, kcal, quantity, measure }: MailedFood) =>
    `• ${name}: ${measure ? `${measure} (${mass(quantity, 'g')})` : mass(quantity)}, ${written(language, kcal)} kcal`
  // Each meal is a block of lines headed by its name in capitals, such as "LUNCH (option 2)". Here
  // name is the meal's and hides the client's, which is used again in the mail below.
  const meals = (plan.meals ?? []).map(({ name, option, foods = [], recipes = [] }) =>
    [
      option ? `${name.toUpperCase()} (${words.option} ${option})` : name.toUpperCase(),
      ...foods.map(foodLine),
      ...(recipes.length > 0 ? [`${words.recipes}: ${recipes.join(', ')}`] : []),
    ].join('\n'),
  )
  const { kcal, proteins, carbs, fats } = plan.global
  return mail(language, 'plan', {
    name,
    professional: sender.name,
    title: plan.planName,
    date: writtenDay(language, plan.date),
    kcal: written(language, kcal),
    proteins: mass(proteins),
    carbs: mass(carbs),
    fats: mass(fats),
    meals: meals.join('\n\n'),
  })
}

export function shoppingMail({ language, name, sender }: Letter, { foods }: ShoppingList, sentence: string) {
  // Small amounts keep one decimal, as rounding would distort them: 2.5 stays "2.5 g", while 12.4
  // becomes "12 g".
  const lines = foods.map(
    ({ name, quantity }) => `☐ ${name}: ${written(language, quantity, quantity < 10 ? 1 : 0)} g`,
  )
  return mail(language, 'list', { name, professional: sender.name, sentence, foods: lines.join('\n') })
}
