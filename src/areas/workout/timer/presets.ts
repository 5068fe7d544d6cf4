import { durationText, type Duration, type Plan } from './timer'

export interface CountdownPreset {
  name: string
  numbers: Duration
}

export interface IntervalPreset {
  nameWork: string
  nameRest: string
  nameRounds: number
  numbersWork: Duration
  numbersRest: Duration
}

const kept = 3

/** Adds a countdown to the recent ones, which are sorted from old to new. */
export function withCountdown(presets: CountdownPreset[], numbers: Duration): CountdownPreset[] {
  const name = durationText(numbers)
  return presets.some((known) => known.name === name) ? presets : [...presets, { name, numbers }].slice(-kept)
}

/** Adds an interval timer to the recent ones, which are sorted from new to old. */
export function withInterval(presets: IntervalPreset[], plan: Plan & { mode: 'interval' }): IntervalPreset[] {
  const added = {
    nameWork: durationText(plan.work),
    nameRest: durationText(plan.rest),
    nameRounds: plan.rounds,
    numbersWork: plan.work,
    numbersRest: plan.rest,
  }
  const names = ({ nameWork, nameRest, nameRounds }: IntervalPreset) =>
    [nameWork, nameRest, nameRounds].join()
  return presets.some((known) => names(known) === names(added)) ? presets : [added, ...presets].slice(0, kept)
}

/** Reduces a typed text to a number with at most two digits. */
export function twoDigits(typed: string, most = 99): string {
  const digits = typed.replace(/\D/g, '').slice(0, 2)
  return Number(digits) > most ? String(most) : digits
}
