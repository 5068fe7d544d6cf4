/*
 * Measures a small change, the language of one user, in three ways: answered to a single window,
 * seen by a hundred more, and sent in bulk. The order matters, because the other windows stay open
 * once they exist and would add to the first figure.
 */
import { languages } from '@/texts'
import { addStaff, startTestBackend, until } from '@backend/testing'
import { median, shown, type Row } from './measure'

const windows = 100

/**
 * Runs the work strictly one after another, so no run waits behind another. Its 100 is the number
 * of runs and has nothing to do with `windows`.
 */
async function times(work: (i: number) => Promise<void>): Promise<number[]> {
  const taken: number[] = []
  for (let i = 1; i <= 100; i++) {
    const from = performance.now()
    await work(i)
    taken.push(performance.now() - from)
  }
  return taken
}

/** The backend and its pages share this process, so every figure includes the work of both sides. */
export async function backendRows(): Promise<Row[]> {
  const backend = await startTestBackend((context) => addStaff(context, 'coach'))
  try {
    const first = await backend.open('coach')
    // Neighbouring numbers choose different languages (1, 2, 0, 1 and so on), so windows can tell
    // a new value from the last.
    const speak = (i: number) => first.call('updateUserLanguage', languages[i % 3]!)
    const alone = await times(speak)

    const others = await Promise.all(Array.from({ length: windows }, () => backend.open('coach')))
    const everywhere = await times(async (i) => {
      await speak(i)
      await until(() =>
        others.every(({ records }) => records.Users.get('coach')!.profile.language === languages[i % 3]),
      )
    })

    const from = performance.now()
    const calls = 5000
    await Promise.all(Array.from({ length: calls }, (_, i) => speak(i)))
    // 5000 calls in 2000 ms make 2500 a second.
    const perSecond = Math.round(calls / ((performance.now() - from) / 1000))

    return [
      { name: 'A call, stored on disk and answered', result: shown(median(alone)) },
      { name: `A change reaches ${windows} open windows`, result: shown(median(everywhere)) },
      { name: 'Changes stored and shown to all of them', result: `${perSecond} a second` },
    ]
  } finally {
    await backend.stop()
  }
}
