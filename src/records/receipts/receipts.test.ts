import { expect, it } from 'vitest'
import { receiptMoment, receiptSubtotal, receiptTotal } from '.'

/**
 * The tax of 21 must leave the results untouched, as the prices include it.
 */
const linesOf = (text: string) =>
  text.split(' + ').map((line) => {
    const [quantity = '', price = ''] = line.split(' x ')
    return { name: 'Session', quantity, price, tax: '21' }
  })

// An empty discount counts as 0. Half of 2.01 is 100.5 cents, which rounds up to 1.01; 12.5 per
// cent off 80 leaves 8000 × 8750 / 10000 = 7000 cents.
it.each([
  ['2 x 10.00 + 1 x 5.50', '', 25.5, 25.5],
  ['2 x 10.00 + 1 x 5.50', '10', 25.5, 22.95],
  ['3 x 0.1', '', 0.3, 0.3],
  ['1 x 0.1 + 1 x 0.2', '0', 0.3, 0.3],
  ['1 x 2.01', '50', 2.01, 1.01],
  ['1 x 80', '12.5', 80, 70],
  ['4 x 19.99', '100', 79.96, 0],
])('%s less "%s" per cent: subtotal %d, total %d', (lines, value, subtotal, total) => {
  const receipt = { products: linesOf(lines), disscount: { name: '', value } }
  expect([receiptSubtotal(receipt), receiptTotal(receipt)]).toEqual([subtotal, total])
})

it('adds the one tax of an old receipt to its subtotal', () => {
  expect(receiptSubtotal({ products: linesOf('2 x 50'), tax: { value: '21' } })).toBe(121)
})

// Noon in Auckland's summer is 23:00 UTC of the day before, so midnight UTC of the chosen day is
// taken instead.
it.each([
  ['Pacific/Honolulu', '22:00'],
  ['Europe/Madrid', '11:00'],
  ['Pacific/Auckland', '00:00'],
])('shows a day that was chosen in %s as that day', (zone, time) => {
  expect(receiptMoment(zone, '2026-12-26').toISOString()).toBe(`2026-12-26T${time}:00.000Z`)
})
