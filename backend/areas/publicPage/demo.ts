/*
 * Gives the demo coach a complete public page with drawn pictures, prices and questions. The work
 * has two stages: the pictures are first drawn and kept in the data folder, which takes time, and
 * the function returned then fills a demo without waiting for anything. That function stores the
 * image records before it sends the page, because the page refers to them. Prices are tied to the
 * team's offers by name, while pictures, features and questions are tied to their places by
 * position.
 */
import {
  blankLanding,
  FEATURE_LINES,
  forEachOf,
  landingOfferOf,
  PICTURE_SLOTS,
  QUESTIONS,
} from '@/records/publicPage'
import { seededIds } from '@/store'
import { silhouette } from '@backend/areas/clients/demo/silhouette'
import { keepDrawing } from '@backend/areas/files'
import type { Demo } from '@backend/demo'

/**
 * The order decides the place on the page: the first person goes into the first of
 * `PICTURE_SLOTS`. `months` appears as the label of the right half.
 */
const people = [
  { side: 'front', skin: '#eec0a0', hair: '#5b3a29', clothes: '#1f6f5c', months: 6 },
  { side: 'side', skin: '#a9714b', hair: '#221a17', clothes: '#e07a5f', months: 9 },
  { side: 'back', skin: '#f3d2b8', hair: '#b5562c', clothes: '#23395d', months: 4 },
  { side: 'front', skin: '#c98f68', hair: '#8d8d94', clothes: '#7b4b94', months: 12 },
] as const

/** The columns of the price table. A feature that is not included begins with a dash. */
const columns = [
  {
    offer: 'Entrenamiento online',
    description: 'Entrena donde quieras, con un plan hecho para ti.',
    features: [
      'Plan semanal en la app',
      'Vídeo de cada ejercicio',
      'Revisión cada quince días',
      '-Sesiones en el estudio',
    ],
  },
  {
    offer: 'Entrenamiento personal',
    description: 'Una hora a la semana solo para ti, en el estudio.',
    features: [
      'Cuatro sesiones individuales al mes',
      'Plan para el resto de la semana',
      'Medidas y fotos de progreso',
      'Chat con tu entrenadora',
    ],
    oldPrice: '160€',
    recommended: true,
  },
  {
    offer: 'Reto 90 días',
    description: 'Tres meses para coger el hábito, sin suscripción.',
    features: [
      'Programa de doce semanas',
      'Recetas y lista de la compra',
      'Grupo privado del reto',
      '-Sesiones en el estudio',
    ],
  },
]

// prettier-ignore
const questions = [
  ['¿Necesito experiencia?', 'No. Empezamos donde estés: la primera semana sirve para aprender los movimientos con calma.'],
  ['¿Cuánto tiempo tengo que dedicarle?', 'Con tres sesiones de 45 minutos a la semana basta. Si una semana se complica, ajustamos el plan.'],
  ['¿Puedo entrenar en casa?', 'Sí. Cuéntanos qué material tienes, aunque sea solo una esterilla, y lo preparamos con eso.'],
  ['¿Y si tengo una lesión?', 'Lo hablamos antes de empezar y adaptamos los ejercicios a lo que te haya indicado tu fisioterapeuta.'],
  ['¿Tendré que hacer dieta?', 'No hay alimentos prohibidos. Sofía, nuestra nutricionista, parte de lo que ya te gusta comer.'],
  ['¿Hay permanencia?', 'Ninguna. Puedes cancelar desde la app y tu plan sigue activo hasta el final del mes pagado.'],
] as const

