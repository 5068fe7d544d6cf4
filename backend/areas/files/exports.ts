import { setImmediate } from 'node:timers/promises'
import { refuse } from '@/records'
import { csvLine, rowLine } from '@/records/figures/csv'
import { randomId } from '@/store'
import { staff } from '@backend/access'
import { is, method, minuteMs } from '@backend/engine'

const waitsMs = 5 * minuteMs
const mostWaiting = 3

/** Exports that are ready to be fetched, which the browser does at once: by handle, the oldest first. */
const written = new Map<string, { userId: string; text: string; at: Date }>()

/**
 * The limit holds for each row and for the whole file: each row could bring new columns, and every row gets a cell
 * for each column.
 */
const mostColumns = 60

/** Rows are written for so long without a pause. Then other calls are answered. */
const turnMs = 10
/**
 * Resolves when the newest turn of any export may begin. Exports take turns, since many at once would keep other
 * calls waiting.
 */
let lastTurn: Promise<unknown> = Promise.resolve()

async function inTurns<Row, Done>(rows: Row[], work: (row: Row) => Done): Promise<Done[]> {
  const done: Done[] = []
  let end = 0
  for (const row of rows) {
    if (performance.now() > end) {
      await (lastTurn = lastTurn.then(() => setImmediate()))
      end = performance.now() + turnMs
    }
    done.push(work(row))
  }
  return done
}

const cell = is.optional(is.either([is.text(5000), is.number(), is.boolean, is.date]))

export const csvFiles = {
  /**
   * Returns a handle with which the caller can read the file once. The browser gives the file its name. The last
   * argument says whether decimals are written with a comma where the browser is.
   */
  export2CSV: method({
    who: staff,
    args: [
      is.list(is.later(is.dictionary(cell, mostColumns)), 20_000),
      is.ignored(),
      is.optional(is.boolean, false),
    ],
    async prepare(_context, unread, _name, decimalComma) {
      const names = new Set<string>()
      const rows = await inTurns(unread, (read) => {
        const row = read()
        for (const name in row) names.add(name)
        if (names.size > mostColumns) refuse('too-large')
        return row
      })
      const columns = [...names]
      const lines = await inTurns(rows, (row) => rowLine(row, columns, decimalComma))
      return columns.length ? [csvLine(columns, decimalComma), ...lines].join('\r\n') : ''
    },
    run({ user, now, prepared }) {
      const own = [...written].filter(([, { userId }]) => userId === user._id)
      const stale = [...written].filter(([, { at }]) => now.getTime() - at.getTime() > waitsMs)
      for (const [handle] of [...stale, ...own.slice(0, 1 - mostWaiting)]) written.delete(handle)
      const handle = randomId()
      written.set(handle, { userId: user._id, text: prepared, at: now })
      return handle
    },
  }),

  readFile: method({
    who: staff,
    args: [is.id],
    run({ user }, handle) {
      const file = written.get(handle)
      if (file?.userId !== user._id) return refuse('not-found')
      written.delete(handle)
      return file.text
    },
  }),
}
