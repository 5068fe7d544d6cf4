// @vitest-environment happy-dom
import { flushPromises } from '@vue/test-utils'
import { expect, test } from 'vitest'
import { ref } from 'vue'
import { connection } from '@/shell/live'
import { Refusal } from '@/store'
import { usePagedQuestion } from './usePagedQuestion'
import { useQuestion } from './useQuestion'

connection.settled.value = true

/** Answers when the test says so, in any order. */
function slowBackend<Answer>() {
  // Each call of `ask` adds one entry, so the index is the place of the request in the order
  // asked, from 0.
  const open: { resolve(answer: Answer): void; reject(error: Error): void }[] = []
  return {
    ask: () => new Promise<Answer>((resolve, reject) => open.push({ resolve, reject })),
    async answer(place: number, answer: Answer | Refusal) {
      // A question asks only after `reached()` has resolved, so waiting promises must run first or
      // the entry may not exist yet.
      await flushPromises()
      if (answer instanceof Refusal) open[place]!.reject(answer)
      else open[place]!.resolve(answer)
      await flushPromises()
    },
  }
}

test('an older answer never replaces a newer one, nor stays when the newer fails', async () => {
  const backend = slowBackend<string>()
  const client = ref('Eva')
  const { answer, error, loading } = useQuestion(() => client.value, backend.ask)
  client.value = 'Luis'
  // Request 0 is for Eva and 1 for Luis. The change raised `latest` to 2, so Eva's answer,
  // arriving last with turn 1, is dropped.
  await backend.answer(1, 'of Luis')
  await backend.answer(0, 'of Eva')
  expect([answer.value, loading.value]).toEqual(['of Luis', false])

  client.value = 'Ana'
  await backend.answer(2, new Refusal('no-connection'))
  expect([answer.value, error.value]).toEqual([undefined, 'no-connection'])
  // Only the error 'no-connection' makes the return of the connection ask again, which gives
  // request 3.
  connection.connected.value = true
  await backend.answer(3, 'of Ana')
  expect([answer.value, error.value]).toEqual(['of Ana', undefined])
})

test('a page that fails loses nothing, and a late one stays out of the next search', async () => {
  const backend = slowBackend<string[]>()
  const search = ref('a')
  const list = usePagedQuestion(() => search.value, backend.ask, { limit: 2 })
  await backend.answer(0, ['a1', 'a2'])
  void list.more.run()
  await backend.answer(1, new Refusal('no-connection'))
  expect([list.answer.value, list.hasMore.value]).toEqual([['a1', 'a2'], true])

  void list.more.run()
  await flushPromises()
  search.value = 'b'
  // Request 2 is the late page of 'a'. It is added to the old list, while 'b' has a list of its
  // own, whose single item is fewer than 2 and so ends it.
  await backend.answer(3, ['b1'])
  await backend.answer(2, ['a3'])
  expect([list.answer.value, list.hasMore.value]).toEqual([['b1'], false])
})

test('pages that have shifted repeat nothing, and stay open after a refresh', async () => {
  const all = [...'bcdef'].map((_id) => ({ _id }))
  const list = usePagedQuestion(
    () => true,
    async (_, { skip, limit }) => ({ items: all.slice(skip, skip + limit), total: all.length }),
    { limit: 2 },
  )
  const shown = () => list.answer.value!.map(({ _id }) => _id).join('')
  await flushPromises()
  // The second page now begins at 'c' again: 'bc' and 'cd' are shown as 'bcd'. The refresh wants
  // those 4 loaded items, so it asks for two pages.
  all.unshift({ _id: 'a' })
  await list.more.run()
  expect(shown()).toBe('bcd')
  list.refresh()
  await flushPromises()
  expect(shown()).toBe('abcd')
})
