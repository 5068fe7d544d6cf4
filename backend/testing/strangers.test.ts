/*
 * Asks the entries for demo records as people to whom these do not belong, and fails with a list
 * of what came out or was changed. The tests share one service, filled once and kept in memory.
 * Those on rights rewrite the coach's preferences in it, so strangersOf has to be called while a
 * right is withheld to know what lies behind it. The last test plants entries with known holes, to
 * prove that the search reports them.
 */
import { mkdtempSync, rmSync } from 'node:fs'
import { Socket } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { DEFAULT_PREFERENCES, mayUseClient, refuse, type CollaboratorRights } from '@/records'
import { anybody, ownClient, signedIn, staff } from '@backend/access'
import { entries } from '@backend/areas'
import { fillDemo } from '@backend/demo'
import { is, method, publication, query, type Context } from '@backend/engine'
import type { Entries, Entry } from '@backend/engine/entries'
import { Service } from '@backend/engine/service'
import { readSettings } from '@backend/settings'
import { strangersOf } from './strangers'
import { openEntries } from './strangers/onPurpose'
import { covered } from './strangers/rights'

const folder = mkdtempSync(join(tmpdir(), 'strangers-'))
let service: Service
let holesIn: ReturnType<typeof strangersOf>

beforeAll(async () => {
  // Most trials end in a refusal, and a long stack is the dearest part of one.
  Error.stackTraceLimit = 3
  vi.stubGlobal('fetch', async () => new Response(null, { status: 503 }))
  // An attempt to connect throws a Refusal, which Asking takes for an ordinary outcome; another
  // error would count as a fault of the entry.
  vi.spyOn(Socket.prototype, 'connect').mockImplementation(() => refuse('no-connection'))
  service = new Service({
    entries,
    keeper: { load: () => false, save() {}, close() {} },
    accountOfToken: () => undefined,
    mailed() {},
    settings: readSettings({ DATA_DIR: folder }),
  })
  await service.start(await fillDemo(service, 'secret'))
  // From here on nothing happens by itself.
  service.close()
  holesIn = strangersOf(service)
})

afterAll(() => rmSync(folder, { recursive: true }))

test('no entry shows or changes what is not the caller’s, and none throws but a refusal', async () => {
  const holes = await holesIn(entries)
  const advice = 'Check the right (`is.record`), or say in strangers/onPurpose.ts why it is meant.'
  if (holes.length > 0) expect.fail([...holes, advice].join('\n\n'))
}, 600_000)

const everyRight = Object.keys(covered) as (keyof typeof covered)[]
const collaborator = { 'a collaborator without the right': 'trainer@demo.test' }

/** The coach's collaborators have all rights but these. */
const withhold = (rights: string[], visibility: CollaboratorRights['visibility'] = 'all_content') =>
  service.run(({ store }) => {
    const { _id } = store.Professionals.findOne({ 'personalData.email': 'coach@demo.test' })!
    // Each right gets an explicit true or false, so a call replaces the one before: withhold([])
    // grants them all. `visibility` stands last below, to win over a boolean under the same key.
    const granted = Object.keys(DEFAULT_PREFERENCES.colab).map((right) => [right, !rights.includes(right)])
    store.Professionals.update(_id, { 'preferences.colab': { ...Object.fromEntries(granted), visibility } })
  })

test('a collaborator without any right reaches nothing that one would grant', async () => {
  await withhold(Object.keys(DEFAULT_PREFERENCES.colab), 'own_content')
  const asked = strangersOf(service, collaborator)
  const holes = await asked(entries)
  if (holes.length > 0) expect.fail(holes.join('\n\n'))
}, 600_000)

test('each right is asked for by itself, also where another covers the same fields', async () => {
  /** Which entries lead to what the collaborator had no right for when `asked` was made. */
  async function openedBy(asked: (entries: Entries) => Promise<string[]>, among: Entries): Promise<Entries> {
    const opened: Entries = {}
    for (const [name, entry] of Object.entries(among))
      if ((await asked({ [name]: entry })).length > 0) opened[name] = entry
    return opened
  }

  await withhold(everyRight)
  const withoutAny = strangersOf(service, collaborator)
  await withhold([])
  // The collaborator has all rights again, but is measured by what was out of reach without them.
  // Entries that open something now stand behind some right, and only these are tried in the loop.
  const behindRights = await openedBy(withoutAny, entries)

  const holes: string[] = []
  for (const right of everyRight) {
    await withhold([right])
    // Made before the right is given back, or nothing would count as behind it.
    const without = strangersOf(service, collaborator)
    await withhold([])
    const behindIt = await openedBy(without, behindRights)
    // With no such entry, the check below would pass without having tried anything.
    if (Object.keys(behindIt).length === 0)
      holes.push(`No entry asks for ${right}, or the demo has nothing behind it.`)
    // The same entries must now open nothing. If rights A and B cover one field and an entry looks
    // only at B, it still answers with A withheld, and that is reported.
    await withhold([right])
    holes.push(...(await without(behindIt)).map((hole) => `Without ${right}: ${hole}`))
  }
  if (holes.length > 0) expect.fail(holes.join('\n\n'))
}, 600_000)

