/*
 * Checks selectors, atomic writes, live queries and ordered indexes of the store. Selectors and
 * writes are tried on three people with known answers. Live queries and ordered indexes instead go
 * through hundreds of pseudo-random rounds, after which each result must equal that of a fresh
 * `find` or of a collection without indexes. Writes go through `atomic`, since a write outside it
 * throws. The last test counts how many records are looked at, which the comparisons of results
 * can't show.
 */
import { describe, expect, it } from 'vitest'
import { matcher, seededIds, Store, type Change, type Doc, type Selector, type Sort } from '.'

interface Person extends Doc {
  name: string
  age?: number
  born?: Date
  tags?: string[]
  /**
   * A record that holds a list of records, so that paths can lead through a list, either by field
   * (`team.roles.name`) or by position (`team.roles.0.from`).
   */
  team?: { id: string; roles: { name: string; from: number }[] }
}

/**
 * The gaps matter: Carl has no age, Bea has no team and an empty list of tags. They show how
 * `null`, `$exists`, `$size` and the negated operators treat absent values.
 */
const people: Person[] = [
  {
    _id: 'ana',
    name: 'Ana',
    age: 30,
    tags: ['gold', 'new'],
    team: { id: 't1', roles: [{ name: 'lead', from: 2020 }] },
  },
  { _id: 'bea', name: 'Bea', age: 25, tags: [], born: new Date('2000-01-01') },
  { _id: 'carl', name: 'Carl', tags: ['gold'], team: { id: 't2', roles: [{ name: 'cook', from: 2019 }] } },
]

/**
 * Each call builds a new store, so no test sees the writes of another.
 */
function store() {
  const made = new Store()
  const collection = made.collection<Person>('people', { indexes: ['team.id', 'tags'] })
  made.atomic(() => people.forEach((person) => collection.insert(person)))
  return { store: made, people: collection }
}

describe('selectors', () => {
  // A negated operator also matches a record without the field, so `$nin` on `team.id` finds Bea.
  // `$gt: '1'` finds nobody, because a text is not compared with a number. `$elemMatch` wants both
  // values in one element, and Ana has been lead since 2020, not 2019.
  it.each<[Selector, string[]]>([
    [{}, ['ana', 'bea', 'carl']],
    [{ tags: 'gold' }, ['ana', 'carl']],
    [{ tags: { $ne: 'gold' } }, ['bea']],
    [{ tags: { $all: ['gold', 'new'] } }, ['ana']],
    [{ tags: { $size: 0 } }, ['bea']],
    [{ age: null }, ['carl']],
    [{ age: { $exists: true } }, ['ana', 'bea']],
    [{ age: { $gte: 25, $lt: 30 } }, ['bea']],
    [{ age: { $gt: '1' } }, []],
    [{ born: new Date('2000-01-01') }, ['bea']],
    [{ name: /^a/i }, ['ana']],
    [{ name: { $regex: 'A$', $options: 'i' } }, ['ana', 'bea']],
    [{ name: { $not: /a/i } }, []],
    [{ 'team.roles.name': 'lead' }, ['ana']],
    [{ 'team.roles.0.from': 2019 }, ['carl']],
    [{ 'team.roles': { $elemMatch: { name: 'lead', from: 2019 } } }, []],
    [{ 'team.id': { $in: ['t1', 't2'] }, $or: [{ name: 'Carl' }, { age: 25 }] }, ['carl']],
    [{ 'team.id': { $nin: ['t1'] } }, ['bea', 'carl']],
  ])('%j', (selector, ids) => {
    const { people } = store()
    expect(people.find(selector).map(({ _id }) => _id)).toEqual(ids)
    // With and without the help of an index the answer is the same.
    expect(
      people
        .all()
        .filter(matcher(selector))
        .map(({ _id }) => _id),
    ).toEqual(ids)
  })

  // The error comes while the matcher is built, before it sees a record, both for an operator on a
  // field and for one at the top level.
  it('refuses an operator that it does not know', () => {
    expect(() => matcher({ name: { $where: 'true' } })).toThrow('$where')
    expect(() => matcher({ $nor: [] })).toThrow('$nor')
  })

  // The undefined value sits at a different depth in each row, because the search for it goes
  // through lists and nested records. `watch` must throw at once too, not at a later commit.
  it.each<Selector>([
    { age: undefined },
    { age: { $ne: undefined } },
    { tags: { $in: ['gold', undefined] } },
    { $or: [{ name: 'Ana' }, { 'team.id': undefined }] },
  ])('takes undefined for a mistake: %o', (selector) => {
    const { people } = store()
    expect(() => people.find(selector)).toThrow('undefined')
    expect(() => people.count(selector)).toThrow('undefined')
    expect(() => people.watch(selector, undefined, () => {})).toThrow('undefined')
  })
})

