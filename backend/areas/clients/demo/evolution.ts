/*
 * Gives each client a height, a starting weight and, once the invitation is accepted, a goal and a
 * series of check-ins. The figures follow from the client's place in the store and from the weight
 * of the day, so weight, body fat and girths move together. Entries go through the same commands a
 * leader would use, dated in the past and in order of time. The clients must be in the store
 * already.
 */
import { weightMetricId, type Client } from '@/records'
import { forEachGirth, type GirthId } from '@/records/evolution'
import { calendarDay } from '@backend/areas/planning/demo/results'
import type { Demo } from '@backend/demo'
import { dayMs } from '@backend/engine'
import { firstMetrics } from '../joining/newClients'

const goals = [
  'Correr mi primera media maratón en otoño',
  'Lose a few kilos and keep them off',
  'Dejar atrás el dolor de espalda',
  'Wieder regelmäßig trainieren, dreimal die Woche',
  'Ganar fuerza: sentadilla con mi propio peso',
]

/** The girths of a body of middling build, as shares of its height. */
const shares: Record<string, number> = {
  neck: 0.205,
  shoulders: 0.62,
  chest: 0.555,
  biceps: 0.175,
  forearm: 0.148,
  waist: 0.465,
  hips: 0.585,
  thigh: 0.335,
  calf: 0.215,
}

/** Check-ins every two weeks since a client came: his metrics each time, his girths at every second. */
export function fillEvolution(demo: Demo): void {
  demo.store.Clients.all().forEach((client, place) => {
    const { _id, personalData, subscriptionData, createdAt } = client
    const leader = demo.store.Professionals.get(subscriptionData.professionalId)!
    const height = (personalData.gender === 'female' ? 166 : 174) + ((place * 5) % 13) - (place % 3) * 3
    const gains = place % 4 === 3
    // The factor before the squared height is a body mass index. A woman at place 0 is 166 cm
    // tall, starts at 25.8 × 1.66² = 71.1 kg and aims for 64. Each fourth client starts lean and
    // wants to gain 6 percent instead.
    const start = tenth((gains ? 20.5 : 25.8 + (place % 5) * 0.7) * (height / 100) ** 2)
    const goal = Math.round(start * (gains ? 1.06 : 0.9))
    demo.store.Clients.update(_id, {
      evolution: {
        height,
        metrics: firstMetrics(leader, start, createdAt),
        checks: [],
        photos: [],
      },
    })
    // Height and first metrics are set by now, but nobody checks in before opening the invitation.
    if (subscriptionData.pendingInvitation) return

    const count = Math.min(14, Math.floor((demo.now.getTime() - createdAt.getTime()) / (14 * dayMs)))
    // The last check-in is 10 days ago and the first 14 × count − 4, which is still after the
    // client came. With the full 14 it is 192 days ago.
    const dayOf = (check: number) => demo.day(-14 * (count - 1 - check) - 10)
    const first = demo.as(leader, dayOf(0))
    first.call('updateGoal', _id, goals[place % goals.length]!)
    first.call('updateMetricGoal', _id, goal, { id: weightMetricId })
    // Has to come before the metrics are read again below, or the pulse would not be found and its
    // values would be missing.
    if (place % 6 === 0) first.call('newMetricForClient', _id, restingPulse)
    const his = demo.store.Clients.get(_id)!.evolution!.metrics!
    const [pulse, fat] = ['ppm', '%'].map((unit) => his.find((metric) => metric.unit === unit))

    for (let check = 0; check < count; check++) {
      // Quick at first and slower later, with a bad fortnight now and then.
      const way = 0.9 * (1 - 0.86 ** check) - (check && ((check * 7 + place) % 5) * 0.02)
      // At check 0 the way is 0, so the weight is the starting one. At check 1 and place 0 it is
      // 0.126 − 0.04 = 0.086, which takes 71.1 kg to 70.5.
      const weight = tenth(start + (goal - start) * way)
      const metrics = {
        [weightMetricId]: weight,
        ...(fat && { [fat.id]: String(bodyFat(client, weight, height)) }),
        ...(pulse && { [pulse.id]: String(Math.round(74 - 14 * way)) }),
      }
      // Counted from the end, so the latest check-in has girths, and the first has them in any
      // case. With 14 check-ins these are 0, 1, 3, 5 and so on to 13; the others get 0.
      const girths = forEachGirth((id) =>
        check === 0 || (count - check) % 2 === 1 ? girth(id, weight, height) : 0,
      )
      const when = dayOf(check)
      demo.as(leader, when).call('newBodyStats', _id, false, { ...girths, metrics }, calendarDay(when))
    }
    // Entering the measurements counted as the client's activity, so his former compliance is restored.
    demo.store.Clients.update(_id, { 'subscriptionData.compliance': subscriptionData.compliance })
  })
}

/**
 * The unit is what fillEvolution finds this metric by, and 74 is also the value it enters at the
 * first check-in.
 */
const restingPulse = {
  name: 'Pulso en reposo',
  goal: '60',
  unit: 'ppm',
  current: '74',
  instructions: 'Al despertar, antes de levantarte, durante un minuto.',
}

/**
 * 71.1 kg at 166 cm gives 31.5 for a woman and 21.5 for a man.
 */
function bodyFat({ personalData }: Client, weight: number, height: number): number {
  return tenth((1.3 * weight) / (height / 100) ** 2 - (personalData.gender === 'female' ? 2 : 12))
}

/**
 * At a body mass index of 24 a girth is just its share of the height. The waist follows the weight
 * more strongly than the rest: 71.1 kg at 166 cm gives 81.8 cm where the share alone gives 77.2.
 * The right side is 0.3 cm larger. A part without a share would come out as NaN.
 */
function girth(id: GirthId, weight: number, height: number): number {
  const part = id.replace(/left|right/, '').toLowerCase()
  const build = (weight / (height / 100) ** 2 / 24) ** (part === 'waist' ? 0.8 : 0.35)
  return tenth(height * shares[part]! * build + (id.startsWith('right') ? 0.3 : 0))
}

const tenth = (value: number) => Math.round(value * 10) / 10
