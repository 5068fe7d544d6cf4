import { expect, test } from 'vitest'
import type { SessionState } from '@/records/booking'
import { nextStep, type NextStep } from './nextStep'

const session = { public: true, isBooked: false, isWaiting: false, limit: '2', attending: 1 }
const online = { sessionType: 'online', joinURL: 'https://x.test' } as const
const [booked, full, inPerson] = [{ isBooked: true }, { attending: 2 }, { sessionType: 'face2face' }]

test.each<[object, SessionState, object, NextStep]>([
  [{}, 'FUTURE', {}, 'book'],
  [{ limit: '' }, 'FUTURE', {}, 'book'],
  [full, 'FUTURE', {}, 'queueUp'],
  [{ ...full, isWaiting: true }, 'FUTURE', {}, 'queueDown'],
  [full, 'FUTURE', { isBookingOpen: false }, 'closed'],
  [booked, 'ABOUTSTART', {}, 'cancel'],
  [booked, 'CURRENTLY', {}, 'join'],
  [{ ...booked, ...inPerson }, 'CURRENTLY', {}, 'rate'],
  [booked, 'PAST', {}, 'rate'],
  [booked, 'PAST', { isRating: true }, 'save'],
  [{ public: false, ...inPerson }, 'CURRENTLY', {}, 'join'],
  [{ public: false }, 'FUTURE', {}, 'rate'],
])('%j, %s, %j: %s', (about, state, moment, step) => {
  const usual = { state, isBookingOpen: true, isRating: false }
  expect(nextStep({ ...session, ...online, ...about }, { ...usual, ...moment })).toBe(step)
})
