/*
 * Checks, row by row, how a client's subscription data is worded in the list and whether ending
 * the plan calls for a cancellation. The first table runs clientStatus against a fixed moment and
 * compares look, text and date. The second runs hasRunningPlan, which takes no moment.
 */
import { expect, test } from 'vitest'
import type { ClientSubscriptionData } from '@/records'
import { hasRunningPlan } from '@/records/clients/planEnd'
import { clientStatus } from './clientStatus'

/**
 * Fixed moments keep the results independent of the day the tests run; the other two lie exactly
 * 24 hours to either side.
 */
const now = new Date('2026-03-10T09:00Z')
const yesterday = new Date('2026-03-09T09:00Z')
const tomorrow = new Date('2026-03-11T09:00Z')

// Each row holds the plan, then the expected look, text and date. Values left off the end arrive
// as undefined, so the row with an empty plan expects no status at all. In the cancelled row with
// two dates, ended_at wins over the later current_period_end.
test.each<[Partial<ClientSubscriptionData>, ...unknown[]]>([
  [{}],
  [{ status: 'active', planActive: true }, 'ok', 'team.ACTIVE'],
  [{ status: 'trialing', planActive: true }, 'ok', 'team.ACTIVE'],
  [{ status: 'active' }, 'attention', 'clients.table.PENDING'],
  [{ status: 'activeGuest' }, 'neutral', 'clients.table.INVITE'],
  [{ status: 'activeGuest', pendingInvitation: true }, 'neutral', 'clients.clientside.information.NOACCESS'],
  [
    { status: 'active', planActive: true, cancel_at_period_end: true, current_period_end: tomorrow },
    'attention',
    'clients.table.FINISH',
    tomorrow,
  ],
  [
    { status: 'active', cancel_at_period_end: true, current_period_end: yesterday },
    'error',
    'clients.table.WHEN',
    yesterday,
  ],
  [
    {
      ...{ status: 'trialing', cancel_at_period_end: true },
      ...{ planStartsAt: tomorrow, current_period_end: tomorrow },
    },
    'attention',
    'clients.table.UNBEGUN',
  ],
  [
    { status: 'canceled', current_period_end: tomorrow, ended_at: yesterday },
    'error',
    'clients.table.WHEN',
    yesterday,
  ],
  [{ status: 'canceled', current_period_end: yesterday }, 'attention', 'canceled'],
  [{ status: 'incomplete_expired' }, 'error', 'clients.table.PAYEXPIRED'],
  [{ status: 'incomplete' }, 'error', 'clients.table.PAYINCOMPLETE'],
  [{ status: 'past_due', planActive: true }, 'error', 'clients.table.ERROR'],
  [{ status: 'paused', ended_at: yesterday }, 'attention', 'paused'],
])('a client with %j is shown as %s %s %s', (plan, look, text, date) => {
  // The optional chaining turns a missing status into three undefined values, which match a row
  // without expectations.
  const status = clientStatus({ professionalId: 'ann', ...plan }, now)
  expect([status?.look, status?.text, status?.date]).toEqual([look, text, date])
})

// Only the first row is true: it has a subscription that isn't set to end. Taking away the
// subscription, setting the end or cancelling each makes it false.
test.each<[Partial<ClientSubscriptionData>, boolean]>([
  [{ status: 'trialing', stripeSubscription: 'sub' }, true],
  [{ status: 'active', stripeSubscription: 'sub', cancel_at_period_end: true }, false],
  [{ status: 'active' }, false],
  [{ status: 'canceled', stripeSubscription: 'sub' }, false],
])('ending the plan of a client with %j has to be asked: %s', (plan, asked) => {
  expect(hasRunningPlan({ professionalId: 'ann', ...plan })).toBe(asked)
})
