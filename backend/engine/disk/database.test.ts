/*
 * Runs a database against a temporary folder and checks how it keeps bulky fields apart from the
 * rest of their records. A store takes the changes, its commits pile up in a list, and saving
 * hands that list to the database. Calling the start helper again closes the running database and
 * loads the same folder, so what is then read has been through the disk. Some tests also edit the
 * tables directly, to tell a value read from disk from one held in memory.
 */
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import Sqlite from 'libsql'
import { afterEach, beforeEach, describe, expect, it } from 'vitest'
import { Store, toJson, type Commit, type Doc } from '@/store'
import { Database } from './database'
import { projectionOf } from '../projection'

interface Task extends Doc {
  title: string
  workout?: { name: string; exercises?: unknown[] }
  result?: unknown
}

/**
 * The date makes sure that values which plain JSON would turn into strings survive the disk too.
 */
const legs = { name: 'Legs', exercises: ['squat', { doneAt: new Date(5) }] }
const task: Task = { _id: 'a', title: 'Monday', workout: legs }

let folder: string
let running: Database | undefined
beforeEach(() => void (folder = mkdtempSync(join(tmpdir(), 'database-'))))
// The database is closed before its folder goes. Clearing `running` keeps the next test from
// closing it a second time.
afterEach(() => {
  running?.close()
  running = undefined
  rmSync(folder, { recursive: true })
})

/**
 * Restarts on the same folder, with `bulky` as the declared fields. Use only what the latest call
 * returned, since the database behind earlier results is closed.
 */
function start(bulky = ['workout.exercises', 'result']) {
  running?.close()
  const database = (running = new Database(folder))
  const store = new Store()
  const tasks = store.collection<Task>('tasks', { bulky })
  database.load(store)
  const commits: Commit[] = []
  // Listens only after the load, so records that came from disk are not collected as new changes.
  store.onCommit((more) => commits.push(...more))
  const save = (work = () => {}) => {
    store.atomic(work)
    // Empties the list while passing it on, so each commit is saved once. Commits made outside
    // `save` since the last time go along.
    database.save(commits.splice(0))
  }
  return { store, tasks, commits, save }
}

function behindItsBack(sql: string): void {
  const sqlite = new Sqlite(join(folder, 'records.db'))
  sqlite.exec(sql)
  sqlite.close()
}

/** Which fields of each record lie apart. This stops the backend. */
function apart() {
  running?.close()
  running = undefined
  const sqlite = new Sqlite(join(folder, 'records.db'))
  const rows = sqlite.prepare('SELECT id, apart FROM records ORDER BY id').all()
  sqlite.close()
  return rows
}

