/*
 * Tries the backend's calls and subscriptions with very large arguments and lists the ten that
 * hold it up longest. A service is filled with demo data, and its entries are tried as a coach, as
 * a client and without an account. `Filling` walks through the shape of each argument and builds a
 * value that fits it, within a share of the message size. The service's own watch takes the times,
 * and the rows are read from it at the end.
 */
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { largestMessage } from '@/store'
import { entries } from '@backend/areas'
import { fillDemo } from '@backend/demo'
import { bounds } from '@backend/engine/connections/bounds'
import type { Entry } from '@backend/engine/entries'
import { Service } from '@backend/engine/service'
import { readSettings } from '@backend/settings'
import { shown, type Row } from './measure'

/** Runs only when it is named, because it tries every call, which takes minutes. */
export const onRequest = true

/**
 * The parts of an argument's shape that are read here. Which fields are present depends on `type`,
 * so the code asserts them after looking at it.
 */
interface Node {
  type: string
  pipe?: Node[]
  most?: number
  entries?: Record<string, Node>
  item?: Node
  value?: Node
  wrapped?: Node
  options?: unknown[]
  literal?: unknown
  requirement?: unknown
  metadata?: { collection?: keyof Service['records'] }
}

/**
 * Flattens pipes within pipes, so that a limit such as `max_length` is found however deep it was
 * added.
 */
const steps = (node: Node): Node[] => (node.pipe ? node.pipe.flatMap(steps) : [node])

/** Makes arguments as large as their shape allows, as long as the whole call fits into one message. */
class Filling {
  /**
   * Both totals grow for as long as the object lives. Only differences between two moments mean
   * anything, as in `many`.
   */
  private letters = 0
  private parts = 0
  constructor(
    private readonly service: Service,
    private readonly owner: string,
  ) {}

  /**
   * `share` is the number of letters that this value may take. An object splits it evenly among
   * its fields, a list among its items.
   */
  value(node: Node, share: number): unknown {
    const all = steps(node)
    const find = (type: string) => all.find((step) => step.type === type)?.requirement as number | undefined
    this.parts++
    // Has to come before the switch, where a custom shape that wraps nothing yields undefined.
    if (node.type === 'custom' && node.wrapped) return this.value(node.wrapped, share)
    switch (node.type) {
      case 'optional':
      case 'nullish':
        return this.value(node.wrapped!, share)
      case 'object': {
        const fields = Object.entries(node.entries!)
        return Object.fromEntries(
          fields.map(([name, field]) => [name, this.value(field, share / fields.length)]),
        )
      }
      case 'union':
      case 'variant':
        // Takes the last option without comparing sizes, so the order of the options in a shape
        // decides what is tried.
        return this.value((node.options as Node[]).at(-1)!, share)
      case 'array':
      case 'record':
        return this.many(node, share)
      case 'literal':
        return node.literal
      case 'picklist':
        return node.options![0]
      case 'boolean':
        return true
      case 'number':
        return Math.min(find('max_value') ?? 1, 1e9)
      case 'date':
        return new Date()
      case 'custom':
        return undefined
    }
    if (all.some(({ type }) => type === 'iso_date')) return '2020-01-01'
    const collection = all.find(({ metadata }) => metadata)?.metadata?.collection
    if (collection) return this.ownRecord(collection)
    // Two letters a step, and `repeat` drops fractions: a share of 300 without a limit gives 150
    // steps and 300 letters, while a limit of 5 gives 2 steps and 4 letters. Tiny shares are
    // raised to 8 letters.
    const text = 'a '.repeat(Math.min((find('max_length') ?? 1000) / 2, Math.max(share, 8) / 2))
    this.letters += text.length
    return text
  }