/** Draws a person before and after the training, side by side. */
function beforeAndAfter({ side, months, ...colours }: (typeof people)[number]): string {
  // Both halves show the same part of the drawing, moved by `x`. They end up in one document,
  // where equal ids would clash and the right half could pick up parts of the left. Therefore `x`
  // is added to each id that starts with "body" and to each reference to it: `#body` becomes
  // `#body0` on the left and `#body440` on the right.
  const half = (x: number, fullness: number, wall: string, label: string) => `
    <svg x="${x}" width="440" height="880" viewBox="80 -80 440 880">
      <rect x="80" y="-80" width="440" height="90" fill="${wall}"/>
      ${silhouette(side, fullness, { ...colours, wall, floor: '#cdb99f' }).replaceAll(/(id="|#)body/g, `$&${x}`)}
      <text x="300" y="-8" text-anchor="middle" font-family="sans-serif" font-size="40" font-weight="700" fill="#1c2333">${label}</text>
    </svg>`
  return `<svg xmlns="http://www.w3.org/2000/svg" width="880" height="880">
    ${half(0, 1.9, '#e9e4dc', 'Antes')}${half(440, 0, '#dcece6', `${months} meses`)}</svg>`
}

/** Draws the pictures for the coach's public page into the data folder. The returned function publishes the page. */
export async function drawPublicPage(dataDir: string): Promise<(demo: Demo) => void> {
  const newId = seededIds('public page')
  const drawn = await Promise.all(
    people.map(async (person) => {
      // The id is taken before the first `await`, so ids are given out in the order of `people`,
      // whichever drawing is finished first. `Promise.all` keeps that order in `drawn` too, and
      // the slots depend on it.
      const _id = newId()
      return { _id, ...(await keepDrawing(dataDir, _id, beforeAndAfter(person))) }
    }),
  )

  return ({ store, day, as, teams: { coach } }) => {
    const team = coach._id
    const meta = { createdAt: day(-60), professionalId: team, type: 'landingPhoto' as const }
    const file = { name: 'cambio.png', extension: 'png', mime: 'image/png', owner: team, team, meta }
    // `file` is spread last, so its fields win over any of the same name in `picture`.
    const pictures = drawn.map((picture) => store.Images.insert({ ...picture, ...file }))
    // The `offer` of a column must be the exact name of a subscription plan or an add-on of the
    // team. Plans are searched first, and the `!` takes it for granted that one of the two is
    // found.
    const pricing = columns.map(
      ({ offer: name, description, features, oldPrice = '', recommended = false }) => ({
        plan: landingOfferOf(
          store.SubscriptionPlans.findOne({ team, name }) ?? store.Addons.findOne({ team, name })!,
        ),
        ...{ name, description, oldPrice, recommended },
        ...forEachOf(FEATURE_LINES, (line) => {
          // A column with fewer features than there are lines is filled up with "-", which gives
          // an unchecked line without text. "-Sesiones en el estudio" is unchecked as well, but
          // keeps its text without the dash.
          const feature = features[FEATURE_LINES.indexOf(line)] ?? '-'
          return { checked: !feature.startsWith('-'), description: feature.replace(/^-/, '') }
        }),
      }),
    )
    // The blank page comes first and supplies the fields that are not set here. A slot without a
    // picture gets an empty text.
    const landing = {
      ...blankLanding('Ponte fuerte para la vida que llevas'),
      h2: 'Entrenamiento y nutrición a tu medida, en el estudio o desde casa',
      h3: 'Soy Marta. Desde hace doce años acompaño a personas con poco tiempo a moverse mejor, comer sin culpa y mantenerlo.',
      pricing,
      transformations: forEachOf(PICTURE_SLOTS, (slot) => pictures[PICTURE_SLOTS.indexOf(slot)] ?? ''),
      faq: {
        h1: 'Lo que nos suelen preguntar',
        ...forEachOf(QUESTIONS, (place) => {
          // Unlike pictures and features, questions have no fallback: with fewer entries than
          // `QUESTIONS` has places this would throw. Extra entries would not be shown.
          const [q, a] = questions[QUESTIONS.indexOf(place)]!
          return { q, a }
        }),
      },
    }
    // The page is sent through the method as the coach, not written to the store, so it is handled
    // like one that she saves herself. The date is the same as that of the pictures.
    as(coach, day(-60)).call('updateLandingPage', landing, team)
  }
}
