import { preferencesOf, type Professional } from '@/records'
import { NO_TAX, type Automation } from '@/records/sales'
import type { Demo } from '@backend/demo'

const welcome = (message: string): Automation => ({ type: 'iniChat', message })
const tagged = (...tags: string[]): Automation => ({ type: 'clientTags', tags, overWriteTags: false })

const coachPlans = [
  {
    name: 'Entrenamiento online',
    description: 'Tu planificación semanal en la app, con revisión cada quince días.',
    price: 49.9,
    trialPeriod: 7,
    image: '/img/livesession1.jpg',
    automations: [
      welcome('¡Ya estás dentro! Cuéntame qué días puedes entrenar y preparo tu primera semana.'),
      tagged('online'),
    ],
  },
  {
    name: 'Entrenamiento y nutrición',
    description: 'Planificación, menú semanal y seguimiento por chat.',
    price: 79,
    firstMonthExtra: 59,
    image: '/img/livesession2.jpg',
    automations: [{ type: 'clientServices', services: ['Entrenamiento', 'Nutrición'] } as Automation],
  },
  {
    name: 'Presencial 8 sesiones',
    description: 'Dos sesiones por semana en el estudio, en grupos de hasta seis personas.',
    price: 120,
    image: '/img/livesession3.jpg',
  },
  {
    name: 'Trimestral VIP',
    description: 'Todo incluido, con una valoración presencial al mes.',
    price: 330,
    frecuency: '3',
    visibleAllClients: false,
    image: '/img/livesession4.jpg',
    automations: [tagged('vip')],
  },
]

const coachProducts = [
  {
    name: 'Valoración inicial',
    description: 'Una hora para medir tu punto de partida y fijar objetivos.',
    price: '45',
    image: '/img/livesession5.jpg',
  },
  {
    name: 'Bono 10 sesiones',
    description: 'Diez sesiones en el estudio, para usar en tres meses.',
    price: '180',
    image: '/img/livesession6.jpg',
  },
  {
    name: 'Reto 90 días',
    description: 'Tres meses de entrenamiento guiado, en un solo pago.',
    price: '149.90',
    image: '/img/livesession7.jpg',
    automations: [welcome('¡Empieza tu reto! Hazte hoy las fotos iniciales.'), tagged('reto 90 días')],
  },
]

export function fillOffers({ as, day, store, teams: { coach, rival } }: Demo): void {
  const usual = ({ _id }: Professional) => {
    const leader = store.Professionals.get(_id)!
    const [rate] = (leader.paymentsData?.stripeTax ?? []) as { stripe_taxRate: string; name: string }[]
    return {
      currency: preferencesOf(leader).payments.currency,
      taxStripeId: rate?.stripe_taxRate ?? NO_TAX,
      taxName: rate?.name ?? 'Sin impuestos',
      visibleAllClients: true,
      automations: [],
    }
  }
  coachPlans.forEach((plan, i) => {
    as(coach, day(-420 - i)).call('addSubscriptionPlan', { ...usual(coach), frecuency: '1', ...plan })
  })
  coachProducts.forEach((product, i) => {
    as(coach, day(-410 - i)).call('addAddonProduct', { ...usual(coach), ...product })
  })
  const other = as(rival, day(-420))
  other.call('addSubscriptionPlan', { ...usual(rival), name: 'Strength coaching', price: 95, frecuency: '1' })
  other.call('addAddonProduct', { ...usual(rival), name: 'Technique check', price: '40' })
}
