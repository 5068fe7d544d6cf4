import { expect, test } from 'vitest'
import { Store, type Doc } from '@/store'
import { addedBy } from './usage'

interface Task extends Doc {
  title: string
  plan?: { days: string[] }
}

const long = { days: Array.from({ length: 1000 }, () => 'x'.repeat(97)) }
const store = new Store()
const tasks = store.collection<Task>('tasks', { bulky: ['plan.days'] })
store.atomic(() => tasks.insert({ _id: 'long', title: 'Legs', plan: long }))

test.each<[string, () => void, number]>([
  [
    'a copy of a long record counts as all of it',
    () => tasks.insert({ ...tasks.get('long')!, _id: 'copy' }),
    101,
  ],
  ['a short one as what it takes in memory', () => tasks.insert({ _id: 'short', title: 'Arms' }), 1],
  ['a change as what it adds', () => tasks.update('long', { title: 'x'.repeat(1000) }), 3],
  [
    'what is written and taken back as nothing',
    () => void ['a', 'Legs'].map((title) => tasks.update('long', { title })),
    0,
  ],
  ['what becomes shorter as nothing', () => tasks.update('long', { plan: undefined }), 0],
  ['what is removed as nothing', () => tasks.remove('long'), 0],
])('%s', (_what, work, thousands) => {
  store.atomic(() => {
    const { changes, undo } = store.attempt(work)
    expect(Math.round(addedBy(changes) / 1000)).toBe(thousands)
    undo()
  })
})
