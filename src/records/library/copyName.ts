import { wordsIn } from '@/texts'
import de from './texts/de'
import en from './texts/en'
import es from './texts/es'

/** What the copy of an item is called. The name gives way where both would be longer than can be saved again. */
export function copyName(name: string, language: string | undefined, longest: number): string {
  const ending = ` - ${wordsIn(language, { en, es, de }).library.activity.workouts.COPY_ENDING}`
  return name.slice(0, longest - ending.length) + ending
}
