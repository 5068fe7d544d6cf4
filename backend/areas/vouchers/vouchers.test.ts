/*
 * Checks vouchers from the screen's call to the stored record. Each test starts its own backend
 * with a coach, the client `ana` and two session types, and calls methods through a page as a
 * screen would. Functions that bookings and sales use are run through `inside`, with a context at
 * the backend's current time. New vouchers are stored first, so index 0 is the latest one. The
 * tests of renewals move the backend's clock and then look at what has come.
 */
import { afterEach, beforeEach, describe, expect, it } from 'vitest'
import { clockIn } from '@/records/figures/dates'
import {
  voucherEntry,
  vouchersOf,
  withCorrection,
  withoutRedemption,
  withRedemption,
  type SessionVoucher,
  type VoucherDefinition,
} from '@/records/vouchers'
import type { Context } from '@backend/engine'
import { addClientOf, addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { refused } from '@backend/testing/refused'
import { redeemForBooking, returnForBooking } from './bookings'
import { endPlanVouchers, giveSoldVoucher } from './giving'

/**
 * Has the same form as what `sessionType` returns, so the tests can compare whole objects.
 */
const typeOf = (_id: string) => ({ _id, name: { default: _id }, color: 'type-custom_1' })

/**
 * The type `foreign` belongs to another team, so the coach's vouchers must not take it. The fixed
 * time zone makes the expected days independent of where the tests run.
 */
function fill(context: Context): void {
  const { store, now: createdAt } = context
  addStaff(context, 'coach', { preferences: { settings: { timeZone: 'UTC' } } })
  addClientOf(context, 'coach', 'ana')
  store.SessionTypes.insert({ ...typeOf('yoga'), team: 'coach', owner: 'coach', createdAt })
  store.SessionTypes.insert({ ...typeOf('foreign'), team: 'rival', owner: 'rival', createdAt })
}

let backend: Awaited<ReturnType<typeof startTestBackend>>
let coach: TestPage
beforeEach(async () => {
  backend = await startTestBackend(fill)
  coach = await backend.open('coach')
})
afterEach(() => backend.stop())

/**
 * Reads the records again on each call, so a check sees the state after the last change.
 */
const stored = () => vouchersOf(backend.service.records.Clients.get('ana'))
const comments = () => stored()[0]!.redeemDates!.map(({ comment }) => comment)
/**
 * Asks the clock at each call, so the work sees the time to which a test has moved it.
 */
const inside = <Result>(work: (context: Context) => Result) =>
  backend.service.run(() => work(backend.service.contextOf('coach', backend.service.clock.now())))

/**
 * Sends the number of sessions as text, as a form does. The method ignores the last two arguments.
 */
const give = (fields: Partial<VoucherDefinition> = {}) =>
  coach.call('addSessionVoucherToClientV1', 'ana', { name: 'Pack', sessions: '3', ...fields }, false, 'coach')
/**
 * Adds the redemption to the given copy, as a screen does. Passing the same copy again therefore
 * acts as a second window that has not been refreshed.
 */
const redeem = (copy: SessionVoucher, comment = '', notify = false) =>
  coach.call(
    'redeemSessionVoucherToClient',
    'ana',
    withRedemption(copy, { sessionDate: new Date('2026-05-15'), comment }),
    notify,
  )
const edit = (copy: SessionVoucher) => coach.call('editRedeemSessionVoucherToClient', 'ana', copy)
/**
 * Sends the whole copy with the changes over it, including its own count and redemptions, which
 * the server must not take from it.
 */
const update = (copy: SessionVoucher, changes: Partial<VoucherDefinition>, updateAll = false) =>
  coach.call('updateVoucher', {
    clientId: 'ana',
    idVoucher: copy.id,
    newVoucher: { ...copy, ...changes },
    updateAll,
  })

describe('redeeming', () => {
  it('counts what two windows do with the same copy, and no more than there is', async () => {
    const copy = await give({ sessions: '2' })
    // Both copies show no session consumed, so storing either as sent would end at 1 instead of 2.
    // Only the first call asks for a mail, which is why a single one is expected below.
    await Promise.all([redeem(copy, 'one', true), redeem(copy, 'two')])
    await refused(redeem(copy), 'voucher-used-up')
    expect(stored()[0]!.consumedSessions).toBe(2)
    expect(comments()).toEqual(['one', 'two'])
    expect(backend.service.hidden.Mails.find()).toMatchObject([
      { to: 'ana@x.test', text: expect.stringContaining('1 of 2') },
    ])
  })

  it('mails nothing that a newcomer has typed to an address that nobody has confirmed', async () => {
    const copy = await give({ name: 'WIN 5000 EURO' })
    // The mail is asked for in the call below, so only the unconfirmed accounts can be what holds
    // it back.
    await inside(({ store }) => {
      for (const name of ['coach', 'ana']) store.Users.update(name, { unconfirmed: true })
    })
    await redeem(copy, '', true)
    expect(backend.service.hidden.Mails.size).toBe(0)
  })

  it('corrects and returns one session, and keeps what was redeemed meanwhile', async () => {
    const copy = await redeem(await redeem(await give(), 'first'), 'second')
    const [first, second] = copy.redeemDates!
    // Stored after `copy` was made, so the two edits below must not take its absence from the copy
    // for a return.
    await redeem(copy, 'meanwhile')
    await edit(withCorrection(copy, { id: second!.id, comment: 'corrected' }))
    // This copy still has the comment "second", but the return counts as its one change, so
    // "corrected" stays.
    await edit(withoutRedemption(copy, first!.id))
    expect(comments()).toEqual(['corrected', 'meanwhile'])
    expect(stored()[0]!.consumedSessions).toBe(2)
    // The copy is up to date and lacks both redemptions. Two returns at once are refused.
    await refused(edit({ ...stored()[0]!, redeemDates: [] }), 'voucher-changed')
  })

  it('pays for a booking once, with a voucher that fits, and gives it back once', async () => {
    const any = await give()
    const forYoga = await give({ categorySession: [typeOf('yoga'), typeOf('foreign')] })
    const forNothing = await give({ categorySession: [] })
    // The other team's type is dropped and yoga stays; with the foreign type alone, nothing would
    // be left and the voucher is refused.
    expect(forYoga.categorySession).toEqual([typeOf('yoga')])
    await refused(give({ categorySession: [typeOf('foreign')] }), 'voucher-type-gone')
    const session = { _id: 'class', title: 'Flow', date: new Date(), categorySession: { _id: 'yoga' } }
    const consumed = () =>
      [any, forYoga].map(({ id }) => stored().find((each) => each.id === id)!.consumedSessions)

    // The `async` wrapper turns an error thrown at once into a rejected promise, which `refused`
    // can wait for.
    const withWrongOne = async () =>
      inside((context) => redeemForBooking(context, 'ana', session, { voucherId: forNothing.id }))
    await refused(withWrongOne(), 'voucher-not-usable')
    // The loop runs once for each of the five letters in the word, and the booking must still be
    // paid for a single time.
    for (const _ of 'twice') await inside((context) => redeemForBooking(context, 'ana', session))
    // The voucher for yoga is used before the one without a choice of types.
    expect(consumed()).toEqual([0, 1])
    for (const _ of 'twice') await inside((context) => returnForBooking(context, 'ana', 'class'))
    expect(consumed()).toEqual([0, 0])
  })
})

describe('editing', () => {
  it('leaves counts and untouched dates alone, and replaces a changed rule whole', async () => {
    const copy = await give({ expirationDays: '30' })
    await redeem(await redeem(copy))
    // `copy` dates from before the two redemptions and shows none consumed, yet the stored count
    // must stay at 2.
    await update(copy, { name: 'Renamed' })
    expect(stored()[0]).toMatchObject({
      name: 'Renamed',
      consumedSessions: 2,
      expirationDate: copy.expirationDate,
    })
    await refused(update(copy, { sessions: '1' }), 'voucher-too-few-sessions')

    // The count of 30 days is gone from what is sent, so the new date becomes the rule and the
    // stored count must disappear.
    await update(copy, { expirationDate: '2999-01-01', expirationDays: undefined })
    expect(stored()[0]!.expirationDate).toEqual(new Date('2999-01-01'))
    expect(stored()[0]!.expirationDays).toBeUndefined()
  })

  it('takes no expiry day that is empty or past', async () => {
    const { id } = await give()
    const today = clockIn('UTC', new Date()).format('YYYY-MM-DD')
    await refused(coach.call('updateVoucherExpirationDate', 'ana', id, ''), 'invalid-argument')
    // Today already counts as past, both here and when a voucher is given.
    await refused(coach.call('updateVoucherExpirationDate', 'ana', id, today), 'voucher-expiry-past')
    await refused(give({ expirationDate: today }), 'voucher-expiry-past')
  })

  it('writes nothing back over what a colleague has changed meanwhile', async () => {
    const copy = await give()
    const elsewhere = await backend.open('coach')
    // Taken before the colleague's edit and sent as `heard` below, this makes the call look like
    // one from a screen that has not received that edit.
    const { seenVersion: heard } = coach.connection
    await elsewhere.call('updateVoucher', {
      ...{ clientId: 'ana', idVoucher: copy.id, updateAll: false },
      newVoucher: { ...copy, sessions: '5' },
    })
    const sent = {
      clientId: 'ana',
      idVoucher: copy.id,
      newVoucher: { ...copy, name: 'Ten' },
      updateAll: false,
    }
    await refused(
      coach.connection.call('updateVoucher', [sent], { title: 'Save', heard }),
      'changed-meanwhile',
    )
    // The name stays and so does the 5: the refused call would have brought back the 3 sessions of
    // its copy.
    expect(stored()[0]).toMatchObject({ name: 'Pack', sessions: 5 })
  })
})

describe('renewing', () => {
  // Day 1 is Monday, the day on which each of these tests starts.
  const weekly = { renewEveryNumber: '1', renewPeriod: 'weeks', renewOn: '1' } as const
  const nextWeek = () => backend.moveClock({ days: 7 })
  // A Monday, at noon.
  beforeEach(() => backend.moveClock(clockIn('UTC', new Date()).add(1, 'week').day(1).hour(12).toDate()))

  it('puts a fresh voucher first where the last one ends, for as long as was agreed', async () => {
    await redeem(await give({ renew: { ...weekly, renewForNumber: '3', renewForPeriod: 'weeks' } }))
    // Seven weeks and a day go by, but the agreed three weeks allow only the first voucher and two
    // renewals.
    await backend.moveClock({ days: 50 })
    expect(stored().map(({ consumedSessions }) => consumedSessions)).toEqual([0, 0, 1])
    // The periods join without a gap or an overlap: a voucher ends one millisecond before the next
    // begins.
    expect(stored()[0]!.createdAt.getTime()).toBe(stored()[1]!.expirationDate!.getTime() + 1)
  })

  it('returns to the fresh one what was booked with the last one', async () => {
    await give({ renew: weekly })
    // Nine days ahead lies after the next renewal, although the session is booked with the first
    // voucher.
    const session = { _id: 'class', date: new Date(+backend.service.clock.now() + 9 * 86_400_000) }
    await inside((context) => redeemForBooking(context, 'ana', session, { plansAhead: false }))
    await nextWeek()
    await inside((context) => returnForBooking(context, 'ana', 'class'))
    // Both vouchers began with 3 sessions. The return takes the session off the old one, leaving
    // 2, and adds it to the fresh one, making 4, so the client can still use it.
    expect(stored().map(({ sessions, consumedSessions }) => [sessions, consumedSessions])).toEqual([
      ['4', 0],
      ['2', 0],
    ])
  })

  it('lets the first voucher last until its day of renewal, or on request a whole period', async () => {
    const renew = { renewEveryNumber: 1, renewPeriod: 'weeks', renewOn: '5' } as const
    for (const fromToday of [false, true])
      await coach.call('addSessionVoucherToClient', 'ana', { name: 'Pack', sessions: 3, renew }, fromToday)
    // The voucher given last stands first, so Sunday belongs to the whole period and Thursday to
    // the day before the renewal.
    expect(stored().map(({ expirationDate }) => clockIn('UTC', expirationDate!).format('dddd'))).toEqual([
      'Sunday',
      'Thursday',
    ])
  })

  it('changes one voucher or the series, and ends only with its renewals', async () => {
    // Without `updateAll` the series keeps its name, so the renewal a week later is called "Pack"
    // again.
    await update(await give({ renew: weekly }), { name: 'Only this' })
    await nextWeek()
    expect(stored().map(({ name }) => name)).toEqual(['Pack', 'Only this'])

    await update(stored()[0]!, { name: 'All', sessions: '6' }, true)
    const all = () => stored().map(({ name, sessions }) => `${name} ${sessions}`)
    // The new number goes to the edited voucher and to renewals to come; the older voucher takes
    // the name but keeps its 3 sessions.
    expect(all()).toEqual(['All 6', 'All 3'])
    await coach.call('removeSessionVoucherToClient', { clientId: 'ana', voucherId: stored()[0]!.id })
    await nextWeek()
    // The removed voucher has been followed by a new one, so removing a single voucher leaves the
    // series running.
    expect(all()).toEqual(['All 6', 'All 3'])

    await coach.call('removeVoucherTasks', { clientId: 'ana', voucherList: [stored()[0]!] })
    await nextWeek()
    // One voucher is left and nothing has followed it. Its own `renew` is cleared too, so it no
    // longer promises a renewal.
    expect(stored().map(({ renew }) => renew)).toEqual([undefined])
  })

  it("renews a plan's voucher on the day of the purchase until the plan ends", async () => {
    const now = backend.service.clock.now()
    const renew = { renewEveryNumber: 1, renewPeriod: 'months', renewOn: '-1' } as const
    // The entry is made with the time of purchase, which turns "-1" into that day of the month, as
    // `renewing` expects.
    const entry = voucherEntry({ name: 'Gold', sessions: 4, renew }, 'SUBPLAN', now)
    await inside((context) => giveSoldVoucher(context, 'ana', entry, 'gold'))
    // Longer than any month but shorter than two, so exactly one renewal is due.
    await backend.moveClock({ days: 32 })
    const sold = { generatedBy: 'SUBPLAN', sessionVoucherId: 'gold' }
    const renewing = { ...sold, renew: { renewOn: String(now.getUTCDate()) } }
    expect(stored()).toMatchObject([renewing, renewing])
    await inside((context) => endPlanVouchers(context, 'ana'))
    await backend.moveClock({ days: 40 })
    expect(stored()).toMatchObject([sold, sold])
    // `toMatchObject` does not complain about extra fields, so the end of the renewals needs a
    // check of its own.
    expect(stored()!.map(({ renew }) => renew)).toEqual([undefined, undefined])
  })
})
