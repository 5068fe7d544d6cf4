/*
 * Builds the platform's own cardio activities from a table of names in three languages. Each key
 * yields both the record's `_id` and its image path, so renaming a key changes the identity of the
 * activity as well as its picture.
 */
import { inAllLanguages, ofPlatform } from '@/records/library'
import type { CardioActivity } from '@/records/training/cardio'
import type { InEach } from '@/texts'
import { minuteMs } from '@backend/engine'

/** Activities by the name of their picture, in the order in which lists show them. */
const activities: Record<string, InEach> = {
  running: ['Running', 'Correr', 'Laufen'],
  walking: ['Walking', 'Caminar', 'Gehen'],
  cycling: ['Cycling', 'Ciclismo', 'Radfahren'],
  swimming: ['Swimming', 'Natación', 'Schwimmen'],
  hiit: ['Interval training (HIIT)', 'Intervalos (HIIT)', 'Intervalltraining (HIIT)'],
  treadmill: ['Treadmill', 'Cinta de correr', 'Laufband'],
  'indoor-cycling': ['Indoor cycling', 'Bicicleta estática', 'Indoor-Cycling'],
  elliptical: ['Elliptical trainer', 'Elíptica', 'Crosstrainer'],
  rowing: ['Rowing', 'Remo', 'Rudern'],
  hiking: ['Hiking', 'Senderismo', 'Wandern'],
  'jump-rope': ['Jump rope', 'Saltar a la comba', 'Seilspringen'],
  stairs: ['Stair climbing', 'Subir escaleras', 'Treppensteigen'],
}

export function platformCardio(): CardioActivity[] {
  // The place in the table becomes an age: running keeps the base time, walking is one minute
  // older and cycling two. Sorting by `createdAt`, newest first, therefore gives the table's
  // order.
  return Object.entries(activities).map(([key, names], place) => ({
    ...ofPlatform,
    _id: `cardio-${key}`,
    name: inAllLanguages(names),
    image: `/img/cardio/${key}.svg`,
    createdAt: new Date(ofPlatform.createdAt.getTime() - place * minuteMs),
  }))
}
