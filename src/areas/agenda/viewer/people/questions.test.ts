/*
 * Pins down which sentences are asked before a booking is made or cancelled, one table of cases
 * for each of the two functions. Sessions and clients are built with just the fields that the
 * questions depend on and are cast to the full types. Results are compared by the last part of
 * their text keys, so the tests don't depend on any translation.
 */
import { expect, test } from 'vitest'
import type { ListedClient, LiveSession } from '@/records/agenda'
import { bookingQuestion, cancellingQuestion } from './questions'

/**
 * Stands for a deadline that is over. In the booking cases only its presence counts, not its time.
 */
const over = new Date(0)
/**
 * Turns 'modals.viewevent.CONTINUE' into 'CONTINUE', which keeps the tables short.
 */
const leaf = (key: string) => key.split('.').at(-1)

// With a limit of 10, 8 booked leaves 2 places and no second sentence, 9 leaves the last one, and
// 10 leaves none. Limits come as strings and as numbers, and both must work. An empty limit or 0
// means that places are unlimited, so even 0 of 0 booked must not count as full.
test.each([
  [{ limit: '10' }, 8, undefined, 'BOOKSESSION2'],
  [{ limit: '10', useVoucher: true }, 9, undefined, 'BOOKSESSION CONTINUE'],
  [{ limit: 10 }, 10, over, 'BOOKSESSIONLIMIT LIMITPLACESOVER'],
  [{ limit: '' }, 10, undefined, 'BOOKSESSION2'],
  [{ limit: 0 }, 0, undefined, 'BOOKSESSION2'],
])('booking into %o with %i booked', (terms, booked, passed, expected) => {
  // The same id is repeated, so free places have to be counted by entries and not by different
  // people.
  const session = { ...terms, participants: Array(booked).fill('somebody') } as LiveSession
  expect(bookingQuestion(session, passed).map(leaf).join(' ')).toBe(expected)
})

// The first row shows that a missed deadline doesn't matter without a voucher. The second shows
// that it doesn't matter either if a professional made the booking; only the last row, booked by
// the client and too late, loses the voucher session.
test.each([
  [false, 'client', false, over, 'CANCELSESSIONNORMAL'],
  [true, 'professional', false, over, 'CANCELSESSION'],
  [true, 'professional', true, undefined, 'CANCELSESSIONNOACCESS'],
  [true, 'client', false, undefined, 'CANCELSESSIONCLIENT'],
  [true, 'client', false, over, 'CANCELSESSIONLIMIT'],
])(
  'cancelling: voucher %s, booked by the %s, only invited %s',
  (useVoucher, bookedBy, pendingInvitation, passed, expected) => {
    const session = { useVoucher, participantsLog: [{ clientId: 'ana', bookedBy }] } as LiveSession
    const client = { _id: 'ana', subscriptionData: { pendingInvitation } } as ListedClient
    expect(leaf(cancellingQuestion(session, client, passed))).toBe(expected)
  },
)