describe('writing', () => {
  it('changes one path and shares the rest', () => {
    const { store: all, people } = store()
    const before = people.get('ana')!
    // The key is a path: it replaces `id` inside `team` and leaves `roles` alone. A plain `team`
    // key would have to bring the roles along.
    all.atomic(() => people.update('ana', { 'team.id': 't9', age: undefined }))
    expect(people.get('ana')).toEqual({
      ...before,
      age: undefined,
      team: { id: 't9', roles: before.team!.roles },
    })
    // The record read earlier keeps its old team, so an update must not change a record in place.
    expect(before.team!.id).toBe('t1')
    // Both the new and the old value are looked up, because an index on `team.id` must gain the
    // one and lose the other.
    expect(people.find({ 'team.id': 't9' })).toHaveLength(1)
    expect(people.find({ 'team.id': 't1' })).toHaveLength(0)
  })

  it('undoes everything when the work throws, and tells nobody', () => {
    const { store: all, people } = store()
    let told = 0
    all.onCommit(() => told++)
    // One write of each kind comes before the error, so a removal, an update and an insertion all
    // have to be undone.
    const work = () =>
      all.atomic(() => {
        people.remove('ana')
        people.update('bea', { name: 'Berta' })
        people.insert({ _id: 'dora', name: 'Dora' })
        throw new Error('no')
      })
    expect(work).toThrow('no')
    expect(people.find()).toEqual(expect.arrayContaining(people.all()))
    expect(
      people
        .all()
        .map(({ name }) => name)
        .sort(),
    ).toEqual(['Ana', 'Bea', 'Carl'])
    // Only Ana has the tag `new`, so this finds her only if undoing the removal has also put her
    // back into the index on `tags`.
    expect(people.find({ tags: 'new' })).toHaveLength(1)
    expect(told).toBe(0)
    expect(() => people.remove('ana')).toThrow('atomic')
  })

  it('makes the same ids from the same seed', () => {
    const [one, two, other] = [seededIds('call'), seededIds('call'), seededIds('cal1')]
    const ids = Array.from({ length: 50 }, one)
    expect(Array.from({ length: 50 }, two)).toEqual(ids)
    // Two lots of 50 ids make 100 different ones only if no id repeats within a seed or between
    // two seeds that differ in one character.
    expect(new Set([...ids, ...Array.from({ length: 50 }, other)])).toHaveLength(100)
  })
})

describe('live queries', () => {
  // The second case reads the queries only in every seventh round, so seven commits lie between
  // two checks, and it passes a `fallenBehind` callback.
  it.each([
    ['each change', 1, undefined],
    ['many changes at once', 7, () => {}],
  ])('follow %s as a new query would answer', (_what, every, fallenBehind) => {
    const { store: all, people } = store()
    const queries = [
      { selector: { tags: 'gold' }, sort: { name: -1 } as Sort },
      { selector: { 'team.id': { $in: ['t1', 't3'] } }, sort: undefined },
      { selector: { age: { $gt: 26 } }, sort: { age: 1, name: 1 } as Sort },
    ]
    // Starts from what matches before the watch. After that only the reported changes are applied,
    // so one missing or superfluous change makes it differ from `matches`.
    const told = queries.map(({ selector }) => new Map(people.find(selector).map((doc) => [doc._id, doc])))
    const watched = queries.map(({ selector, sort }, i) => {
      const follow = (changes: Change<Person>[]) => {
        // A change without `after` means that the record no longer belongs to the result, whether
        // it was removed or just stopped matching.
        for (const { id, after } of changes) {
          if (after) told[i]!.set(id, after)
          else told[i]!.delete(id)
        }
      }
      return people.watch(selector, sort, follow, undefined, fallenBehind)
    })
    let seed = 7
    // The fixed seed gives the same sequence in every run, so a failing round can be repeated. The
    // product stays below 2^53 and is therefore exact.
    const random = (below: number) => (seed = (seed * 48271) % 2147483647) % below
    for (let round = 0; round < 300; round++) {
      all.atomic(() => {
        // Makes one to four writes per commit. With only 40 ids, the same record can be written
        // several times in one commit.
        for (let i = random(4); i >= 0; i--) {
          const _id = `p${random(40)}`
          const person = {
            _id,
            name: `N${random(9)}`,
            age: 20 + random(15),
            tags: random(2) ? ['gold'] : [],
            team: { id: `t${random(4)}`, roles: [] },
          }
          if (!people.get(_id)) people.insert(person)
          else if (random(4) === 0) people.remove(_id)
          else people.update(_id, person as never)
        }
      })
      if (round % every > 0) continue
      for (const [i, { selector, sort }] of queries.entries()) {
        const { matches } = watched[i]!.query
        // The order counts as well. Names and ages repeat often, so records that sort as equal
        // must come in the same order as from `find`.
        expect(matches).toEqual(people.find(selector, { sort }))
        expect(told[i]).toEqual(new Map(matches.map((doc) => [doc._id, doc])))
      }
    }
  })
})

