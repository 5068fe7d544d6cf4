/*
 * Damages one stored record on disk and checks how far the failure spreads. Two tasks are written
 * through the backend, then one of them is cut short through a second database connection. A page
 * then subscribes to a list that shows only the workout's name, and to each task as a whole.
 */
import { join } from 'node:path'
import Sqlite from 'libsql'
import { expect, onTestFinished, test, vi } from 'vitest'
import { anybody } from '@backend/access'
import { addTask } from '@backend/areas/planning/writing'
import { startTestBackend } from '@backend/testing'
import { is, publication } from '..'

/**
 * Without `fields` the whole record is shown, and without an id every task.
 */
const tasks = (fields?: string[]) =>
  publication({
    who: anybody,
    args: [is.optional(is.id)],
    run: (_context, _id) => [{ from: 'CalEvents', where: _id ? { _id } : {}, fields }],
  })

test('a record of which the disk has lost a part fails only where that part is shown', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  onTestFinished(() => void vi.restoreAllMocks())
  const workout = { name: 'Legs', description: '', exercises: [] }
  let [lost, sound] = ['', '']
  const backend = await startTestBackend(
    (context) => {
      const person = { clientId: 'eva', professionalId: 'ann' }
      // Long ago, so that it doesn't count for how much the client has done: she has no record here.
      const date = new Date('2025-03-01')
      const task = { ...person, type: 'workout', title: 'Legs', date, workout } as const
      ;[lost, sound] = [addTask(context, task)._id, addTask(context, task)._id]
    },
    { entries: { list: tasks(['workout.name']), whole: tasks() } },
  )
  onTestFinished(() => backend.stop())
  const sqlite = new Sqlite(join(backend.service.settings.dataDir, 'records.db'))
  // SQLite counts characters from 1, so this drops the first: `{"a":1}` would become `"a":1}`,
  // which no longer parses.
  sqlite.prepare('UPDATE bulky SET json = substr(json, 2) WHERE id = ?').run(lost)
  sqlite.close()

  const page = await backend.open()
  const states = await Promise.all([
    page.subscribe('list'),
    page.subscribe('whole', lost),
    page.subscribe('whole', sound),
  ])
  expect(states.map(({ state }) => state.error)).toEqual([undefined, 'server-error', undefined])
  // Two subscriptions show this record. The failed one takes back its share, and what the list
  // shows still arrives.
  expect(page.records.CalEvents.get(lost)).toHaveProperty('workout', { name: 'Legs' })
  expect(page.records.CalEvents.get(sound)).toHaveProperty('workout', workout)
  // An error that escaped from the view would have ended the connection.
  expect(page.connection.connected.value).toBe(true)
})
