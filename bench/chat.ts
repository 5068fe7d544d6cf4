/*
 * Measures the chat of a professional with ten thousand clients, five of whom have long
 * conversations. `fill` prepares both, then one page opens conversations and the list and sends
 * messages. The steps build on each other: subscriptions are never stopped, so later ones run
 * while earlier ones are still open.
 */
import { watch } from 'vue'
import { conversationIdOf } from '@/records/chat'
import { postMessage } from '@backend/areas/chat/posting'
import type { Context } from '@backend/engine'
import { addStaff, startTestBackend } from '@backend/testing'
import { median, shown, timed, type Row } from './measure'

const clients = 10_000
/**
 * These ids must be among those that `fill` gives to clients.
 */
const longTalks = ['client0', 'client1', 'client2', 'client3', 'client4']

function fill(context: Context): void {
  addStaff(context, 'coach')
  for (let i = 0; i < clients; i++) {
    // 7919 shares no factor with 10,000, so each number occurs exactly once, but out of order:
    // client1 is Name7919 and client2 is Name5838. Sorting by name thus differs from the order of
    // insertion.
    context.store.Clients.insert({
      _id: `client${i}`,
      createdAt: context.now,
      personalData: { name: `Name${(i * 7919) % clients}`, surname: 'Smith', email: `${i}@bench.test` },
      subscriptionData: { professionalId: 'coach' },
    })
  }
  for (const to of longTalks) {
    for (let i = 0; i < 5000; i++) postMessage(context, { from: 'coach', to, content: `Message ${i}` })
  }
}

/** Each time is that from the request to its answer, over a real connection. */
export async function chatRows(): Promise<Row[]> {
  const backend = await startTestBackend(fill)
  try {
    const page = await backend.open('coach')
    const forEachTalk = async (work: (clientId: string) => Promise<unknown>) => {
      const times: number[] = []
      for (const id of longTalks) times.push(await timed(() => work(id)))
      return median(times)
    }
    // This waits for the page's own signal, because `subscribe` in tests only looks every few milliseconds.
    const follow = async (name: string, ...args: unknown[]) => {
      // `watch` reports changes only, so it has to be set up before the answer arrives. With
      // `sync` it fires at the very moment of the change and not at Vue's next flush.
      const subscription = page.connection.subscribe(name, args)
      await new Promise((arrived) =>
        watch(() => subscription.state.ready, arrived, { flush: 'sync', once: true }),
      )
    }
    const newest = (limit: number) => (id: string) =>
      follow('conversationMessages', conversationIdOf(id), limit)

    const opened = await forEachTalk(newest(50))
    // The same five conversations are asked for again with a higher limit, while their newest
    // fifty are still subscribed to. Measured first, this would no longer show the cost of just
    // the older ones.
    const paged = await forEachTalk(newest(100))
    const listed = await timed(() => follow('conversationList', 'clients', false, '', 30))
    const toAll = await timed(() =>
      page.call('addMessageToMultipleClients', {
        _content: 'The studio is closed on Monday.',
        _target: 'clients',
        optionRadioClients: 'all',
        tagsArray: [],
        _andOr: false,
        _colId: false,
      }),
    )
    // The list opened above is still being followed, so this includes the work of keeping it up to
    // date.
    const sent = await forEachTalk((_to) =>
      page.call('addMessage', { _content: 'Hello', _to, _target: 'clients' }),
    )
    return [
      { name: 'A conversation of 5,000 messages arrives in a page (goal 10 ms)', result: shown(opened) },
      { name: 'Fifty older ones follow', result: shown(paged) },
      { name: `The list of ${clients} conversations is opened`, result: shown(listed) },
      { name: 'One message goes to all of them (goal 2 s)', result: shown(toAll) },
      { name: 'One goes to a single client, while that list is open', result: shown(sent) },
    ]
  } finally {
    await backend.stop()
  }
}