test('what is open on purpose still exists', () => {
  expect(openEntries.flatMap((row) => row.entries).filter((name) => !(name in entries))).toEqual([])
})

const clientOf = ({ store }: Pick<Context, 'store'>, id: string) =>
  store.Clients.get(id) ?? refuse('not-found')

/**
 * The holes show in different ways: in published records, inside a text, as a number, in a write
 * or as an error.
 */
const planted: [hole: string, entry: Entry, told: RegExp][] = [
  [
    "any client's events to any professional",
    publication({
      who: staff,
      args: [is.id],
      run: (_, clientId) => [{ from: 'CalEvents', where: { clientId } }],
    }),
    /^planted, followed by .+ with \["\w+"\], shows: gives .*CalEvents/,
  ],
  [
    'a field too many, by subdomain',
    publication({
      who: anybody,
      args: [is.text()],
      run: (_, name) => [
        { from: 'Professionals', where: { 'personalData.subdomain': name }, fields: ['createdAt'] },
      ],
    }),
    /gives createdAt of Professionals/,
  ],
  [
    'a name in a sentence, to a client of the same team',
    query({
      who: signedIn,
      args: [is.id],
      // The selector keeps to the client's own team, so what comes back is a fellow client's
      // surname, to be recognised as one word within a sentence.
      run({ store, client }, _id) {
        const team = { 'subscriptionData.professionalId': client?.subscriptionData.professionalId ?? '' }
        return `Hello ${store.Clients.findOne({ _id, ...team })?.personalData.surname}!`
      },
    }),
    /tells "\p{L}+" from/u,
  ],
  [
    'a figure',
    query({ who: staff, args: [is.id], run: ({ store }, clientId) => store.Notes.count({ clientId }) }),
    /tells \d+ about Clients/,
  ],
  [
    'a write to a list of which only the first is checked, in one branch of a union',
    method({
      who: staff,
      args: [is.either([is.boolean, is.object({ all: is.optional(is.list(is.object({ id: is.id }))) })])],
      // It takes a list of two to show this: with [own, foreign] the check of clients[0] passes
      // and both get the tag. listOf in drafts.ts builds such a list when a slot is given Several
      // values.
      run(context, given) {
        const clients =
          typeof given === 'boolean' ? [] : (given.all ?? []).map(({ id }) => clientOf(context, id))
        if (!mayUseClient(context, clients[0])) refuse('not-allowed')
        for (const { _id } of clients) context.store.Clients.update(_id, { tags: ['taken'] })
      },
    }),
    /writes: changes Clients/,
  ],
  [
    'a new record for a foreign client',
    method({
      who: staff,
      args: [is.id],
      run: ({ store }, clientId) => void store.LogSupport.insert({ clientId }),
    }),
    /stores Clients \w+ as clientId/,
  ],
  [
    'a foreign record copied to an own client',
    method({
      who: staff,
      args: [ownClient, is.id],
      // Returns nothing. The words of the note turn up only in the own client's record, so what is
      // written has to be searched too.
      run({ store }, { _id }, noteId) {
        store.Clients.update(_id, { 'evolution.goalText': store.Notes.get(noteId)?.note })
      },
    }),
    /tells "\p{L}+" from Notes/u,
  ],
  [
    'a TypeError when a field is left out',
    query({ who: signedIn, args: [is.partial({ name: is.text() })], run: (_, { name }) => name!.length }),
    /with \[\{\}\], throws: TypeError/,
  ],
]

// Further reports may come along; one that matches is enough.
test.each(planted)('a planted hole is found: %s', async (_, entry, told) => {
  expect(await holesIn({ planted: entry })).toContainEqual(expect.stringMatching(told))
})
