import { fromJson, type Update } from '@/store'
import { written } from '@backend/engine/connections/bounds'
import type { Service } from '@backend/engine/service'
import { median, shown } from './measure'

/** The time that passed and the processor time that was used, in milliseconds. On a busy machine they differ. */
export interface Taken {
  waited: number
  worked: number
}

export function both(runs: Taken[]): string {
  const middle = (of: keyof Taken) => shown(median(runs.map((run) => run[of])))
  return `${middle('waited')}, processor ${middle('worked')}`
}

let connections = 0

/** The time from the coach's subscriptions to the text that answers them, which must contain so many `records`. */
export function timeUntilSent(
  service: Service,
  asked: [name: string, ...args: unknown[]][],
  records: number,
): Taken {
  let text = ''
  function* send(update: Update) {
    text = yield* written(update)
  }
  const peer = service.connect({ connectionId: `${connections++}`, address: 'bench', send, disconnect() {} })
  peer.hello({ number: 1, token: 'coach', language: 'en', subscriptions: [], calls: [] })
  peer.deliver()
  const [from, busy] = [performance.now(), process.cpuUsage()]
  asked.forEach(([name, ...args], place) => peer.subscribe({ id: place + 1, name, args }))
  peer.deliver()
  const [waited, { user, system }] = [performance.now() - from, process.cpuUsage(busy)]
  service.disconnect(peer)
  if ((fromJson(text) as Update).records.length !== records) throw new Error('The answer is not whole.')
  return { waited, worked: (user + system) / 1000 }
}
