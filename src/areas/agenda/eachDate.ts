import { refuse } from '@/records'
import { reasonText } from '@/shell/kit'
import { dateSlashed } from '@/shell/words/dates'

/** Saves a series with one call for each date. The dates that fail are named, and the next try sends only those. */
export function eachDateSaver() {
  const stored = new Set<number>()

  return async function saveEach(dates: Date[], save: (date: Date) => Promise<unknown>): Promise<void> {
    const missing = () => dates.filter((date) => !stored.has(date.getTime()))
    const answers = await Promise.allSettled(
      missing().map((date) => save(date).then(() => stored.add(date.getTime()))),
    )
    const failure = answers.find((answer) => answer.status === 'rejected')
    if (!failure) return
    if (missing().length === dates.length) throw failure.reason
    refuse('dates-left-out', {
      dates: missing()
        .map((date) => dateSlashed(date))
        .join(', '),
      why: reasonText(failure.reason),
    })
  }
}
