import { afterEach, beforeEach, expect, test } from 'vitest'
import { DEFAULT_BOOKING_PREFERENCES, type BookingPreferences } from '@/records'
import type { LiveSession } from '@/records/agenda'
import { giveVoucher } from '@backend/areas/vouchers/giving'
import { dayMs } from '@backend/engine'
import { openShop } from '../shop'
import { beginAt } from '../today'

beginAt(new Date('2042-03-10T18:00Z'))

export let shop: Awaited<ReturnType<typeof openShop>>
beforeEach(async () => void (shop = await openShop()))
afterEach(() => shop.backend.stop())

export const eva = () => shop.clientOf('eva')
export const days = (count: number) => shop.backend.moveClock({ days: count })

/** Ann moves to another time zone. */
export const moveTo = (timeZone: string) =>
  shop.ann.call('updateProfessionalProfile', {
    ...{ professionalId: 'ann', name: 'Ann', surname: 'Smith', businessLocation: 'online' },
    customTimeZone: { isManual: true, timeZone },
  })

/** Adds a class in so many days, which costs one session of a voucher. */
export const addClass = (_id: string, inDays: number, more: Partial<LiveSession> = {}) =>
  shop.backend.service.run(({ store, now }) =>
    store.LiveSessions.insert({
      ...{ _id, title: 'Yoga', owner: 'ann', team: 'ann', removed: false, createdAt: now, allDay: false },
      ...{ date: new Date(now.getTime() + inDays * dayMs), duration: 60, sessionType: 'face2face' },
      ...{ public: true, useVoucher: true, participants: [], participantsLog: [], clientsQueue: [], ...more },
    }),
  )

export const addType = (name: string) =>
  shop.ann.call('addSessionType', { name: { default: name }, color: 'type-custom_4' })

/** Adds a group. All clients are in it and may publish there, unless `more` says otherwise. */
export const addGroup = (more: { tags?: 'all' | string[]; collaboratorId?: string[] } = {}) =>
  shop.ann.call('addCommunityGroup', {
    ...{ name: 'Club', description: '', collaboratorId: [], tags: 'all', logic: 'or' },
    ...{ contentOwner: 'all', clientPublications: 'true', ...more },
  })

export const give = (name: string, gift: Parameters<typeof giveVoucher>[2]) =>
  shop.backend.service.run((context) => void giveVoucher(context, shop.clientOf(name)._id, gift))

/** The client books a session on his own page. */
export async function book(name: string, liveSessionId: string) {
  const page = await shop.backend.open(name)
  await page.call('addNewParticipantLiveSession', { liveSessionId, clientId: shop.clientOf(name)._id })
}

export async function cancel(name: string, liveSessionId: string) {
  const page = await shop.backend.open(name)
  await page.call('removeParticipantLiveSession', liveSessionId, shop.clientOf(name)._id)
}

export const markPresent = (_sessionId: string, clientId: string) =>
  shop.ann.call('assistanceSessionBooked', {
    _sessionId,
    clientId,
    participants: [{ clientId, assistance: true }],
  })

/** Sets Ann's booking preferences. Those that are not given have their defaults. */
export const preferForBooking = (preferences: Partial<BookingPreferences>) =>
  shop.backend.service.run(({ store }) => {
    const bookingPreferences = { ...DEFAULT_BOOKING_PREFERENCES, ...preferences }
    store.Professionals.update('ann', { bookingPreferences })
  })

/** One test for each row: something happens in one area, and then another area must show the expected result. */
export function expectAfterwards(
  rows: [event: string, then: string, happens: () => Promise<unknown>, expected: unknown][],
): void {
  test.each(rows)('when %s, %s', async (_event, _then, happens, expected) => {
    expect(await happens()).toEqual(expected)
  })
}