describe('an ordered index', () => {
  interface Message extends Doc {
    rooms: string[]
    at?: Date
    seen: boolean
  }
  const indexes = [['rooms', 'at']] as const

  it('answers and follows as if there were none', () => {
    const all = new Store()
    const plain = all.collection<Message>('plain')
    const ordered = all.collection<Message>('ordered', { indexes })
    const [from, to] = [new Date(3), new Date(8)]
    // Each question is a selector, a sort and a limit. They include bounds spread over `$and`, two
    // rooms at once, an exact date, sorts that begin with a field outside the index, and a limit
    // of 0.
    const questions: [Selector, Sort | undefined, number | undefined][] = [
      [{ rooms: 'a' }, { at: -1 }, 5],
      [{ rooms: 'a', seen: true }, { at: 1, _id: -1 }, 3],
      [{ rooms: 'a', at: { $gte: from, $lte: to } }, undefined, undefined],
      [{ rooms: 'b', $and: [{ at: { $gt: from } }, { at: { $lt: to } }] }, { at: -1 }, 4],
      [{ rooms: { $in: ['a', 'c'] }, at: { $lt: to } }, { at: -1 }, 6],
      [{ rooms: 'c', at: from }, { seen: 1 }, 2],
      [{ rooms: 'b' }, { seen: -1, at: 1 }, 2],
      [{ rooms: 'b' }, { at: 1 }, 0],
    ]
    const watched = questions.map(([selector, sort, limit]) => ordered.watch(selector, sort, () => {}, limit))
    let seed = 3
    const random = (below: number) => (seed = (seed * 48271) % 2147483647) % below
    for (let round = 0; round < 400; round++) {
      const [_id, goes] = [`m${random(50)}`, random(4) === 0]
      // Both rooms can be the same letter. Such a record must still be found and counted once.
      const rooms = ['abc'[random(3)]!, 'abc'[random(3)]!]
      // About one message in nine has no date. The others fall on 0 to 11 ms, so they often hit
      // the bounds 3 and 8 exactly and often share a date.
      const message = { rooms, at: random(9) ? new Date(random(12)) : undefined, seen: random(2) === 0 }
      all.atomic(() => {
        for (const messages of [plain, ordered]) {
          if (!messages.get(_id)) messages.insert({ _id, ...message })
          else if (goes) messages.remove(_id)
          else messages.update(_id, message)
        }
      })
      for (const [i, [selector, sort, limit]] of questions.entries()) {
        const { matches, count } = watched[i]!.query
        // `matches` may hold more records than the limit, so it is cut before the comparison.
        // `count` covers all matches, whatever the limit.
        expect(matches.slice(0, limit)).toEqual(plain.find(selector, { sort, limit }))
        expect(count).toBe(plain.count(selector))
        expect(ordered.find(selector, { sort, limit, skip: 2 })).toEqual(
          plain.find(selector, { sort, limit, skip: 2 }),
        )
      }
    }
  })

  it('looks at no more records than a page or a range needs', () => {
    const all = new Store()
    const messages = all.collection<Message>('messages', { indexes })
    let looks = 0
    all.atomic(() => {
      for (let i = 0; i < 1000; i++) {
        all.write(messages, `m${i}`, {
          _id: `m${i}`,
          rooms: ['a'],
          at: new Date(i),
          // Counts each reading and is true each time. The selectors below name `seen` first, so a
          // record that is tested at all is counted, even if its room or date would rule it out.
          get seen() {
            return ++looks > 0
          },
        })
      }
    })
    expect(messages.watch({ seen: true, rooms: 'a' }, { at: -1 }, () => {}, 10).query.matches).toHaveLength(
      10,
    )
    expect(messages.count({ seen: true, rooms: 'a', at: { $gte: new Date(500), $lte: new Date(504) } })).toBe(
      5,
    )
    // Ten looks for the page and five for the dates 500 to 504, out of 1000 records.
    expect(looks).toBe(15)
  })
})
