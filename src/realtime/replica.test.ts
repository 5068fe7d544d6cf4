/*
 * Checks a replica against a real store of a thousand records: live reads follow changes,
 * abandoned ones are cleaned up, and writing is refused. Effects stand in for the rows of a
 * screen, and stopping their scope closes it. The waits matter, since redrawing and tidying run
 * later than the call that causes them.
 */
import { expect, it } from 'vitest'
import { computed, effectScope, nextTick, watchEffect } from 'vue'
import { Store, type Doc } from '@/store'
import { Replica } from './replica'

interface Thing extends Doc {
  weight: number
}

const things = 1000

function filled() {
  const store = new Store()
  const collection = store.collection<Thing>('things')
  store.atomic(() => {
    for (let i = 0; i < things; i++) collection.insert({ _id: `t${i}`, weight: i })
  })
  return { store, collection, replica: new Replica(collection) }
}

const aMoment = () => new Promise((resolve) => setTimeout(resolve, 20))

it('follows long lists of which every row reads its own record, and forgets them when they are closed', async () => {
  const { store, collection, replica } = filled()
  const screen = effectScope()
  const shown: number[] = []
  let drawn = 0
  screen.run(() => {
    for (let i = 0; i < things; i++) {
      const weight = computed(() => replica.get(`t${i}`)?.weight ?? 0)
      watchEffect(() => {
        drawn++
        shown[i] = weight.value
      })
    }
  })
  await aMoment()
  store.atomic(() => {
    for (let i = 0; i < things; i += 7) collection.update(`t${i}`, { weight: -i })
  })
  await nextTick()
  expect(shown).toEqual(collection.all().map(({ weight }) => weight))
  // Tidying makes each computed value read again, but an unchanged weight does not run its effect
  // again.
  expect(drawn).toBeLessThan(4 * things)

  screen.stop()
  // The first tidying kept all 1000 readings in use, so the next one starts at 2000, which the
  // find at i = 999 reaches. The pauses let its timer run.
  for (let i = 0; i < 2 * things; i++) {
    replica.find({ weight: i })
    if (i % 100 === 0) await aMoment()
  }
  expect(collection['queries'].size).toBeLessThan(things)
})

it('can be written by nobody but the connection', () => {
  const { replica } = filled()
  expect(() => replica.insert()).toThrow('Access denied')
  expect(replica.count()).toBe(things)
})
