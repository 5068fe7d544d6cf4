// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { newsOf, qvLayout } from './qvLayout'

test('listeners hear their own event, in the order in which they came', () => {
  const heard: string[] = []
  const first = () => heard.push('first')
  const second = () => heard.push('second')
  const other = vi.fn()
  qvLayout.addEventListener('drawer', first)
  qvLayout.addEventListener('drawer', second)
  qvLayout.addEventListener('invoice', other)
  qvLayout.emitEvent({ event: 'drawer' })
  qvLayout.removeEventListener('drawer', first)
  // Nobody ever registered under this name, so there is no list to filter; the call must pass
  // without creating one or throwing.
  qvLayout.removeEventListener('nobody listens', first)
  qvLayout.emitEvent({ event: 'drawer' })
  expect(heard).toEqual(['first', 'second', 'second'])
  expect(other).not.toHaveBeenCalled()
})

test('only what is new about an event is passed on', () => {
  const [then, now] = [new Date(1), new Date(2)]
  const before = [{ _id: 'a', event: 'invoice', payload: 1, updatedAt: then }]
  const fresh = { _id: 'b', event: 'drawer', updatedAt: now }
  // Same `event` as before: only `updatedAt` differs, so the whole record is dropped, however new
  // its date.
  const touched = { ...before[0]!, updatedAt: now }
  const renamed = { ...before[0]!, event: 'drawer' }
  expect(newsOf([touched, fresh], before)).toEqual([{ event: 'drawer', updatedAt: now }])
  // `payload` and `updatedAt` equal the known ones and are left out. `_id` serves only to find the
  // earlier record.
  expect(newsOf([renamed], before)).toEqual([{ event: 'drawer' }])
})
