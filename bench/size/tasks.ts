import { createCollections } from '@/records'
import { randomId, Store, type Commit } from '@/store'
import { Database } from '@backend/engine/disk/database'

export const day = 86_400_000
export const firstDay = Date.UTC(2025, 0, 1, 12)

const exercises = Array.from({ length: 8 }, (_, i) => ({
  _id: randomId(),
  type: 'simple',
  name: `Exercise ${i}`,
  instructions: 'Keep the back straight, lower the weight slowly and breathe out on the way up. '.repeat(2),
  sets: Array.from({ length: 4 }, () => ({ reps: '12', weight: '42.5', rest: '90', target: 'repetitions' })),
}))

/** A calendar task with a whole workout, which takes about 4 KB. */
export function task(clientId: string, professionalId: string, date: Date) {
  const name = 'Legs and lower back'
  const description = 'Warm up for ten minutes first. Leave two repetitions in reserve in every set.'
  return {
    clientId,
    professionalId,
    type: 'workout' as const,
    title: name,
    date,
    completed: false,
    removed: false,
    createdAt: date,
    updatedAt: date,
    workout: { _id: professionalId, name, description, mode: 'standard', exercises },
  }
}

/** Opens the records of a data folder in the same way as the backend. */
export function open(folder: string) {
  const database = new Database(folder)
  const store = new Store()
  const records = createCollections(store)
  database.load(store)
  const commits: Commit[] = []
  store.onCommit((more) => commits.push(...more))
  return {
    records,
    write(work: () => void) {
      store.atomic(work)
      database.save(commits.splice(0))
    },
    close: () => database.close(),
  }
}
