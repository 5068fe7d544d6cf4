import { describe, expect, it } from 'vitest'
import { matcher, seededIds, Store, type Doc, type Selector, type Sort } from '.'

interface Person extends Doc {
  name: string
  age?: number
  born?: Date
  tags?: string[]
  team?: { id: string; roles: { name: string; from: number }[] }
}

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

function store() {
  const made = new Store()
  const collection = made.collection<Person>('people', ['team.id', 'tags'])
  made.atomic(() => people.forEach((person) => collection.insert(person)))
  return { store: made, people: collection }
}

describe('selectors', () => {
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

  it('refuses an operator that it does not know', () => {
    expect(() => matcher({ name: { $where: 'true' } })).toThrow('$where')
    expect(() => matcher({ $nor: [] })).toThrow('$nor')
  })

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
    all.atomic(() => people.update('ana', { 'team.id': 't9', age: undefined }))
    expect(people.get('ana')).toEqual({
      ...before,
      age: undefined,
      team: { id: 't9', roles: before.team!.roles },
    })
    expect(before.team!.id).toBe('t1')
    expect(people.find({ 'team.id': 't9' })).toHaveLength(1)
    expect(people.find({ 'team.id': 't1' })).toHaveLength(0)
  })

  it('undoes everything when the work throws, and tells nobody', () => {
    const { store: all, people } = store()
    let told = 0
    all.onCommit(() => told++)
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
    expect(people.find({ tags: 'new' })).toHaveLength(1)
    expect(told).toBe(0)
    expect(() => people.remove('ana')).toThrow('atomic')
  })

  it('makes the same ids from the same seed', () => {
    const [one, two, other] = [seededIds('call'), seededIds('call'), seededIds('cal1')]
    const ids = Array.from({ length: 50 }, one)
    expect(Array.from({ length: 50 }, two)).toEqual(ids)
    expect(new Set([...ids, ...Array.from({ length: 50 }, other)])).toHaveLength(100)
  })
})

describe('live queries', () => {
  it('follow every change as a new query would answer', () => {
    const { store: all, people } = store()
    const queries = [
      { selector: { tags: 'gold' }, sort: { name: -1 } as Sort },
      { selector: { 'team.id': { $in: ['t1', 't3'] } }, sort: undefined },
      { selector: { age: { $gt: 26 } }, sort: { age: 1, name: 1 } as Sort },
    ]
    const watched = queries.map(({ selector, sort }) => people.watch(selector, sort, () => {}))
    let seed = 7
    const random = (below: number) => (seed = (seed * 48271) % 2147483647) % below
    for (let round = 0; round < 300; round++) {
      all.atomic(() => {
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
      for (const [i, { selector, sort }] of queries.entries()) {
        expect(watched[i]!.query.matches).toEqual(people.find(selector, { sort }))
      }
    }
  })
})
