/*
 * Connects the pure timer logic to the real clock, the session and the sounds. Commands go through
 * tellTimer, which lets step calculate the next state, stores it in the session, plans the next
 * tick and plays what step asks for. The computed values read the session, so whatever displays
 * them follows each stored change. When a timer has finished, its plan goes into one of two lists
 * of recent presets, from which it can be offered again.
 */
import { computed } from 'vue'
import { Session } from '@/realtime'
import { now } from '@/shell/clock'
import { withCountdown, withInterval, type CountdownPreset, type IntervalPreset } from './presets'
import { play, stopPing } from './sounds'
import { readingOf, step, type Command, type Plan, type Timer } from './timer'

/**
 * Merges three keys with their types into the SessionKeys interface of the session module. This is
 * type information only and does nothing at run time.
 */
declare module '@/realtime/session' {
  interface SessionKeys {
    workoutTimer: Timer
    numbersToFix: CountdownPreset[]
    intervalToFix: IntervalPreset[]
  }
}

// Names just the two lists of presets; workoutTimer isn't passed.
Session.keep('numbersToFix', 'intervalToFix')

/** The only timer. The dialog and the bar both show it, and it goes on when they are closed. */
export const timer = computed(() => Session.get('workoutTimer'))
/**
 * Undefined as long as there is no timer. It is derived and never stored, so it can't disagree
 * with the plan and the passed seconds.
 */
export const reading = computed(() => timer.value && readingOf(timer.value))

/**
 * Oldest first, whereas the interval presets below are newest first. Both are empty lists until a
 * first timer of their kind has been kept.
 */
export const recentCountdowns = computed(() => Session.get('numbersToFix') ?? [])
export const recentIntervals = computed(() => Session.get('intervalToFix') ?? [])

/**
 * The one pending timeout. It stays outside the session because it means nothing beyond this
 * running page.
 */
let tick: ReturnType<typeof setTimeout> | undefined

/**
 * Carries out a command from the user or from its own timeout. Each call catches up with the clock
 * first, inside step, so a command that comes between two ticks loses no time.
 */
export function tellTimer(command: Command): void {
  const present = now().getTime()
  const { timer: next, sound, recent } = step(timer.value, command, present)
  Session.set('workoutTimer', next)
  // Every command replaces the pending tick. Without this, a skip or resume while the timer runs
  // would start a second chain of ticks beside the first.
  clearTimeout(tick)
  // A paused, finished or removed timer has no countedAt, and so the chain ends here. Otherwise
  // the wait lasts until the next whole second is full: if the last one ended at 5000 and it is
  // now 5300, the tick comes in 700 ms, so delays don't add up. The upper limit matters if the
  // clock was set back and countedAt lies in the future.
  if (next?.countedAt !== undefined)
    tick = setTimeout(() => tellTimer({ do: 'tick' }), Math.min(next.countedAt + 1000 - present, 1000))
  if (recent) keep(recent)
  // Catching up can yield a sound even for a pause. That sound is dropped, and a ping that is
  // still being heard is cut off; a bell isn't, because only pings are remembered for stopping.
  if (command.do === 'pause') stopPing()
  else if (sound) play(sound)
}

/**
 * Files a finished plan by its mode. A chronometer matches neither line, and it never gets here
 * anyway, since its end is Infinity.
 */
function keep(plan: Plan): void {
  if (plan.mode === 'timer') Session.set('numbersToFix', withCountdown(recentCountdowns.value, plan.length))
  if (plan.mode === 'interval') Session.set('intervalToFix', withInterval(recentIntervals.value, plan))
}
