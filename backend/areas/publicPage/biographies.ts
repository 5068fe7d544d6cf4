/*
 * Composes short profile texts from a visitor's answers by filling fixed wordings in his language.
 * The answers are tidied when the request is read, then turned into values for the placeholders.
 * Lines without their values are dropped, the rest are filled in and cut down to the permitted
 * length. What is left of a biography must have at least two lines, so the result can hold fewer
 * texts than there are wordings, or none.
 */
import { translate, wordsIn, type Language } from '@/texts'
import { anybody } from '@backend/access'
import { is, query, type Taken } from '@backend/engine'

/** As many characters as a profile on a social network can hold. */
const longestBiography = 150

/**
 * Line breaks and runs of blanks become one blank, so an answer can't break up the line it is put
 * in. An answer of blanks alone becomes empty and counts as missing.
 */
const answer = is.transformed(is.text(200), (text) => text.replace(/\s+/g, ' ').trim())

const request = is.object({
  firstName: answer,
  lastName: answer,
  // Biographies contain neither, and nothing of a request is stored.
  email: is.ignored(),
  phone: is.ignored(),
  vertical: answer,
  businessName: answer,
  ageYourBusiness: answer,
  businessTarget: answer,
  businessObjective: answer,
  where: answer,
  ig: answer,
})

/**
 * Each biography has some lines, the most important first. A line is left out if an answer that it needs is missing.
 */
// prettier-ignore
const wordings: Record<Language, { years: [one: string, more: string]; biographies: string[][] }> = {
  en: {
    years: ['1 year', '__count__ years'],
    biographies: [
      ['__name__ | __vertical__', '🎯 I help __target__ __objective__', '📍 __where__', '👇 Start today'],
      ['__business__', '✨ Ready to __objective__?', '💪 __vertical__ for __target__', '🏆 __age__ of experience', '📍 __where__'],
      ['Hi, I’m __firstName__ 👋', '__vertical__ at __business__', 'Together you’ll __objective__', '💬 Message me: __ig__'],
      ['__vertical__ · __where__', '__age__ alongside __target__', 'Your goal: __objective__', '📲 Book your first session'],
    ],
  },
  es: {
    years: ['1 año', '__count__ años'],
    biographies: [
      ['__name__ | __vertical__', '🎯 Ayudo a __target__ a __objective__', '📍 __where__', '👇 Empieza hoy'],
      ['__business__', '✨ ¿Quieres __objective__?', '💪 __vertical__ para __target__', '🏆 __age__ de experiencia', '📍 __where__'],
      ['Hola, soy __firstName__ 👋', '__vertical__ en __business__', 'Conmigo vas a __objective__', '💬 Escríbeme: __ig__'],
      ['__vertical__ · __where__', '__age__ junto a __target__', 'Tu meta: __objective__', '📲 Reserva tu primera sesión'],
    ],
  },
  de: {
    years: ['1 Jahr', '__count__ Jahre'],
    biographies: [
      ['__name__ | __vertical__', '🎯 Für __target__, die __objective__ wollen', '📍 __where__', '👇 Fang heute an'],
      ['__business__', '✨ Du willst __objective__?', '💪 __vertical__ für __target__', '🏆 __age__ Erfahrung', '📍 __where__'],
      ['Hi, ich bin __firstName__ 👋', '__vertical__ bei __business__', 'Mit mir kannst du __objective__', '💬 Schreib mir: __ig__'],
      ['__vertical__ · __where__', 'Schon __age__ für __target__ da', 'Dein Ziel: __objective__', '📲 Buch deine erste Stunde'],
    ],
  },
}

export const biographies = {
  /** Composes biographies from the visitor's answers, in the language of his page. */
  generateBiographies: query({
    who: anybody,
    args: [request],
    run: ({ language }, answers) => biographiesOf(answers, language),
  }),
}

function biographiesOf(answers: Taken<typeof request>, language: string): string[] {
  const { years, biographies } = wordsIn(language, wordings)
  const { firstName, lastName, ageYourBusiness: age, ig } = answers
  const values: Record<string, string> = {
    firstName,
    name: `${firstName} ${lastName}`.trim(),
    vertical: answers.vertical,
    business: answers.businessName,
    target: answers.businessTarget,
    objective: answers.businessObjective,
    where: answers.where,
    ig: ig && `@${ig.replace(/^@/, '')}`,
    age: /^\d+$/.test(age) ? yearsText(Number(age), years) : age,
  }
  // A line with two placeholders needs both values. A line with none passes, since `every` is true
  // for an empty list.
  const isAnswered = (line: string) => [...line.matchAll(/__(\w+?)__/g)].every(([, name]) => values[name!])
  // The order matters: the length can only be measured once the values are filled in, and the
  // lines can only be counted after the long ones are gone. If nothing is answered, the first
  // wording keeps just its closing call, which is a single line, so it is dropped.
  return biographies
    .map((lines) => lines.filter(isAnswered).map((line) => translate({ line }, 'line', values)))
    .map(asManyAsFit)
    .filter((lines) => lines.length > 1)
    .map((lines) => lines.join('\n'))
}

/** The text for the years of experience, which is empty for 0 years. */
function yearsText(count: number, [one, more]: [string, string]): string {
  // "1" gives the singular and "3" gives "3 years". For "0" the empty text removes the line about
  // experience.
  return count === 0 ? '' : count === 1 ? one : translate({ more }, 'more', { count })
}

function asManyAsFit(lines: string[]): string[] {
  const kept: string[] = []
  // A line that is too long is skipped, but later ones still get their chance. With lines of 100,
  // 60 and 20 characters the second would make 161 with its line break and is left out, while the
  // third makes 121 and stays. `length` counts an emoji such as 🎯 as two.
  for (const line of lines) if ([...kept, line].join('\n').length <= longestBiography) kept.push(line)
  return kept
}
