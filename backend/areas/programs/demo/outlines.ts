/** A task of a program: its type, the name of its item in the demo's library, and further details. */
export type Line =
  | [kind: 'workout' | 'video' | 'form' | 'plan', name: string]
  | [kind: 'cardio', id: string, objective: string]
  | [kind: 'message', text: string]
  | [kind: 'session', title: string, type: string, time: string]
  | [kind: 'bodyStats' | 'bodyPhoto']

/**
 * `programOf` turns an outline into a program. Items are named, not referenced, so each name has
 * to match one in the library of the team for which the program is built.
 */
export interface Outline {
  /**
   * Also the key by which another outline's `next` finds this program, so it should be unique
   * within the team.
   */
  name: string
  description: string
  /**
   * Sets the length, seven days for each week. A day in `once` beyond it is never reached: with 4
   * weeks, day 28 is the last.
   */
  weeks: number
  /** Tasks by day of the week, counted from 1. */
  everyWeek: Record<number, Line[]>
  /** Tasks by day of the program. */
  once?: Record<number, Line[]>
  /**
   * The named program must already be stored for the same team when this one is built, since its
   * id is looked up then.
   */
  next?: { name: string; daysBefore: number }
  /**
   * Takes precedence over `next`: an outline with both would end with the archiving. Zero counts
   * as not given.
   */
  archiveAfter?: number
}

/**
 * These constants are shared by several outlines, so a change here reaches each program that uses
 * them.
 */
const mobility: Line = ['video', 'Movilidad de cadera en 15 minutos']
/**
 * The second entry is the id of an activity, not its title; the title is read from the library in
 * Spanish.
 */
const walk: Line = ['cardio', 'cardio-walking', '45 minutos a paso ligero.']
/**
 * A list of lines, unlike the two above: it either makes up a whole day or is spread among other
 * lines.
 */
const checks: Line[] = [['bodyStats'], ['bodyPhoto']]

/** A program has to come before those that lead to it. */
export const coachOutlines: Outline[] = [
  {
    name: 'Fuerza en 12 semanas',
    description: 'Torso y pierna, cuatro días por semana. Para quien ya domina la técnica.',
    weeks: 12,
    everyWeek: {
      1: [['workout', 'Día de pierna']],
      2: [['workout', 'Torso: empuje']],
      4: [['workout', 'Glúteo y femoral']],
      5: [['workout', 'Torso: tirón']],
    },
    once: {
      1: [
        ['message', 'Empezamos. Apunta los kilos de cada serie: son tu punto de partida.'],
        ['plan', 'Día de fuerza'],
      ],
      3: [['video', 'Técnica de peso muerto'], ...checks],
      28: [['bodyStats']],
      42: [
        ['message', 'Mitad del camino. Si las últimas repeticiones salen fáciles, sube el peso.'],
        mobility,
      ],
      56: [['bodyStats']],
      84: checks,
    },
  },
  {
    name: 'Primeros pasos',
    description: 'Cuatro semanas para coger el hábito y aprender los movimientos básicos.',
    weeks: 4,
    everyWeek: {
      1: [['workout', 'Cuerpo completo: iniciación']],
      3: [walk],
      4: [['workout', 'Cuerpo completo: iniciación']],
      6: [mobility],
    },
    once: {
      1: [['message', '¡Te doy la bienvenida! Esta semana lo importante es aparecer.']],
      2: [...checks, ['plan', 'Mediterránea de mantenimiento']],
      5: [['session', 'Revisión de técnica', 'Personal training', '18:00']],
      14: [['form', 'Revisión semanal']],
      27: [['bodyStats']],
    },
    next: { name: 'Fuerza en 12 semanas', daysBefore: 1 },
  },
  {
    name: 'Tus primeros 10 km',
    description: 'Dos salidas y una sesión de fuerza por semana.',
    weeks: 8,
    everyWeek: {
      2: [['cardio', 'cardio-running', '30 minutos a un ritmo al que puedas hablar.']],
      4: [['workout', 'Fuerza para corredores']],
      7: [['cardio', 'cardio-running', 'Tirada larga: cinco minutos más que la semana pasada.']],
    },
    once: {
      1: [['video', 'Calentamiento antes de correr']],
      55: [
        ['plan', 'Víspera de carrera'],
        ['message', 'Mañana es el día. Sal despacio y disfruta.'],
      ],
    },
  },
  {
    name: 'Reto de 21 días en casa',
    description: 'Sin material, media hora al día. Para quien quiere probar antes de apuntarse.',
    weeks: 3,
    everyWeek: {
      1: [['workout', 'En casa sin material']],
      2: [walk],
      3: [['video', 'HIIT de 20 minutos sin material']],
      5: [['workout', 'En casa sin material']],
    },
    once: { 1: [['bodyPhoto']], 21: [['bodyPhoto'], ['message', '¡Reto completado! ¿Seguimos?']] },
    archiveAfter: 7,
  },
]

/**
 * The trainer adds this program, but it is built with the coach's team, so its two workouts have
 * to be in the coach's library.
 */
export const trainerOutline: Outline = {
  name: 'Espalda sana en 6 semanas',
  description: 'Para quien pasa el día sentado.',
  weeks: 6,
  everyWeek: { 1: [['workout', 'Espalda sana']], 3: [walk], 5: [['workout', 'Movilidad de mañana']] },
}

/**
 * `fillPrograms` doesn't add this one. `programToReview` builds it on request, from the coach's
 * library.
 */
export const outlineToReview: Outline = {
  name: 'Vuelta de vacaciones',
  description: 'Dos semanas suaves antes de retomar el plan de siempre.',
  weeks: 2,
  everyWeek: {
    1: [['workout', 'Movilidad de mañana']],
    3: [walk],
    5: [['workout', 'Cuerpo completo: iniciación']],
  },
}

/**
 * Its workout is looked up in the rival's team. Two days in each of 4 weeks make 8 tasks, and with
 * neither `next` nor `archiveAfter` there is no end task.
 */
export const rivalOutline: Outline = {
  name: 'Bloque de básicos',
  description: '',
  weeks: 4,
  everyWeek: { 1: [['workout', 'Los tres básicos']], 4: [['workout', 'Los tres básicos']] },
}
