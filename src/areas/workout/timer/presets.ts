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

/** Oldest first. */
export function withCountdown(presets: CountdownPreset[], numbers: Duration): CountdownPreset[] {
  const name = durationText(numbers)
  return presets.some((known) => known.name === name) ? presets : [...presets, { name, numbers }].slice(-kept)
}

/** Newest first. */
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

/** What a field of two digits holds after something was typed into it. */
export function twoDigits(typed: string, most = 99): string {
  const digits = typed.replace(/\D/g, '').slice(0, 2)
  return Number(digits) > most ? String(most) : digits
}
