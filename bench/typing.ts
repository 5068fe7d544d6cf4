import { perLanguage } from '@/records/library'
import type { TestPage } from '@backend/testing'
import { median, shown } from './measure'

/** Copies of the platform's items that belong to the coach and have Spanish names. */
export function ownCopies<Model>(models: Model[], number: number, nameOf: (model: Model) => string) {
  return Array.from({ length: number }, (_, i) => {
    const model = models[(i * 7) % models.length]!
    const name = perLanguage('es', `${nameOf(model)} ${i}`)
    return { ...model, _id: `own${i}`, name, owner: 'coach', team: 'coach', public: false }
  })
}

/** Types the words letter by letter, and measures the time from each request until the page has its results. */
export async function timeTyping(
  words: string[],
  ask: (typed: string) => ReturnType<TestPage['subscribe']>,
  count: string,
): Promise<string> {
  // The list is already open before the typing begins.
  let open = await ask('')
  const times: number[] = []
  for (const word of words) {
    for (let letters = 1; letters <= word.length; letters++) {
      const typed = word.slice(0, letters)
      if (typed.endsWith(' ')) continue
      const from = performance.now()
      const next = await ask(typed)
      times.push(performance.now() - from)
      if (!next.state.counts?.[count]) throw new Error(`Nothing was found for "${typed}".`)
      open.stop()
      open = next
    }
  }
  open.stop()
  return `${shown(median(times))}, at worst ${shown(Math.max(...times))}`
}
