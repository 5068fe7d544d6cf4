import { wordsIn, type Language } from '.'

/** How a language writes names, days and hours that the application puts into its lines. */
interface Grammar {
  /** A name or a day, as it stands within a sentence. */
  withinSentence(text: string): string
  /** A date whose month begins with a capital. */
  date(text: string): string
  hour(text: string): string
  /** "Monday 4 January", or "Montag, 4. Januar". */
  commaAfterWeekday: boolean
  /** How many letters of a weekday tell it where there is little room. */
  weekdayLetters: number
  /** Whose order of day and month it follows. */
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
