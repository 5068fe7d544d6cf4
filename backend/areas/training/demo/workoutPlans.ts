/** An exercise of the platform: its id, sets, target, seconds of rest, and notes. */
export type Line = [exercise: string, sets: number, target: string, rest: number, notes?: string]

/** A text is a block's title, with its description after a colon; a number is a rest. */
export type Step = Line | string | number | { rounds: number; of: Line[] }

/**
 * A workout in short notation, which workoutOf turns into real workout content. Nothing is checked
 * here, but each exercise id in the steps must exist in the store: workoutOf reads the name of the
 * exercise it looks up, so an unknown id throws before the workout is added.
 */
export interface Plan {
  name: string
  /**
   * Taken over whole. Unlike a text among the steps it is not split at a colon, so 'Ningún
   * ejercicio debe doler: si molesta, acorta el recorrido.' stays one sentence.
   */
  description: string
  /**
   * Chooses the workout's mode: 'simple' if true, 'standard' if left out. The simple plans below
   * write their exercises with freely and use neither rests nor rounds.
   */
  simple?: boolean
  /**
   * The order is that of the finished workout. The kinds are told apart by their form alone: a
   * number, a text, an object with rounds, and otherwise a Line. A text should contain ': ' at
   * most once, because only the first two parts are used; 'Calentamiento: Cinco minutos, sin
   * prisa.' gives the title 'Calentamiento' and the rest as its description.
   */
  steps: Step[]
}

/**
 * Each member gets one set, because the rounds do the repeating. Without a rest it gets 0 and
 * leads straight into the next, so a rest on the last member is the pause between rounds. For
 * example, circuit(2, ['plank', '20 s'], ['bird-dog', '8 por lado', 45]) gives rounds 2 of
 * ['plank', 1, '20 s', 0] and ['bird-dog', 1, '8 por lado', 45]. Members can't carry notes; a step
 * that needs them has to be written out as a Line.
 */
const circuit = (rounds: number, ...members: [exercise: string, target: string, rest?: number][]): Step => ({
  rounds,
  of: members.map(([exercise, target, rest = 0]) => [exercise, 1, target, rest]),
})

/**
 * For exercises without a countable target: one set, an empty target and no rest, with the amount
 * told in the notes. So freely('hip-switch', 'Un minuto, despacio.') becomes ['hip-switch', 1, '',
 * 0, 'Un minuto, despacio.']. The notes are required here, as they are the only instruction the
 * client gets.
 */
const freely = (exercise: string, notes: string): Line => [exercise, 1, '', 0, notes]

/** Oldest first. */
export const coachPlans: Plan[] = [
  {
    name: 'Cuerpo completo: iniciación',
    description: 'Las primeras cuatro semanas en el estudio. Aprendemos los movimientos con poco peso.',
    steps: [
      'Calentamiento: Cinco minutos, sin prisa.',
      ['cat-cow', 1, '10', 0],
      ['glute-bridge', 2, '12', 20],
      'Fuerza',
      ['goblet-squat', 3, '10', 60, 'Codos por dentro de las rodillas.'],
      ['incline-push-up', 3, '8-10', 60],
      ['seated-cable-row', 3, '12', 60],
      90,
      circuit(2, ['plank', '20 s'], ['bird-dog', '8 por lado', 45]),
    ],
  },
  {
    name: 'Espalda sana',
    description:
      'Para quien pasa el día sentado. Ningún ejercicio debe doler: si molesta, acorta el recorrido.',
    steps: [
      ['cat-cow', 2, '10', 15],
      ['thoracic-rotation', 2, '8 por lado', 15],
      circuit(3, ['dead-bug', '8 por lado'], ['side-plank', '20 s por lado'], ['bird-dog', '8 por lado', 45]),
      60,
      ['band-row', 3, '15', 45, 'Aguanta un segundo con las escápulas juntas.'],
      ['childs-pose', 1, '60 s', 0],
    ],
  },
  {
    name: 'Movilidad de mañana',
    description: 'Diez minutos al levantarte. Solo necesitas una esterilla.',
    simple: true,
    steps: [
      freely('cat-cow', 'Diez veces, al ritmo de la respiración.'),
      freely('downward-dog', 'Cinco respiraciones. Dobla las rodillas si tira mucho.'),
      freely('lunge-with-rotation', 'Cinco por lado, siguiendo la mano con la mirada.'),
      freely('hip-switch', 'Un minuto, despacio.'),
      freely('childs-pose', 'Quédate el tiempo que quieras.'),
    ],
  },
  {
    name: 'Torso: empuje',
    description: 'Pecho, hombro y tríceps. Sube 2,5 kg cuando completes todas las series.',
    steps: [
      'Básicos: Dos series de aproximación antes de empezar.',
      ['bench-press', 4, '6, RIR 2', 180, 'Pausa breve en el pecho.'],
      ['overhead-press', 3, '8', 120],
      'Accesorios',
      circuit(3, ['incline-dumbbell-press', '10'], ['lateral-raise', '15', 90]),
      circuit(3, ['triceps-pushdown', '12'], ['face-pull', '15', 60]),
    ],
  },
  {
    name: 'Torso: tirón',
    description: 'Espalda y bíceps. Se alterna con el día de empuje.',
    steps: [
      'Básicos',
      ['pull-up', 4, 'Máximo, RIR 1', 120, 'Con goma si no llegas a cinco.'],
      ['barbell-row', 4, '8', 120],
      'Accesorios',
      ['lat-pulldown', 3, '12', 60],
      circuit(3, ['hammer-curl', '12'], ['reverse-fly', '15', 60]),
      60,
      ['dead-hang', 2, '30 s', 45],
    ],
  },
  {
    name: 'Vuelta tras el parto',
    description: 'Desde la semana doce y con el visto bueno de tu matrona. Suelta el aire en cada esfuerzo.',
    steps: [
      ['glute-bridge', 3, '12', 45],
      ['clamshell', 2, '12 por lado', 30],
      ['dead-bug', 3, '6 por lado', 45, 'Solo piernas si notas presión en el abdomen.'],
      60,
      circuit(2, ['box-squat', '10'], ['band-row', '12', 60]),
    ],
  },
  {
    name: 'En casa sin material',
    description: 'Veinticinco minutos para viajes y semanas complicadas.',
    steps: [
      ['jumping-jack', 2, '40 s', 20],
      circuit(4, ['bodyweight-squat', '15'], ['push-up', '10'], ['reverse-lunge', '10 por pierna', 60]),
      120,
      circuit(3, ['mountain-climber', '30 s', 15], ['plank', '30 s', 45]),
    ],
  },
  {
    name: 'Glúteo y femoral',
    description: 'Segundo día de pierna de la semana, con la cadera como protagonista.',
    steps: [
      ['band-side-walk', 2, '15 pasos', 30],
      ['hip-thrust', 4, '10, RIR 2', 120, 'Dos segundos arriba.'],
      ['sumo-deadlift', 3, '8', 120],
      circuit(3, ['bulgarian-split-squat', '10 por pierna'], ['lying-leg-curl', '12', 90]),
    ],
  },
  {
    name: 'Día de pierna',
    description: 'Sentadilla pesada y volumen después. Deja dos días antes de volver a entrenar pierna.',
    steps: [
      'Calentamiento: Hasta notar la cadera suelta.',
      circuit(2, ['leg-swing', '10 por lado'], ['bodyweight-squat', '12', 30]),
      'Fuerza: Graba la última serie pesada y envíamela.',
      ['back-squat', 4, '5, RIR 2', 180, 'Baja hasta romper la paralela.'],
      ['back-squat', 1, '12', 120, 'Con el 70 % del peso anterior.'],
      ['romanian-deadlift', 3, '8', 120],
      120,
      'Para terminar',
      circuit(3, ['walking-lunge', '20 pasos'], ['standing-calf-raise', '15', 60]),
    ],
  },
]