  private many(node: Node, share: number): unknown {
    const item = (node.type === 'record' ? node.value : node.item)!
    const [letters, parts] = [this.letters, this.parts]
    // One item is built as a sample, and what it adds to the totals tells how many more fit. With
    // plain texts and a share of 10,000 the sample takes 200 letters, so there is room for 50
    // items.
    const first = this.value(item, share / 50)
    // At least 4, so that items without text, such as booleans, do not lead to a division by zero.
    const each = Math.max(this.letters - letters, 4)
    const partsEach = this.parts - parts
    const most = node.most ?? 200
    const count = Math.floor(Math.min(most, share / each, bounds.parts / 2 / partsEach))
    // The sample stays in even if `count` is 0, so the list is never empty.
    const items = [first, ...Array.from({ length: Math.max(0, count - 1) }, () => this.value(item, each))]
    return node.type === 'record' ? Object.fromEntries(items.map((one, i) => [`key ${i}`, one])) : items
  }

  private ownRecord(collection: keyof Service['records']): string {
    // Prefers a record tied to the user, since a call that meets a foreign one may end before its
    // real work. Next comes the first record of the collection, and an empty text if there is
    // none.
    const all = this.service.records[collection].find() as { _id: string; team?: string; owner?: string }[]
    return (all.find(({ _id, team, owner }) => [_id, team, owner].includes(this.owner)) ?? all[0])?._id ?? ''
  }
}

/** Finds the calls that can block the backend longest, and so keep everybody waiting. */
export async function largestCallRows(): Promise<Row[]> {
  const folder = mkdtempSync(join(tmpdir(), 'largest-'))
  const service = new Service({
    entries,
    keeper: { load: () => false, save() {}, close() {} },
    // The token is taken as the account's id, which is why `hello` below can pass the user's id as
    // its token.
    accountOfToken: (_hidden, token) => token,
    mailed() {},
    settings: readSettings({ DATA_DIR: folder }),
  })
  await service.start(await fillDemo(service, 'secret'))
  service.close()
  const { watch, store } = service
  // Takes back what a call has changed, so that the next one meets the same demo data.
  const undone = (work: () => unknown) => store.atomic(store.attempt(work).undo)
  for (const email of ['coach@demo.test', 'eva@demo.test', undefined]) {
    const user = email ? service.records.Users.findOne({ 'emails.address': email }) : undefined
    const context = service.contextOf(user?._id)
    const filling = new Filling(service, context.professional?._id ?? context.client?._id ?? '')
    const page = service.connect({ connectionId: 'page', address: '', send() {}, disconnect() {} })
    page.hello({ number: 1, token: user?._id, language: 'en', subscriptions: [], calls: [] })
    for (const [name, { args, call, follow }] of Object.entries<Entry>(entries)) {
      if (follow) {
        const share = bounds.subscriptionCharacters / 2 / args.length
        const asked = {
          id: 1,
          name,
          args: args.map((shape) => filling.value(shape as unknown as Node, share)),
        }
        // Subscribing and delivering are timed together. Unsubscribing afterwards frees id 1 for
        // the next entry.
        page.guarded(() => watch.during(`following ${name}`, () => (page.subscribe(asked), page.deliver())))
        page.unsubscribe(1)
        page.deliver()
      }
      if (!call) continue
      // Half of the message is left for what `letters` does not count, such as field names, ids
      // and dates. Without arguments the share is infinite, but then no value is built.
      const share = largestMessage / 2 / args.length
      const sent = args.map((shape) => filling.value(shape as unknown as Node, share))
      const { prepare, run } = call
      try {
        // A call with `prepare` is timed only up to its first real wait, because its promise is
        // not awaited, and its `run` is not tried.
        watch.during(name, () => {
          if (prepare) prepare(context, sent).catch(() => {})
          else undone(() => run(context, sent, undefined))
        })
      } catch {
        // The call may be refused. The time that this takes counts as well.
      }
    }
  }
  rmSync(folder, { recursive: true })
  return [...watch.longest]
    .toSorted(([, one], [, other]) => other - one)
    .slice(0, 10)
    .map(([name, ms]) => ({ name: `${name} with all that it takes`, result: shown(ms) }))
}
