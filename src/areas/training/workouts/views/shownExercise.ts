/*
 * Turns planned exercises into short texts for read-only display. Single items and superset
 * members keep their plan, rest and notes under different field names; both are brought to one
 * shape here, so a view can draw them alike.
 */
import type { SetResult, SimpleItem, SupersetMember } from '@/records/training'
import { t } from '@/shell/language'
import { exerciseName } from '../../exerciseNames'

/** An item or a member in the words of the read-only views. */
export interface ShownExercise {
  /**
   * The record behind the texts, for a view that needs more than the words.
   */
  of: SimpleItem | SupersetMember
  name: string
  plan: string
  rest: string
  notes?: string
  /**
   * Set from an item's logged result; `shownMember` leaves it out.
   */
  results?: SetResult[]
}

/**
 * A missing or empty rest counts as zero: "90" gives "90'' rest" in English, and undefined gives
 * "0'' rest".
 */
const restText = (seconds: string | undefined, sign: string) =>
  `${seconds || 0}${sign} ${t('modals.basicvieworkout.REST')}`

/**
 * Three sets with the target "8-10" give the plan "3 sets x 8-10". An empty target is filtered
 * out, so that no " x " is left hanging after "3 sets".
 */
export const shownItem = (item: SimpleItem, secondsSign = "''"): ShownExercise => ({
  of: item,
  name: exerciseName(item),
  plan: [`${item.sets} ${t('modals.basicvieworkout.SERIES', { count: item.sets })}`, item.target]
    .filter(Boolean)
    .join(' x '),
  rest: restText(item.rest, secondsSign),
  notes: item.notes,
  results: item.result?.sets,
})

/**
 * The plan is the bare target, without a number of sets: repetition is told for the superset as a
 * whole, by the rounds in its heading.
 */
export const shownMember = (member: SupersetMember): ShownExercise => ({
  of: member,
  name: exerciseName(member),
  plan: member.supersetTarget,
  rest: restText(member.supersetRest, "''"),
  notes: member.supersetNotes,
})

/**
 * Rounds may come as text, so they are made a number before they serve as the count.
 */
export const supersetHeading = (rounds: number | string) =>
  t('modals.basicvieworkout.SUPERSET_ROUNDS', { count: Number(rounds) })
