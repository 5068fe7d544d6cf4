import { setTimeout as wait } from 'node:timers/promises'
import { fromJson, type Update } from '@/store'
import { postMessage } from '@backend/areas/chat/posting'
import type { Context } from '@backend/engine'
import { written } from '@backend/engine/connections/bounds'
import type { Service } from '@backend/engine/service'
import { addClientOf, addStaff, startTestBackend, until } from '@backend/testing'
import { median, shown, timed, type Row } from './measure'
import { both, type Taken } from './sending'

const staff = ['coach', ...Array.from({ length: 39 }, (_, i) => `trainer${i}`)]
const clients = Array.from({ length: 1150 }, (_, i) => `client${i}`)
const windows = 1000

/** Every trainer looks after every client, so that each message concerns the whole staff. */
function fill(context: Context): void {
  const [coach, ...trainers] = staff
  addStaff(context, 'coach')
  for (const name of trainers) addStaff(context, name, { leader: coach })
  for (const name of clients) {
    addClientOf(context, 'coach', name, { collaboratorId: trainers })
    postMessage(context, { from: name, to: 'coach', content: 'Good morning' })
  }
}

/** Connects a page without a network: `heard` gets each text that it would be sent. Returns a function for calls. */
function openWindow(service: Service, token: string, heard: (text: string) => void) {
  const waiting = new Map<string, () => void>()
  function* send(update: Update) {
    const text = yield* written(update)
    heard(text)
    if (waiting.size === 0) return
    for (const { id, error } of (fromJson(text) as Update).answers) {
      if (error) throw new Error(`The call was refused: ${error.reason}`)
      waiting.get(id)?.()
      waiting.delete(id)
    }
  }
  const peer = service.connect({ connectionId: token, address: token, send, disconnect() {} })
  peer.hello({ number: 1, token, language: 'en', subscriptions: [], calls: [] })
  peer.subscribe({ id: 1, name: 'conversationList', args: ['clients', false, '', 30] })
  peer.deliver()
  let calls = 0
  return (name: string, ...args: unknown[]) =>
    new Promise<void>((resolve) => {
      const id = `${token}-${calls++}`
      waiting.set(id, resolve)
      peer.call({ id, name, args })
    })
}

export async function teamChatRows(): Promise<Row[]> {
  const backend = await startTestBackend(fill)
  try {
    let [message, reached] = ['nothing yet', 0]
    const heard = (text: string) => text.includes(message) && reached++
    const people = [...staff, ...clients.slice(0, windows - staff.length)]
    const calls = people.map((name) => openWindow(backend.service, name, heard))
    const write = (i: number, _content: string) =>
      calls[staff.length + i]!('addMessage', { _content, _to: 'coach', _target: 'clients' })

    const messages: Taken[] = []
    for (let i = 0; i < 30; i++) {
      ;[message, reached] = [`Message ${i}.`, 0]
      const busy = process.cpuUsage()
      const waited = await timed(async () => {
        await write(i, message)
        // The writer's own page gets the message as well.
        await until(() => reached > staff.length)
      })
      const { user, system } = process.cpuUsage(busy)
      messages.push({ waited, worked: (user + system) / 1000 })
    }

    const start = performance.now()
    // Each person calls at a fixed time, however long the answers to others take.
    const askAt = async (due: number, i: number) => {
      await wait(due)
      if (i % 5 === 0) void write(i, 'Hello')
      await calls[60 + i]!('conversationWith', 'coach')
      return performance.now() - start - due
    }
    const reads = await Promise.all(Array.from({ length: 500 }, (_, i) => askAt(i * 20, i)))
    const slowest = reads.toSorted((a, b) => a - b)[Math.floor(reads.length * 0.99)]!
    return [
      { name: `A message reaches the ${staff.length} open chat lists of a team`, result: both(messages) },
      {
        name: `99 of 100 reads among ${windows} windows of that team (goal 50 ms)`,
        result: `${shown(slowest)}, half of them ${shown(median(reads))}`,
      },
    ]
  } finally {
    await backend.stop()
  }
}
