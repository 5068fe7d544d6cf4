// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest'
import { showsAnnouncement } from './announcements'

vi.mock('@/shell/live', () => ({ isProfessional: () => true }))
// The width is global to the window, so a narrow row would otherwise carry over into later tests.
afterEach(() => openWindow(1440))

function openWindow(width: number): void {
  window.innerWidth = width
  // Assigning `innerWidth` fires no event, so listeners learn of the new width only through this
  // one.
  window.dispatchEvent(new Event('resize'))
}

/**
 * 1e6 ms is nearly 17 minutes ahead, so the banner can't end during the run.
 */
const soon = new Date(Date.now() + 1e6)
const banner = { _id: 'a', type: 'banner', endDate: soon, routes: ['clients'] }
const on = (name: string, query = {}) => ({ name, query })

// At 767 pixels the banner's `routes` are ignored: listed for `clients`, it shows only on
// `dashboardProfessional`.
test.each([
  [1440, [banner], on('clients'), true],
  [1440, [banner], on('dashboardProfessional'), false],
  [1440, [banner], on('clients', { promoCode: 'x' }), false],
  [1440, [{ _id: 'b', type: 'banner' }], on('agenda'), true],
  [1440, [{ ...banner, endDate: new Date(0) }], on('clients'), false],
  [1440, [{ ...banner, type: 'news' }], on('clients'), false],
  [767, [banner], on('clients'), false],
  [767, [banner], on('dashboardProfessional'), true],
])('%s pixels wide, %o on %o', (width, campaigns, route, shown) => {
  openWindow(width)
  expect(showsAnnouncement(campaigns, route)).toBe(shown)
})
