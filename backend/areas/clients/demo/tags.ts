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

export function fillTags({ as, day, teams: { coach, rival } }: Demo): void {
  tagNames.forEach((_tagName, i) => as(coach, day(40 * i - 400)).call('createNewTag', { _tagName }))
  as(rival, day(-90)).call('createNewTag', { _tagName: 'powerlifting' })
}
