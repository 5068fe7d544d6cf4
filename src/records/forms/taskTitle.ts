import { wordsIn } from '@/texts'
import de from './texts/de'
import en from './texts/en'
import es from './texts/es'

/** What a questionnaire is called on the calendar. */
export const formTaskTitle = (language: string | undefined) =>
  wordsIn(language, { en, es, de }).modals.newevent.FORMPROGRAM
