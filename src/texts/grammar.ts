import { wordsIn, type Language } from '.'

/** How a language writes the names, days and hours that the application inserts into its texts. */
interface Grammar {
  /** Writes a name as it stands in the middle of a sentence. */
  withinSentence(text: string): string
  /** Takes a date whose month begins with a capital, and writes it as this language does. */
  date(text: string): string
  hour(text: string): string
  /** False for "Monday 4 January", true for "Montag, 4. Januar". */
  commaAfterWeekday: boolean
  /** The length of an abbreviated weekday, for places with little room. */
  weekdayLetters: number
  /** The region whose order of day and month is used. */
  region: string
}

const asWritten = (text: string) => text
const inSmallLetters = (text: string) => text.toLowerCase()

const grammars: Record<Language, Grammar> = {
  en: {
    withinSentence: inSmallLetters,
    date: asWritten,
    hour: asWritten,
    commaAfterWeekday: false,
    weekdayLetters: 3,
    region: 'en-GB',
  },
  es: {
    withinSentence: inSmallLetters,
    date: inSmallLetters,
    hour: asWritten,
    commaAfterWeekday: false,
    weekdayLetters: 3,
    region: 'es',
  },
  de: {
    withinSentence: asWritten,
    date: asWritten,
    hour: (text) => `${text} Uhr`,
    commaAfterWeekday: true,
    weekdayLetters: 2,
    region: 'de',
  },
}

export const grammarOf = (language: string) => wordsIn(language, grammars)
