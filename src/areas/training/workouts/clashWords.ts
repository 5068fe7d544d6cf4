/*
 * Puts a clash between two people's edits of a workout into words. If the clash is about whole
 * exercises, their names are the answer; if it is about one field, the label combines the name of
 * the surrounding exercise with the heading of the column. For anything else the result is
 * undefined.
 */
import { restLabel, type SimpleItem, type SupersetMember } from '@/records/training'
import type { ClashWords } from '@/shell/kit'
import { t } from '@/shell/language'
import { isRecord, type Clash } from '@/store'
import { exerciseName } from '../exerciseNames'

/**
 * Keys are field names in lower case and without "superset"; values are the text keys of the
 * headings. A field that is not listed here gets no words.
 */
const columns: Record<string, string> = {
  sets: 'modals.editcardio.SERIES',
  target: 'clients.clientside.evolution.OBJECTIVE',
  rest: 'modals.viewworkout.REST',
  notes: 'modals.viewworkout.ADITIONALINFO',
}

/** What two people want of an exercise, by the name under which the editor shows it: many lines hold the same number. */
export function wordsOfClash({ mine, theirs, field = '', within }: Clash): ClashWords | undefined {
  // A side that is not an exercise gives false and ends up as an empty string below, so a clash
  // with an exercise on one side only is still named after that one.
  const [ownName, theirName] = [mine, theirs].map((value) => isExercise(value) && exerciseName(value))
  if (ownName || theirName)
    return { label: ownName || theirName || '', mine: ownName || '', theirs: theirName || '' }
  // A single field does not say to which exercise it belongs, so the name comes from the last
  // record in `within`, as the user's own side has it.
  const around = within.at(-1)?.mine
  // Fields of a superset share the headings of ordinary ones: "supersetRest" becomes "Rest" and
  // then "rest". A missing field stays empty and matches no column.
  const column = field.replace('superset', '').toLowerCase()
  const key = columns[column]
  if (!key || !isExercise(around)) return undefined
  // Only a rest needs its values put into words here. For the other columns the spread of false
  // adds nothing, and the result carries just the label.
  return {
    label: `${exerciseName(around)}: ${t(key)}`,
    ...(column === 'rest' && { mine: restLabel(Number(mine)), theirs: restLabel(Number(theirs)) }),
  }
}

/**
 * Ordinary items and members of a superset keep their name under different keys, so either one
 * marks an exercise. Blocks and plain values fail the test.
 */
const isExercise = (value: unknown): value is SimpleItem | SupersetMember =>
  isRecord(value) && ('name_provisional' in value || 'supersetName_provisional' in value)
