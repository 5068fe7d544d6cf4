import { expect, test } from 'vitest'
import type { SessionState } from '@/records/booking'
import { nextStep, type NextStep } from './nextStep'

const session = { public: true, isBooked: false, isWaiting: false }
const online = { sessionType: 'online', joinURL: 'https://x.test' } as const
const [booked, inPerson] = [{ isBooked: true }, { sessionType: 'face2face' }]
const full = { obstacle: 'session-full' }

test.each<[object, SessionState, object, NextStep]>([
  [{}, 'FUTURE', {}, 'book'],
  [{}, 'FUTURE', full, 'queueUp'],
  [{ isWaiting: true }, 'FUTURE', full, 'queueDown'],
  [{}, 'FUTURE', { obstacle: 'booking-closed' }, 'closed'],
  [booked, 'ABOUTSTART', {}, 'cancel'],
  [booked, 'CURRENTLY', {}, 'join'],
  [{ ...booked, ...inPerson }, 'CURRENTLY', {}, 'rate'],
  [booked, 'PAST', {}, 'rate'],
  [booked, 'PAST', { isRating: true }, 'save'],
  [{ public: false, ...inPerson }, 'CURRENTLY', {}, 'join'],
  [{ public: false }, 'FUTURE', {}, 'rate'],
])('%j, %s, %j: %s', (about, state, moment, step) => {
  const usual = { state, obstacle: undefined, isRating: false }
  expect(nextStep({ ...session, ...online, ...about }, { ...usual, ...moment })).toBe(step)
})
