/*
 * Tests that answered work survives a sudden stop, exactly once. In the first test, eight kinds of
 * work run side by side for four clients, each pair on a connection of its own, while the backend
 * is killed or the line to it breaks. People's habits are imitated: they press again when nothing
 * happens and wait when there is no connection. At the end the count of finished work is compared
 * with what the records say. The second test looks at a copy of a real disk, to see whether
 * uploaded pictures had reached it when the backend answered.
 */
import { spawnSync } from 'node:child_process'
import { copyFileSync, mkdirSync, mkdtempSync, rmSync, statSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { setTimeout as pause } from 'node:timers/promises'
import sharp from 'sharp'
import { expect, test } from 'vitest'
import { Connection } from '@/realtime'
import { createCollections } from '@/records'
import type { Invoice } from '@/records/sales/provider'
import { vouchersOf, withRedemption, type SessionVoucher } from '@/records/vouchers'
import { Store, type Refusal } from '@/store'
import { startLogin } from '@backend/areas/accounts/logins'
import { addTask } from '@backend/areas/planning/writing'
import { dayMs, hourMs, type Context } from '@backend/engine'
import { sellingAccountOf } from '@backend/outside/payments'
import { addAccount, addStaff, until } from '@backend/testing'
import { connectTestAccount } from '@backend/testing/payments'
import { Backend } from './backend'
import { lineTo } from './line'

/**
 * The number of power cuts. There are few in a normal run; `POWER_CUTS=200 npm test -- powerCuts` is the long trial.
 */
const cuts = Number(process.env.POWER_CUTS ?? 6)
const clients = ['ana', 'ben', 'cora', 'dan']
/** More sessions and workouts than anybody can get through during the test. */
const turns = Array.from({ length: 12 * cuts }, (_, turn) => turn)
/** The days of a series with so many sessions that the backend books them in rounds. */
const manyDays = Array.from({ length: 200 }, (_, day) => new Date(Date.now() + (day + 1) * dayMs))
/**
 * Login tokens by account: one for the coach, whom many connections share, and one per client.
 */
const tokens = new Map<string, string>()
/** The vouchers from which the coach takes sessions, as his page has last received them. */
const talks = new Map<string, SessionVoucher>()

/**
 * Prepares the data on which the lanes of work run, before the backend serves anybody. There is
 * enough for one session, one workout and one redemption per turn, so that no lane stops for want
 * of something to work on.
 */
function fill(context: Context): void {
  const { store, now } = context
  addStaff(context, 'coach')
  tokens.set('coach', startLogin(context, 'coach'))
  connectTestAccount(context, 'coach')
  const { paymentsData } = store.Professionals.get('coach')!
  const dated = { createdAt: now, updatedAt: now }
  const ours = { owner: 'coach', team: 'coach', removed: false, ...dated }
  store.Addons.insert({
    ...{ _id: 'check', name: 'Check', description: '', automations: [], ...ours },
    ...{
      price: '20',
      currency: 'eur',
      taxName: 'IVA',
      taxStripeId: paymentsData!.stripeTax![0]!.stripe_taxRate,
    },
  })
  for (const turn of turns)
    store.LiveSessions.insert({
      ...{ _id: `session${turn}`, title: 'Yoga', date: new Date(+now + dayMs + turn * hourMs), ...ours },
      ...{ duration: 60, allDay: false, sessionType: 'online', public: true, useVoucher: true },
      ...{ participants: [], participantsLog: [], clientsQueue: [] },
    })
  for (const name of clients) {
    addAccount(context, name, 'client')
    tokens.set(name, startLogin(context, name))
    // Both vouchers have one session per turn, 72 with the usual six cuts. They are separate so
    // that bookings, counted on the first, and the coach's redemptions, counted on "talks", don't
    // blur each other's numbers.
    const voucher = {
      ...{ name: 'Pack', sessions: turns.length, consumedSessions: 0 },
      ...{ visibleToClients: true as const, ...dated },
    }
    talks.set(name, { ...voucher, id: 'talks' } as SessionVoucher)
    store.Clients.insert({
      ...{ _id: name, userId: name, createdAt: now },
      personalData: { name, surname: 'Gil', email: `${name}@x.test` },
      subscriptionData: {
        professionalId: 'coach',
        sessionVouchers: [{ ...voucher, id: 'pack' }, talks.get(name)!],
      },
    })
    for (const turn of turns)
      addTask(context, {
        ...{ type: 'workout', clientId: name, professionalId: 'coach', title: `${turn}` },
        date: new Date(+now - (60 + turn) * dayMs),
        workout: { name: 'Legs', description: '', exercises: [] },
      })
  }
}

/** Something that a person does again and again, and how often the records say that it was done. */
interface Work {
  /** Who does it: the client, unless this says otherwise. */
  by?: 'coach'
  /**
   * Does the work of one turn and settles when it has been answered. Where the arguments include
   * the turn, the pieces of work can be told apart; where they don't, as in paying, equal calls of
   * different turns still have to count separately.
   */
  do(
    call: (name: string, ...args: unknown[]) => Promise<unknown>,
    client: string,
    turn: number,
  ): Promise<unknown>
  /**
   * Different records that should agree: every number must equal the count of finished turns. Too
   * low means lost work, too high means doubled work.
   */
  traces(context: Context, client: string): number[]
}

function worksOn(workouts: Map<string, string[]>, account: string): Record<string, Work> {
  // One invoice per client, found by the first refund and shared by the coach's four refunding
  // lanes.
  const paid = new Map<string, Invoice>()
  const invoicesIn = (context: Context, clientId: string) => {
    const customer = context.store.Clients.get(clientId)!.subscriptionData.stripeCustomer
    return sellingAccountOf(context, context.store.Professionals.get('coach')!).invoices.list({ customer })
  }
  return {
    booking: {
      do: (call, clientId, turn) =>
        call('addNewParticipantLiveSession', { liveSessionId: `session${turn}`, clientId }),
      // A booking leaves three marks: the participant in the session, the task on the client's
      // calendar and the session taken from the voucher. A cut between two of them would make the
      // numbers differ.
      traces: ({ store }, clientId) => [
        store.LiveSessions.count({ title: 'Yoga', participants: clientId }),
        store.CalEvents.count({ clientId, title: 'Yoga' }),
        vouchersOf(store.Clients.get(clientId))[0]!.consumedSessions,
      ],
    },
    paying: {
      async do(call) {
        const setup = (await call('createPaymentIntent', { profId: 'coach' })) as { client_secret: string }
        // The intent's id is the part of the secret before "_secret": "seti_1_secret_2" gives
        // "seti_1".
        const setupIntent = { id: setup.client_secret.split('_secret')[0], payment_method: 'pm_test_pays' }
        expect(await call('createInvoiceAddonIntent', { _id: 'check' }, 'coach', { setupIntent })).toBe(
          'paid',
        )
      },
      traces: (context, clientId) => [invoicesIn(context, clientId).length],
    },
    refunding: {
      by: 'coach',
      async do(call, client) {
        // A refund needs an invoice, which the paying lane of the same client makes meanwhile, so
        // the list is fetched until one appears. The first word of the customer's name is the key,
        // as in "ana Gil" for "ana".
        while (!paid.has(client)) {
          const answer = await call('stripeInvoicesListWithOptionalDateFilters', {})
          const { data } = answer as { data: Invoice[] }
          for (const invoice of data) paid.set(invoice.customer_name.split(' ')[0]!, invoice)
        }
        const { id: invoiceId } = paid.get(client)!
        await call('createCreditNote', { invoiceId, stripeAccount: account, amount: 1 })
      },
      // Each refund is of 1, so the sum of the credited amounts is also the number of refunds.
      traces: (context, clientId) => [
        invoicesIn(context, clientId).reduce(
          (sum, invoice) => sum + invoice.post_payment_credit_notes_amount,
          0,
        ),
      ],
    },
    redeeming: {
      by: 'coach',
      async do(call, client, turn) {
        // The page sends a whole voucher with one more redemption on it, based on the copy it last
        // received. A repeated press sends the same copy, which must not count twice, and the
        // answer becomes the base for the next turn.
        const copy = withRedemption(talks.get(client)!, {
          sessionDate: new Date('2026-03-01'),
          comment: `${turn}`,
        })
        talks.set(client, (await call('redeemSessionVoucherToClient', client, copy)) as SessionVoucher)
      },
      traces: ({ store }, clientId) => [
        vouchersOf(store.Clients.get(clientId)).find(({ id }) => id === 'talks')!.consumedSessions,
      ],
    },
    planning: {
      by: 'coach',
      do: (call, clientId, turn) =>
        call('addEventToClient', {
          type: 'cardio',
          clientId,
          title: `${turn}`,
          date: new Date('2026-03-01'),
        }),
      traces: ({ store }, clientId) => [store.CalEvents.count({ clientId, type: 'cardio' })],
    },
    scheduling: {
      by: 'coach',
      do: (call, client) =>
        call('createMeetingMasive', {
          _liveSessionPayload: {
            ...{ title: 'Run', duration: 60, sessionType: 'face2face', participants: [client] },
          },
          _dateTimeArray: manyDays,
        }),
      traces: ({ store }, clientId) => [
        store.LiveSessions.count({ title: 'Run', participants: clientId }) / manyDays.length,
        store.CalEvents.count({ clientId, title: 'Run' }) / manyDays.length,
      ],
    },
    training: {
      do: (call, client, turn) =>
        call(
          'setWorkoutResults',
          workouts.get(client)![turn],
          [],
          { comments: '', rpe: '7', rate: 4, dateCompleted: '2026-03-01' },
          [],
          null,
        ),
      // A workout completed twice is still one completed workout, so that number alone can show a
      // loss but not a repetition.
      traces: ({ store }, clientId) => [
        store.CalEvents.count({ clientId, type: 'workout', completed: true }),
        store.recentTasks.count({ clientId, type: 'workout' }),
      ],
    },
    writing: {
      do: (call, _client, turn) =>
        call('addMessage', { _content: `${turn}`, _to: 'coach', _target: 'clients' }),
      traces: ({ store }, clientId) => [store.Messages.count({ 'from._id': clientId })],
    },
  }
}

test(
  `${cuts} cuts of the power or the line in the middle of work lose nothing and double nothing`,
  { timeout: 0 },
  async () => {
    const workouts = new Map<string, string[]>()
    let account = ''
    // The callback also collects the account and the ids of the workouts, which worksOn needs, so
    // the lanes can't be built before this has finished.
    const backend = await Backend.withoutDemo((context) => {
      fill(context)
      account = context.store.Professionals.get('coach')!.paymentsData!.stripe_user_id!
      for (const clientId of clients)
        workouts.set(
          clientId,
          context.store.CalEvents.find({ clientId }).map(({ _id }) => _id),
        )
    })
    const line = await lineTo(backend.url)
    const connections: Connection[] = []
    const over = new AbortController()
    // The first is the number of calls waiting for an answer at the moment; the second adds that
    // number up over the cuts.
    let [underWay, interrupted] = [0, 0]

    // Runs one lane: repeats a kind of work for one client until the cuts are over or the turns
    // run out, and returns how often it was done.
    async function keepAt(work: Work, client: string): Promise<number> {
      const store = new Store()
      createCollections(store)
      const connection = new Connection({ url: line.url, store })
      // The connection is registered before the first await. All 32 are therefore in the list when
      // cutPower starts, and its check that everyone is connected can't pass on an empty list.
      connections.push(connection)
      const isBack = () => until(() => connection.connected.value)
      connection.open('en')
      await isBack()
      await connection.login(tokens.get(work.by ?? client)!)

      /** Calls as people do: if nothing happens they press again, and if there is no connection they wait for it. */
      async function call(name: string, ...args: unknown[]): Promise<unknown> {
        const press = () =>
          connection.call(name, args, { title: name, ...(name === 'addMessage' && { to: 'coach' }) })
        underWay++
        // Another press goes out every 1.2 seconds with the same arguments, and its outcome is
        // ignored, since the first press decides. Messages aren't pressed again this way, though
        // they are sent again after a lost connection.
        const pressingAgain = setInterval(() => name === 'addMessage' || press().catch(() => {}), 1200)
        try {
          return await press()
        } catch (error) {
          // A missing connection leads to another attempt below. Any other refusal is a real
          // failure and ends the lane, and with it the test.
          if ((error as Refusal).reason !== 'no-connection') throw error
        } finally {
          clearInterval(pressingAgain)
          underWay--
        }
        await isBack()
        return call(name, ...args)
      }
      let done = 0
      // The end is checked between turns only, so work that has begun is still brought to its
      // answer. That makes done the number of answered turns, not of attempts.
      while (!over.signal.aborted && done < turns.length) {
        await work.do(call, client, done++)
        await pause(Math.random() * 100)
      }
      return done
    }

    async function cutPower(): Promise<void> {
      for (let cut = 0; cut < cuts && !over.signal.aborted; cut++) {
        // The next cut waits until everybody has recovered from the last one, then for a random
        // moment, and then until some call is under way, so that it has something to interrupt.
        await until(() => over.signal.aborted || connections.every(({ connected }) => connected.value))
        await pause(Math.random() * 400)
        await until(() => over.signal.aborted || underWay > 0)
        // Three kinds of cut take turns. The first kills the backend at once; the second drops
        // answers for 100 ms before the kill, so work may be stored without the person learning of
        // it; the third drops answers and then breaks the line while the backend runs on. Six cuts
        // bring each kind twice.
        line.losesAnswers = cut % 3 > 0
        if (line.losesAnswers) await pause(100)
        interrupted += underWay
        if (cut % 3 === 2) {
          // This is long enough for people to try again. For the page, a longer cut would make no difference.
          line.break()
          await pause(2500)
        } else {
          await backend.kill()
          await backend.run()
        }
        line.losesAnswers = line.isGone = false
        // Connections are told to try at once, so that the test doesn't spend its time waiting for
        // them to do so themselves.
        for (const connection of connections) connection.reconnect()
      }
      // After the last cut the lanes may stop, once each has finished its turn.
      over.abort()
    }

    const lanes = Object.entries(worksOn(workouts, account)).flatMap(([name, work]) =>
      clients.map((client) => ({ name: `${client} ${name}`, work, client })),
    )
    const working = Promise.all(lanes.map(({ work, client }) => keepAt(work, client)))
    const cutting = cutPower()
    try {
      // If a lane fails, the signal also ends the cutting, which would otherwise go on through its
      // remaining rounds.
      const done = await working.finally(() => over.abort())
      // No cut may still be restarting the backend when it is killed for good and its data is
      // opened.
      await cutting
      await backend.kill()
      const data = await backend.openData()
      const traces = await data.run((context) =>
        lanes.map(({ work, client }) => work.traces(context, client)),
      )
      data.close()
      for (const [lane, { name }] of lanes.entries())
        expect(new Set(traces[lane]), name).toEqual(new Set([done[lane]]))
      // Guards the test itself: if the cuts had mostly hit idle moments, the equal numbers above
      // would prove little.
      expect(interrupted).toBeGreaterThanOrEqual(cuts)
    } finally {
      // After a failure the cutting may still be in a round, and it could start the backend again
      // after it was stopped.
      await cutting
      for (const connection of connections) connection.close()
      line.close()
      await backend.stop()
    }
  },
)

/**
 * Only a copy of the disk shows what a power cut would leave, because the system also shows files that it hasn't
 * written to the disk yet.
 */
test('pictures whose upload was answered are on the disk as it stands', async ({ skip }) => {
  const place = mkdtempSync(join(tmpdir(), 'disk-'))
  const [disk, copy] = ['disk', 'copy'].map((name) => join(place, name)) as [string, string]
  // A command that fails or doesn't exist gives false instead of an exception, which lets the
  // chain below stop at the first step that isn't possible.
  const run = (command: string, ...args: string[]) => spawnSync(command, args).status === 0
  const mount = (device: string) => {
    mkdirSync(`${device}-open`)
    return run('mount', '-o', 'loop', device, `${device}-open`)
  }
  // The disk is a file of 300 MB with an ext4 file system, mounted through a loop device, so its
  // contents can be copied like any file.
  const canMount = run('truncate', '-s', '300M', disk) && run('mkfs.ext4', '-q', disk) && mount(disk)
  let backend: Backend | undefined
  try {
    // Skipping leaves the test from here, but the cleanup below still runs, which is why the
    // backend may be undefined there.
    skip(!canMount, 'only root can mount a disk, and not everywhere')
    backend = await Backend.start({ DATA_DIR: join(`${disk}-open`, 'data') })
    const { url } = backend
    const token = await backend.tokenOf('coach@demo.test')
    const connection = new Connection({ url, store: new Store() })
    connection.open('en')
    await until(() => connection.connected.value)
    await connection.login(token)
    const photo = await sharp({ create: { width: 900, height: 600, channels: 3, background: 'teal' } })
      .jpeg()
      .toBuffer()
    // Sends a picture as the page would: the first request announces the length and gets an
    // address, the second delivers the bytes from offset 0, and storeFile turns the upload into a
    // stored image. Its answer is the moment from which the files must be on the disk.
    const upload = async () => {
      const headers = { 'tus-resumable': '1.0.0', authorization: `Bearer ${token}` }
      const length = { 'upload-length': `${photo.length}` }
      const begun = await fetch(`${url}/upload`, { method: 'POST', headers: { ...headers, ...length } })
      const address = begun.headers.get('location')!
      const piece = { 'upload-offset': '0', 'content-type': 'application/offset+octet-stream' }
      await fetch(url + address, {
        method: 'PATCH',
        headers: { ...headers, ...piece },
        body: new Uint8Array(photo),
      })
      const id = address.split('/').at(-1)!
      await connection.call('storeFile', ['Images', id, 'a.jpg', { type: 'liveSession' }])
      return id
    }
    const ids = await Promise.all(Array.from({ length: 8 }, upload))
    // The copy has to be made right after the last answer, while the disk is still mounted and the
    // backend runs. Stopping or unmounting first would give the system a chance to write out what
    // was missing.
    copyFileSync(disk, copy)
    connection.close()

    mount(copy)
    // A picture has three files, the original and two smaller or larger renderings, so eight
    // pictures make 24 files to check.
    const names = ids.flatMap((id) => [id, `${id}.bigSize`, `${id}.thumbnail`])
    // A file that is missing altogether makes statSync throw; one whose name was written but not
    // its contents shows up with size 0.
    const sizes = names.map((name) => statSync(join(`${copy}-open`, 'data/files', name)).size)
    expect(sizes.filter((size) => size === 0)).toEqual([])
  } finally {
    // The order matters: a running backend would keep the disk busy, and the folder can be removed
    // only when nothing is mounted inside it any more.
    await backend?.stop()
    for (const device of [disk, copy]) run('umount', `${device}-open`)
    rmSync(place, { recursive: true })
  }
})