/**
 * Oldest first as well, since fillWorkouts derives the date from the position: the three plans
 * fall on day(-130), day(-85) and day(-40). A fourth would land on day(5), in the future, so
 * adding one means changing that formula too. The coach's list has the same limit: its ninth plan
 * falls on day(-12), and a tenth would fall on day(24).
 */
export const trainerPlans: Plan[] = [
  {
    name: 'Fuerza para corredores',
    description: 'Dos veces por semana, nunca la víspera de la tirada larga.',
    steps: [
      'Activación',
      circuit(2, ['ankle-rock', '10 por lado'], ['single-leg-bridge', '10 por lado', 30]),
      'Fuerza y salto',
      ['step-up', 3, '8 por pierna', 60],
      ['single-leg-deadlift', 3, '8 por pierna', 60],
      ['box-jump', 4, '4', 90, 'Cae suave y baja andando.'],
      ['seated-calf-raise', 3, '15', 45],
    ],
  },
  {
    name: 'Circuito del grupo de mañanas',
    description: 'Por parejas: uno trabaja y el otro cuenta. Cuarenta minutos en total.',
    steps: [
      ['rowing-machine', 1, '5 min suaves', 60],
      circuit(4, ['kettlebell-swing', '15', 15], ['wall-ball', '12', 15], ['burpee', '8', 60]),
      180,
      circuit(3, ['battle-ropes', '20 s', 20], ['farmers-walk', '40 m', 60]),
    ],
  },
  {
    name: 'Descarga y estiramientos',
    description: 'Para el día después de competir o de una semana dura.',
    simple: true,
    steps: [
      'Rodillo',
      freely('foam-roll-quads', 'Un minuto por pierna.'),
      freely('foam-roll-back', 'Solo la parte alta de la espalda.'),
      'Estiramientos: Sin rebotes.',
      freely('hip-flexor-stretch', '45 segundos por lado.'),
      freely('hamstring-stretch', '45 segundos por lado.'),
      freely('calf-stretch', 'Con la rodilla estirada y luego doblada.'),
    ],
  },
]

/**
 * Stands apart from trainerPlans so that fillWorkouts doesn't add it as an ordinary workout. It
 * has the same form as the others, so workoutOf can build it like them.
 */
export const planToReview: Plan = {
  name: 'Core en quince minutos',
  description: 'Para añadir al final de un rodaje corto.',
  steps: [
    circuit(3, ['hollow-hold', '20 s'], ['pallof-press', '10 por lado', 30]),
    60,
    ['side-plank', 2, '30 s por lado', 30],
  ],
}

/**
 * The two kinds of rest side by side: 300 belongs to an exercise and is stored with it, while 600
 * stands between two lifts and becomes an item of its own.
 */
export const rivalPlan: Plan = {
  name: 'Los tres básicos',
  description: 'Simulacro de competición, a tres semanas del campeonato.',
  steps: [['back-squat', 3, '1', 300], 600, ['bench-press', 3, '1', 300], 600, ['deadlift', 3, '1', 300]],
}
