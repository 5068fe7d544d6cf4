/*
 * Creates the coach's eight tags through the backend's own method, gives one of them a chat
 * message, and adds one tag for a rival team.
 */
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

const welcome = 'Empezaremos con calma: suelo pélvico y respiración. Cuéntame cómo te encuentras.'

export function fillTags({ store, as, day, teams: { coach, rival } }: Demo): void {
  // The tags are 40 days apart, from day -400 to day -120.
  tagNames.forEach((_tagName, i) => as(coach, day(40 * i - 400)).call('createNewTag', { _tagName }))
  const { _id } = store.Tags.findOne({ team: coach._id, name: 'postparto' })!
  as(coach).call('updateTags', _id, [{ type: 'iniChat', message: welcome }], 'client')
  as(rival, day(-90)).call('createNewTag', { _tagName: 'powerlifting' })
}
