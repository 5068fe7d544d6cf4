/*
 * Fills the demo with what two teams sell: plans, products and coupons for the coach, one plan and
 * one product for the rival. fillOffers calls the backend's own methods as each professional on a
 * past day instead of writing records, so the entries must meet the same checks as real input.
 * Terms that an entry leaves out come from usual.
 */
import { preferencesOf, type ArgumentOf, type Professional } from '@/records'
import { NO_TAX, type Automation } from '@/records/sales'
import { voucherEntry, type VoucherDefinition, type VoucherOrigin } from '@/records/vouchers'
import type { Demo } from '@backend/demo'

const welcome = (message: string): Automation => ({ type: 'iniChat', message })
const tagged = (...tags: string[]): Automation => ({ type: 'clientTags', tags, overWriteTags: false })

/**
 * The origin follows the host: 'SUBPLAN' for a voucher in a plan, 'ONETIME' for one in a product.
 */
const sessions = (origin: VoucherOrigin, voucher: VoucherDefinition) =>
  voucherEntry(voucher, origin, new Date(0))

const coachPlans = [
  {
    name: 'Entrenamiento online',
    description: 'Tu planificación semanal en la app, con revisión cada quince días.',
    price: 49.9,
    image: '/img/livesession1.jpg',
  },
  {
    name: 'Entrenamiento personal',
    description: 'Una sesión individual por semana en el estudio.',
    price: 140,
    image: '/img/livesession3.jpg',
    automations: [
      sessions('SUBPLAN', {
        name: 'Sesiones individuales',
        sessions: '4',
        renew: { renewEveryNumber: '1', renewPeriod: 'months', renewOn: '-1' },
      }),
    ],
  },
  {
    name: 'Nutrición y hábitos',
    description: 'Menú semanal, lista de la compra y seguimiento por chat.',
    price: 59,
    firstMonthExtra: 79,
    image: '/img/livesession2.jpg',
  },
  {
    name: 'Grupo reducido',
    description: 'Dos días por semana, en grupos de hasta seis personas.',
    price: 65,
    image: '/img/livesession4.jpg',
  },
  {
    name: 'Trimestral VIP',
    description: 'Todo incluido, con una valoración presencial al mes.',
    price: 330,
    frecuency: '3',
    firstMonthExtra: 290,
    trialPeriod: 7,
    visibleAllClients: false,
    automations: [
      welcome('¡Ya estás dentro! Cuéntame qué días puedes entrenar y preparo tu semana.'),
      tagged('vip'),
    ],
  },
]

/**
 * Prices are text here, unlike those of the plans, because a product keeps its price as typed:
 * '149.90' keeps its last zero.
 */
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
    automations: [sessions('ONETIME', { name: 'Bono 10 sesiones', sessions: '10', expirationDays: 90 })],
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
  // Reads the leader from the store, so that currency and tax rate come from his own settings, as
  // checkTerms demands. The first stored rate is taken; a leader without rates gets NO_TAX.
  const usual = ({ _id }: Professional) => {
    const leader = store.Professionals.get(_id)!
    const [rate] = leader.paymentsData?.stripeTax ?? []
    return {
      currency: preferencesOf(leader).payments.currency,
      taxStripeId: rate?.stripe_taxRate ?? NO_TAX,
      taxName: rate?.name ?? 'Sin impuestos',
      visibleAllClients: true,
      automations: [],
    }
  }
  // The plan is spread last, so its own fields win: the quarterly one replaces frecuency '1' by
  // '3' and sets visibleAllClients to false.
  coachPlans.forEach((plan, i) => {
    as(coach, day(-420 - i)).call('addSubscriptionPlan', { ...usual(coach), frecuency: '1', ...plan })
  })
  coachProducts.forEach((product, i) => {
    as(coach, day(-410 - i)).call('addAddonProduct', { ...usual(coach), ...product })
  })
  // Cuts the time off, because redeem_by must be a whole number of seconds: the milliseconds of
  // midnight UTC divide by 1000 without a rest.
  const lastDay = (offset: number) => Date.parse(day(offset).toISOString().slice(0, 10)) / 1000
  const coupons: ArgumentOf<'addCouponToStripe'>[] = [
    { id: 'PRIMAVERA15', percent_off: 15, duration: 'once', redeem_by: lastDay(-200) },
    { id: 'FAMILIA', percent_off: 10, duration: 'forever' },
    { id: 'BIENVENIDA10', amount_off: 1000, currency: 'eur', duration: 'once', max_redemptions: 50 },
    { id: 'AMIGO20', percent_off: 20, duration: 'repeating', duration_in_months: 3, redeem_by: lastDay(60) },
  ]
  // The coupons are made on days -300, -290, -280 and -270. PRIMAVERA15 ends on day -200, so it is
  // accepted when made, though it is over by day 0.
  coupons.forEach((coupon, i) => as(coach, day(10 * i - 300)).call('addCouponToStripe', coupon))
  const other = as(rival, day(-420))
  other.call('addSubscriptionPlan', { ...usual(rival), name: 'Strength coaching', price: 95, frecuency: '1' })
  other.call('addAddonProduct', { ...usual(rival), name: 'Technique check', price: '40' })
}
