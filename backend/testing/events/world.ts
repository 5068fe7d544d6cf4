import { afterEach, beforeEach, expect, test } from 'vitest'
import { openShop } from '../shop'
import { beginAt } from '../today'

beginAt(new Date('2042-03-10T18:00Z'))

export let shop: Awaited<ReturnType<typeof openShop>>
beforeEach(async () => void (shop = await openShop()))
afterEach(() => shop.backend.stop())

export const eva = () => shop.clientOf('eva')
export const days = (count: number) => shop.backend.moveClock({ days: count })

/** What happens in one area, and what people then expect of another. */
export function expectAfterwards(
  rows: [event: string, then: string, happens: () => Promise<unknown>, expected: unknown][],
): void {
  test.each(rows)('when %s, %s', async (_event, _then, happens, expected) => {
    expect(await happens()).toEqual(expected)
  })
}
