import { BTreeIndex, createCollection, createLiveQueryCollection, eq } from '@tanstack/db'
import { Store } from '@/store'
import { compared, type Row } from './measure'

interface Person {
  _id: string
  team: string
  name: string
  visits: number
}

const people = 10_000
const teams = 100

/**
 * The factor shares no divisor with 10,000, so the names are all different but far from sorted: p1
 * is Name 7919 and p2 is Name 5838. Each team gets 100 people.
 */
const makePeople = (): Person[] =>
  Array.from({ length: people }, (_, i) => ({
    _id: `p${i}`,
    team: `t${i % teams}`,
    name: `Name ${(i * 7919) % people}`,
    visits: 0,
  }))

/** What both implementations have to do: hold people, follow a sorted list of each team, and take changes. */
interface Subject {
  load(all: Person[]): void
  /** Starts the lists and counts the people shown. */
  follow(): number
  change(id: string, fields: Partial<Person>): void
  /** A sum over all lists, which makes sure that neither of them puts off its work. */
  total(): number
}

function ours(): Subject {
  const store = new Store()
  const collection = store.collection<Person>('people', { indexes: ['team'] })
  const lists: { query: { matches: Person[] } }[] = []
  return {
    // One atomic step for all records, as the other side has one `begin` and `commit` around them.
    load: (all) => store.atomic(() => all.forEach((person) => collection.insert(person))),
    follow() {
      for (let i = 0; i < teams; i++) lists.push(collection.watch({ team: `t${i}` }, { name: 1 }, () => {}))
      return lists.reduce((sum, { query }) => sum + query.matches.length, 0)
    },
    change: (id, fields) => store.atomic(() => collection.update(id, { ...fields })),
    total: () => lists.flatMap(({ query }) => query.matches).reduce((sum, { visits }) => sum + visits, 0),
  }
}

function theirs(): Subject {
  type Sync = Parameters<
    NonNullable<Parameters<typeof createCollection<Person, string>>[0]['sync']['sync']>
  >[0]
  // Assigned while the collection is created, because `startSync` runs the `sync` function at
  // once. `load` and `change` write through it later.
  let sync!: Sync
  const collection = createCollection<Person, string>({
    getKey: ({ _id }) => _id,
    startSync: true,
    sync: {
      sync: (given) => {
        sync = given
        // Declares the still empty collection ready, so that live queries on it do not wait for a
        // first load.
        given.markReady()
      },
    },
  })
  // Matches the index on `team` that the other side has.
  collection.createIndex(({ team }) => team, { indexType: BTreeIndex })
  const lists: { toArray: Person[] }[] = []
  return {
    load(all) {
      sync.begin()
      for (const value of all) sync.write({ type: 'insert', value })
      sync.commit()
    },
    follow() {
      for (let i = 0; i < teams; i++) {
        const list = createLiveQueryCollection({
          startSync: true,
          query: (q) =>
            q
              .from({ person: collection })
              .where(({ person }) => eq(person.team, `t${i}`))
              .orderBy(({ person }) => person.name),
        })
        // The listener does nothing, but it gives the list a subscriber, like the empty callback
        // of `watch` on the other side.
        list.subscribeChanges(() => {})
        lists.push(list as never)
      }
      return lists.reduce((sum, { toArray }) => sum + toArray.length, 0)
    },
    change(id, fields) {
      sync.begin()
      // The whole record is written, so the changed fields are laid over the present ones.
      sync.write({ type: 'update', value: { ...collection.get(id)!, ...fields } })
      sync.commit()
    },
    total: () => lists.flatMap(({ toArray }) => toArray).reduce((sum, { visits }) => sum + visits, 0),
  }
}

export function liveQueryRows(): Row[] {
  const all = makePeople()
  const run =
    (make: () => Subject, prepare: (subject: Subject) => void, work: (subject: Subject) => void) => () => {
      // A new subject for each run: changes left by an earlier run would turn the later ones into
      // work that alters nothing.
      const subject = make()
      prepare(subject)
      return () => work(subject)
    }
  // Called within the measured work. It reads the lists, so a side that delays its updates has to
  // do them before the clock stops.
  const check = (holds: boolean) => {
    if (!holds) throw new Error('A side has not done its work')
  }
  const row = (name: string, prepare: (subject: Subject) => void, work: (subject: Subject) => void) =>
    compared(name, run(ours, prepare, work), run(theirs, prepare, work))

  const load = (subject: Subject) => subject.load(all)
  const loadAndFollow = (subject: Subject) => {
    load(subject)
    subject.follow()
  }
  return [
    row('10,000 records arrive', () => {}, load),
    row('100 sorted lists open', load, (subject) => check(subject.follow() === people)),
    row('1,000 changes under 100 lists', loadAndFollow, (subject) => {
      for (let i = 0; i < 1000; i++) subject.change(`p${i}`, { visits: 1 })
      // Each of the 1000 changed people counts 1, and everybody else still 0.
      check(subject.total() === 1000)
    }),
    row('1,000 moves to another place and list', loadAndFollow, (subject) => {
      for (let i = 0; i < 1000; i++) {
        // Person 99 moves from t99 to t0, and 1000 people share 97 names, so equal names have to
        // be sorted too. Somebody who stayed in the old list as well would be counted twice below.
        subject.change(`p${i}`, { visits: 1, name: `Name ${i % 97}`, team: `t${(i + 1) % teams}` })
      }
      check(subject.total() === 1000)
    }),
  ]
}
