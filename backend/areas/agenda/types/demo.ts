/*
 * Gives two demo teams their session types, by calling addSessionType as each team's leader.
 */
import { colourClass } from '@/records/agenda'
import type { Demo } from '@backend/demo'

/** In English, Spanish and German, with the number of the colour. */
const ofCoach = [
  ['Yoga', 'Yoga', 'Yoga', 3],
  ['HIIT', 'HIIT', 'HIIT', 6],
  ['Pilates', 'Pilates', 'Pilates', 7],
  ['Personal training', 'Entrenamiento personal', 'Personal Training', 5],
  ['Mobility', 'Movilidad', 'Mobilität', 2],
] as const

const ofRival = [['Boxing', 'Boxeo', 'Boxen', 6]] as const

export function fillSessionTypes(demo: Demo): void {
  const { coach, rival } = demo.teams
  for (const [leader, types] of [
    [coach, ofCoach],
    [rival, ofRival],
  ] as const) {
    // Types are made six days apart: the first on day -90, the fifth on day -66 (-90 + 4 * 6).
    types.forEach(([en, es, de, colour], place) => {
      const { _id } = demo
        .as(leader, demo.day(-90 + place * 6))
        .call('addSessionType', { name: { default: en }, color: colourClass(colour) })
      // The method takes only a default name, so the translations are written straight to the
      // store.
      demo.store.SessionTypes.update(_id, { name: { default: en, en, es, de } })
    })
  }
}
