import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Collections } from '@/records'
import { Store, toJson } from '@/store'
import { Clock } from '@backend/engine/clock'
import type { PublishedRecords } from '@backend/engine/context'
import { View } from '@backend/engine/connections/view'
import { readSettings } from '@backend/settings'
import { median, type Row } from './measure'
import { day, firstDay, open, task } from './size/tasks'

/**
 * Every run asks for another conversation or client, so that none gains from what an earlier run has left in memory.
 */
const runs = 15

const clock = new Clock(new Store().collection('clockMoves'))
const settings = readSettings({})

function row(name: string, expected: number, work: (key: string) => number): Row {
  const times = Array.from({ length: runs }, (_, i) => {
    const from = performance.now()
    if (work(`key${i}`) !== expected) throw new Error(`${name}: not ${expected} records`)
    return performance.now() - from
  })
  return { name, result: `${median(times).toFixed(2)} ms` }
}

/** Times all of the backend's work for a new subscription, up to the text that it sends. */
function sent(records: Collections, entry: PublishedRecords): number {
  const view = new View(
    records,
    clock,
    settings,
    undefined,
    { connectionId: '', address: '', language: 'en' },
    () => {},
  )
  view.subscribe({ id: 1, name: 'bench', args: [] }, () => [entry])
  const update = view.take()!
  toJson(update)
  view.close()
  return update.records.length
}

export function rangeRows(): Row[] {
  const folder = mkdtempSync(join(tmpdir(), 'ranges-'))
  const { records, write, close } = open(folder)
  const { Messages, CalEvents } = records
  try {
    write(() => {
      for (let run = 0; run < runs; run++) {
        const key = `key${run}`
        for (let i = 0; i < 5000; i++)
          Messages.insert({
            conversationId: key,
            type: 'text',
            content: `Message ${i}`,
            from: { _id: 'coach', name: 'Marta' },
            to: { _id: key },
            seen: true,
            createdAt: new Date(firstDay + i),
          })
        for (let i = 0; i < 1500; i++)
          CalEvents.insert(task(key, 'coach', new Date(firstDay + Math.floor((i * 30) / 500) * day)))
      }
    })
    const last = { sort: { createdAt: -1 }, limit: 50 } as const
    const date = { $gte: new Date(firstDay + 30 * day), $lt: new Date(firstDay + 60 * day) }
    const month = (clientId: string) => ({ clientId, date, removed: false })
    const fields = ['clientId', 'type', 'title', 'date', 'completed', 'createdAt', 'workout.name']
    return [
      row('A conversation of 5,000 messages is opened', 50, (conversationId) =>
        sent(records, { from: 'Messages', where: { conversationId }, count: 'messages', ...last }),
      ),
      row('Its last 50 are found', 50, (conversationId) => Messages.find({ conversationId }, last).length),
      row('A month of 500 tasks is sent without their bodies', 500, (clientId) =>
        sent(records, { from: 'CalEvents', where: month(clientId), fields }),
      ),
      row('They are found', 500, (clientId) => CalEvents.find(month(clientId), { sort: { date: 1 } }).length),
      row('They are sent whole, from the disk', 500, (clientId) =>
        sent(records, { from: 'CalEvents', where: month(clientId) }),
      ),
    ]
  } finally {
    close()
    rmSync(folder, { recursive: true })
  }
}
