import type { Scale } from 'chart.js'
import { writtenDays } from '@/records/figures/dates'
import { getAppliedLanguage } from '@/shell/language'
import { clockAt, momentOf } from '@/shell/words/dates'
import { labelAxis } from './look'
import { timeTicks } from './timeTicks'

const labelWidth = 80
const day = 86_400_000

/** A time axis for sorted timestamps, in the application's time zone and language. */
export function timeAxis(times: number[]) {
  const [first, last] = [clockAt(times[0]), clockAt(times.at(-1))]
  const language = getAppliedLanguage()
  const { parts } = timeTicks(first, last, 1)
  // With a single point, a margin of a day puts it in the middle.
  const margin = (times.at(-1)! - times[0]!) / 50 || day
  return {
    ...labelAxis(),
    type: 'linear' as const,
    min: times[0]! - margin,
    max: times.at(-1)! + margin,
    afterBuildTicks(axis: Scale) {
      const { clocks } = timeTicks(first, last, Math.max(2, Math.floor(axis.chart.width / labelWidth)))
      axis.ticks = clocks.map((clock) => ({ value: momentOf(clock).getTime() }))
    },
    ticks: {
      maxRotation: 0,
      callback: (time: number | string) => writtenDays(language, parts, clockAt(Number(time))),
    },
  }
}
