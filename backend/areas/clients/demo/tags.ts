import type { Demo } from '@backend/demo'

/** How the coach groups her clients; the clients carry these names. */
const tagNames = [
  'fuerza',
  'running',
  'online',
  'vip',
  'espalda sana',
  'postparto',
  'grupo mañanas',
  'reto 90 días',
]

export function fillTags({ store, newId, day, teams: { coach, rival } }: Demo): void {
  const add = (team: string, name: string, age: number) =>
    store.Tags.insert({
      _id: newId(),
      type: 'client',
      name,
      team,
      owner: team,
      automations: [],
      createdAt: day(-age),
    })
  tagNames.forEach((name, i) => add(coach._id, name, 400 - 40 * i))
  add(rival._id, 'powerlifting', 90)
}
