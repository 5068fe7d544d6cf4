import type { Readers } from '../collections'
import { isStaff, type Caller } from '../people/rights'
import type { Amount, CalendarEvent, TimeSpent } from '../planning'
import { isInGroup, isMember } from './members'

/** What a ranking needs of a member's task. */
export interface GroupResult {
  _id: string
  clientId: string
  type: string
  shareWithGroup: boolean
  nickName: string
  /** An address, or empty. */
  clientImg: string
  workout?: { images: string[]; resultGeneral: Figures }
  resultCardio?: { target: Pick<Figures, 'time'>; rpe?: Amount }
}

interface Figures {
  compliance?: number
  time?: TimeSpent
  rpe?: Amount
}

type Result = Pick<GroupResult, 'workout' | 'resultCardio'>

/**
 * Whether the caller sees a member's result in a group. Its staff see all results of its publications, its clients
 * only those that other members have shared.
 */
export function seesGroupResult(
  caller: Caller,
  task: CalendarEvent | undefined,
  records: Pick<Readers, 'Clients' | 'CommunityGroups' | 'Professionals' | 'Tags'>,
): boolean {
  if (!task?.calEventCommunityGroup || !task.completed || task.removed) return false
  const group = records.CommunityGroups.get(task.calEventCommunityGroup)
  if (!isInGroup(caller, group, records)) return false
  const whose = records.Clients.get(task.clientId)
  return isStaff(caller.user) || (task.shareWithGroup === true && !!whose && isMember(records, group!, whose))
}

export function figuresOf({ workout, resultCardio }: Result): Figures {
  return workout?.resultGeneral ?? { time: resultCardio?.target.time, rpe: resultCardio?.rpe }
}

function minutesOf(result: Result): number {
  const { hours, minutes, seconds } = figuresOf(result).time ?? {}
  return 60 * Number(hours || 0) + Number(minutes || 0) + Number(seconds || 0) / 60
}

/** Orders results by how much of the workout was done, then by time. Those without a time come last. */
export function ranked<One extends Result>(results: One[]): One[] {
  const compliance = (result: Result) => figuresOf(result).compliance ?? 0
  const time = (result: Result) => minutesOf(result) || Number.MAX_VALUE
  return results.toSorted((a, b) => compliance(b) - compliance(a) || time(a) - time(b))
}

/** A time or an effort that was left empty doesn't count; a compliance of 0 does. The time is in minutes. */
export function averageOf(results: Result[]): { compliance: number; time: number; rpe: number } {
  const mean = (all: number[]) => all.reduce((sum, one) => sum + one, 0) / (all.length || 1)
  const figures = results.map(figuresOf)
  return {
    compliance: Math.round(mean(figures.flatMap(({ compliance }) => compliance ?? []))),
    time: Math.round(mean(results.map(minutesOf).filter(Boolean))),
    rpe: Math.round(10 * mean(figures.map(({ rpe }) => Number(rpe)).filter(Boolean))) / 10,
  }
}