describe('bulky fields', () => {
  it('stay on disk until they are read', () => {
    const { tasks, save } = start()
    save(() => tasks.insert(task))
    // The projection has to leave out `exercises` but keep `name` beside it, though both lie in
    // `workout`.
    expect(projectionOf([['title', 'workout.name']])(tasks.get('a')!)).toEqual({
      ...task,
      workout: { name: 'Legs' },
    })
    // Another field changes first: the new version of the record must still take its exercises
    // from disk, hence the lunge.
    save(() => tasks.update('a', { title: 'Tuesday' }))
    behindItsBack("UPDATE bulky SET json = replace(json, 'squat', 'lunge')")
    expect(tasks.get('a')!.workout!.exercises).toEqual(['lunge', { doneAt: new Date(5) }])
  })

  it('are not written again with another field of their record', () => {
    const { tasks, save } = start()
    save(() => tasks.insert({ ...task, result: 1 }))
    expect(tasks.get('a')!.result).toBe(1)
    behindItsBack(`UPDATE bulky SET json = replace(json, '"result":1', '"result":2')`)
    // Had this save written `result` again, the 2 on disk would be back to 1 after the restart.
    save(() => tasks.update('a', { title: 'Tuesday' }))
    expect(start().tasks.get('a')).toMatchObject({ title: 'Tuesday', result: 2 })
  })

  it('are also those that are large, in any collection, and in an older folder', () => {
    const [long, other] = ['x', 'y'].map((letter) => letter.repeat(30_000))
    // Creates the tables and closes again, so that a row can be added whose large title still lies
    // in the record's own JSON.
    start([])
    apart()
    behindItsBack(
      `INSERT INTO records (collection, id, json) VALUES ('tasks', 'a', '${toJson({ ...task, title: long })}')`,
    )
    const { tasks, save } = start([])
    save(() => tasks.insert({ _id: 'b', title: 'short', result: other }))
    save(() => tasks.update('b', { title: 'Tuesday' }))
    expect(apart()).toEqual([
      { id: 'a', apart: 'title' },
      { id: 'b', apart: 'result' },
    ])
    expect(start([]).tasks.all()).toEqual([
      { ...task, title: long },
      { _id: 'b', title: 'Tuesday', result: other },
    ])
  })

  it('are moved apart in an older folder, and outlive their declaration', () => {
    behindItsBack(`
      CREATE TABLE records (place INTEGER PRIMARY KEY, collection TEXT, id TEXT, json TEXT, UNIQUE (collection, id));
      INSERT INTO records (collection, id, json) VALUES ('tasks', 'a', '${toJson({ ...task, result: 1 })}')`)
    // Once apart, the exercises stay so under the later declarations. Had they returned to the
    // record's row, the replacement below would miss them and the squat would remain.
    for (const bulky of [['workout.exercises'], ['result'], []]) {
      expect(start(bulky).tasks.all()).toEqual([{ ...task, result: 1 }])
    }
    behindItsBack("UPDATE bulky SET json = replace(json, 'squat', 'lunge')")
    expect(start().tasks.get('a')!.workout!.exercises![0]).toBe('lunge')
  })

  it('leave the rest of their field in memory, also in a folder where all of it lay apart', () => {
    const long = 'x'.repeat(30_000)
    // Both workouts are large, but for different reasons: the first through its exercises, the
    // second through its name.
    const records = [
      { ...task, _id: 'a', workout: { name: 'Legs', exercises: [long] }, result: 1 },
      { ...task, _id: 'b', workout: { name: long } },
    ]
    const { tasks, save } = start([])
    save(() => records.forEach((record) => tasks.insert(record)))
    expect(apart()).toMatchObject([{ apart: 'workout' }, { apart: 'workout' }])
    // The version without the declaration may come back in between. It takes out again whatever is large.
    for (const isDeclared of [true, false, true]) {
      expect(start(isDeclared ? ['workout.exercises'] : []).tasks.all()).toEqual(records)
      // With the declaration, only the first record has exercises to keep apart, and the second
      // holds its long name in memory. Without it, the second workout is large as a whole and
      // moves out again, while the first keeps the path it was stored under.
      const rows = [{ apart: 'workout.exercises' }, { apart: isDeclared ? null : 'workout' }]
      expect(apart()).toMatchObject(rows)
    }
  })

  it('that the disk has lost keep nobody from starting, also if only a part is declared since', () => {
    const { tasks, save } = start(['workout'])
    save(() => tasks.insert(task))
    behindItsBack('DELETE FROM bulky')
    // Splitting `workout` needs its value, which is gone. The start has to get past that, and only
    // reading the field may fail.
    const lost = start(['workout.exercises']).tasks.get('a')!
    expect(lost.title).toBe('Monday')
    expect(() => lost.workout).toThrow("can't be read")
  })

  it('stay whole if a call fails while others of the same record are still to be saved', () => {
    const { store, tasks, save } = start()
    save(() => tasks.insert(task))
    const changed = { ...task, title: 'x'.repeat(30_000) }
    store.atomic(() => tasks.update('a', { title: changed.title }))
    // The undo puts back a record whose long title is not on disk yet. The save that follows may
    // drop values from memory only if the present record still shares them with the saved one.
    store.attempt(() => store.attempt(() => tasks.update('a', { 'workout.exercises': [] })).undo())
    save()
    expect(tasks.get('a')).toEqual(changed)
    save(() => tasks.update('a', { result: 1 }))
    expect(start().tasks.get('a')).toEqual({ ...changed, result: 1 })
  })

  it('behave like any others through changes, copies, failures and restarts', () => {
    let seed = 11
    // A fixed seed gives the same rounds in each run. The first four numbers are 1, 2, 0 and 0:
    // round 0 inserts `t1` as a copy of `task`, then undoes it.
    const random = (below: number) => (seed = (seed * 48271) % 2147483647) % below
    const plainStore = new Store()
    const plain = plainStore.collection<Task>('tasks')
    const byId = { sort: { _id: 1 } } as const
    const versions: [held: Task[], was: Task[]][] = []
    let { store, tasks, commits, save } = start()

    for (let round = 0; round < 600; round++) {
      const [id, other, step, ending] = [`t${random(4)}`, `t${random(4)}`, random(7), random(8)]
      const change = (target: typeof tasks) => {
        // Step 6 lies past the end of this list, so `fields` is undefined and the record is
        // removed. Step 4 passes on another record's `workout` object, getters included.
        const fields = [
          { title: `Day ${round}` },
          { 'workout.name': `Plan ${round}` },
          { 'workout.exercises.0': round },
          { result: round % 3 ? { round } : undefined },
          { workout: target.get(other)?.workout },
          { workout: legs },
        ][step]
        if (!target.get(id)) target.insert({ ...(target.get(other) ?? task), _id: id })
        else if (fields) target.update(id, fields)
        else target.remove(id)
      }
      // This is what happens when the disk refuses: what was committed is undone and never saved.
      if (ending === 0) save()
      // Ending 0 undoes the change after its commit, ending 1 within an outer attempt; neither
      // reaches the plain store. Endings 2 to 4 leave the change waiting for a later save, and 5
      // to 7 save it at once.
      const { undo } = store.attempt(() => {
        if (ending !== 1) return change(tasks)
        store.attempt(() => change(tasks)).undo()
      })
      if (ending === 0) {
        store.atomic(undo)
        commits.length = 0
      }
      if (ending > 1) plainStore.atomic(() => change(plain))
      if (ending > 4) save()
      versions.push([tasks.find({}, byId), plain.find({}, byId)])
      if (round % 20 < 19) continue
      save()
      // Records held for up to 20 rounds must still show their old values, though they have since
      // been replaced or removed. This comes before the restart, which closes the database they
      // were read from.
      for (const [held, was] of versions.splice(0)) expect(held).toEqual(was)
      ;({ store, tasks, commits, save } = start())
      expect(tasks.find({}, byId)).toEqual(plain.find({}, byId))
    }
  })
})
