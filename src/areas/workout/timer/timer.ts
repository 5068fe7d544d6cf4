/**
 * The state of the chronometer, the countdown and the interval timer. Only the plan and the seconds that have passed
 * are stored. What is shown and heard is calculated from them, so the timer is right again at the next tick after a
 * phone has slept.
 */

/** As entered: minutes and seconds may be 60. */
export interface Duration {
  hours: number
  minutes: number
  seconds: number
}

export type Plan =
  | { mode: 'chronometer' }
  | { mode: 'timer'; length: Duration }
  | { mode: 'interval'; work: Duration; rest: Duration; rounds: number }

export interface Timer {
  plan: Plan
  /** Whole seconds, including the preparation. */
  passed: number
  /** When the last whole second ended; undefined while the timer is paused or finished. */
  countedAt?: number
  /**
   * True if the timer was paused at some time. A countdown then pings in each of the last three seconds of its
   * preparation, instead of once.
   */
  resumed?: boolean
  /**
   * Set when the timer was started from the bar: up to this second there are no pings, and if the timer ends by then,
   * it isn't added to the recent ones.
   */
  quietUntil?: number
}

export type Command =
  | { do: 'start'; plan: Plan }
  | { do: 'resume' | 'skip' | 'repeat'; fromBar?: boolean }
  | { do: 'tick' | 'pause' | 'stop' | 'close' | 'leave' }

export interface Step {
  timer: Timer | undefined
  sound?: 'ping' | 'bell'
  /** The plan of a timer that has just finished, to be added to the recent ones. */
  recent?: Plan
}

export interface Reading {
  phase: 'counting' | 'preparation' | 'countdown' | 'work' | 'rest' | 'finished'
  text: string
  /** The seconds of the phase that have passed (`over`), and its length (`of`). */
  over: number
  of: number
  /** Including the current one. */
  roundsLeft?: number
}

const preparation = 10

export const noDuration: Duration = { hours: 0, minutes: 0, seconds: 0 }

export const totalOf = ({ hours, minutes, seconds }: Duration) => 3600 * hours + 60 * minutes + seconds

export const durationText = ({ hours, minutes, seconds }: Duration) =>
  [hours, minutes, seconds].map((part) => String(part).padStart(2, '0')).join(':')

export function step(timer: Timer | undefined, command: Command, now: number): Step {
  if (command.do === 'start') return { timer: { plan: command.plan, passed: 0, countedAt: now } }
  if (!timer || command.do === 'stop') return { timer: undefined }
  const caughtUp = catchUp(timer, now)
  return { ...caughtUp, timer: obey(caughtUp.timer, command, now) }
}

export function readingOf({ plan, passed }: Timer): Reading {
  if (plan.mode === 'chronometer') {
    const [hours, minutes] = [Math.floor(passed / 3600), Math.floor(passed / 60) % 60]
    return { phase: 'counting', text: durationText({ hours, minutes, seconds: passed % 60 }), over: 0, of: 0 }
  }
  if (passed >= endOf(plan)) return { phase: 'finished', text: durationText(noDuration), over: 0, of: 0 }
  if (passed < preparation)
    return { phase: 'preparation', text: String(preparation - passed), over: passed, of: preparation }

  const down = (phase: Reading['phase'], length: Duration, over: number) => ({
    phase,
    text: durationText(less(length, over)),
    over,
    of: totalOf(length),
  })
  const since = passed - preparation
  if (plan.mode === 'timer') return down('countdown', plan.length, since)
  const [work, round] = [totalOf(plan.work), roundOf(plan)]
  const inRound = since % round
  return {
    ...(inRound < work ? down('work', plan.work, inRound) : down('rest', plan.rest, inRound - work)),
    roundsLeft: plan.rounds - Math.floor(since / round),
  }
}

export const isRunning = (timer: Timer | undefined) => timer?.countedAt !== undefined

function obey(timer: Timer, command: Command, now: number): Timer | undefined {
  const { phase } = readingOf(timer)
  const paused = { ...timer, countedAt: undefined }
  const going = (changes: Partial<Timer>) => {
    const next = { ...timer, ...changes, countedAt: now }
    return { ...next, quietUntil: 'fromBar' in command && command.fromBar ? quietEnd(next) : undefined }
  }
  switch (command.do) {
    case 'pause':
      return paused
    case 'resume':
      return phase === 'finished' ? timer : going({ resumed: true })
    case 'skip':
      return phase === 'preparation' ? going({ passed: preparation }) : timer
    case 'repeat':
      return going({ passed: 0, resumed: false })
    case 'close':
      return phase === 'finished' ? undefined : timer
    case 'leave':
      return phase === 'finished' || phase === 'preparation' ? undefined : paused
    default:
      return timer
  }
}

/**
 * Adds the seconds that have passed since the last tick. After a pause of several seconds, as on a sleeping phone,
 * only the last one makes a sound.
 */
function catchUp(timer: Timer, now: number): Step & { timer: Timer } {
  const { plan, countedAt = now, quietUntil = 0 } = timer
  const seconds = Math.floor((now - countedAt) / 1000)
  if (seconds < 1) return { timer }
  const end = endOf(plan)
  if (timer.passed + seconds >= end) {
    const finished = { ...timer, passed: end, countedAt: undefined }
    return { timer: finished, sound: 'bell', recent: quietUntil < end ? plan : undefined }
  }
  const next = { ...timer, passed: timer.passed + seconds, countedAt: countedAt + 1000 * seconds }
  return { timer: next, sound: pings(next) ? 'ping' : undefined }
}

function pings(timer: Timer): boolean {
  const { plan, passed, resumed, quietUntil = 0 } = timer
  if (plan.mode === 'chronometer') return false
  const toGo = preparation - passed
  if (toGo >= 0) return plan.mode === 'interval' || resumed ? toGo <= 3 : toGo === 3
  if (plan.mode === 'timer' || passed < quietUntil) return false
  const { phase, over } = readingOf(timer)
  // Compares only the seconds of the remaining time, so it also pings around each full minute.
  return over > 0 && less(phase === 'work' ? plan.work : plan.rest, over - 1).seconds - 1 <= 3
}

const roundOf = (plan: Plan & { mode: 'interval' }) => totalOf(plan.work) + totalOf(plan.rest)

function endOf(plan: Plan): number {
  if (plan.mode === 'chronometer') return Infinity
  return preparation + (plan.mode === 'timer' ? totalOf(plan.length) : plan.rounds * roundOf(plan))
}

/**
 * The second up to which a timer that was started from the bar is quiet: the end of the countdown, or of the current
 * round.
 */
function quietEnd({ plan, passed }: Timer): number | undefined {
  if (plan.mode !== 'interval') return endOf(plan)
  const since = passed - preparation
  return since > 0 ? passed - (since % roundOf(plan)) + roundOf(plan) : undefined
}

/**
 * Subtracts seconds from a length, borrowing from minutes and hours only if needed: a length that was entered as 60
 * seconds is shown as such at first.
 */
function less({ hours, minutes, seconds }: Duration, over: number): Duration {
  const lent = (short: number) => Math.max(Math.ceil(short / 60), 0)
  const lentMinutes = lent(over - seconds)
  const lentHours = lent(lentMinutes - minutes)
  return {
    hours: hours - lentHours,
    minutes: minutes + 60 * lentHours - lentMinutes,
    seconds: seconds + 60 * lentMinutes - over,
  }
}
