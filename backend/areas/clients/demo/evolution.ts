import { weightMetricId, type Client } from '@/records'
import type { Demo } from '@backend/demo'

/** Check-ins over months for those who have been training a while: weight each time, girths at every second. */
export function fillEvolution(demo: Demo): void {
  const { store, newId, day } = demo
  store.Clients.all().forEach((client, place) => {
    const isWoman = client.personalData.gender === 'female'
    const start = (isWoman ? 58 : 74) + ((place * 13) % 27)
    const goal = Math.round(start * (place % 4 === 3 ? 1.04 : 0.92))
    const height = (isWoman ? 158 : 170) + ((place * 5) % 19)
    const count = checkIns(client, demo.now)
    const points = Array.from({ length: count }, (_, i) => {
      const way = 1 - 0.82 ** i
      return {
        t: startOfDay(day(-14 * (count - 1 - i) - 3)),
        y: tenth(start + (goal - start) * way + ((i * place) % 5) / 5),
      }
    })
    const checks = points.map(({ t, y }, i) => ({
      id: newId(),
      date: t,
      ...(i % 2 === 0 && girths(y, height)),
      metrics: { [weightMetricId]: y },
    }))
    const current = points.at(-1)?.y ?? start
    store.Clients.update(client._id, {
      evolution: {
        height,
        goalText: goals[place % goals.length],
        metrics: [
          {
            id: weightMetricId,
            name: 'Peso',
            unit: 'kg',
            current,
            goal,
            gap: tenth(goal - current),
            data: points.length > 0 ? points : [{ t: startOfDay(client.createdAt), y: start }],
          },
        ],
        checks: checks.reverse(),
        photos: [],
      },
    })
  })
}

const goals = [
  'Correr mi primera media maratón en otoño',
  'Lose a few kilos and keep them off',
  'Dejar atrás el dolor de espalda',
  'Wieder regelmäßig trainieren, dreimal die Woche',
  'Ganar fuerza: sentadilla con mi propio peso',
]

function checkIns({ createdAt }: Client, now: Date): number {
  return Math.min(14, Math.floor((now.getTime() - createdAt.getTime()) / (14 * 86_400_000)))
}

function girths(weight: number, height: number) {
  const build = weight / height
  const cm = (share: number) => tenth(height * share * (0.55 + build))
  return { chest: cm(0.56), waist: cm(0.47), hips: cm(0.57), leftThigh: cm(0.32), rightThigh: cm(0.321) }
}

const tenth = (value: number) => Math.round(value * 10) / 10

/** Check-ins carry a day, not a moment. */
const startOfDay = (date: Date) => new Date(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()))
