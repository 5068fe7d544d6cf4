import { beforeEach, expect, vi } from 'vitest'
import { shop } from './world'

export const errors = vi.spyOn(console, 'error')
beforeEach(() => void errors.mockClear())

export type Draw = ReturnType<typeof drawsFrom>

/** The same for the same seed: a small generator with a full period. */
export function drawsFrom(seed: number) {
  return <Item>(items: Item[]): Item => {
    seed = (Math.imul(seed, 1664525) + 1013904223) >>> 0
    return items[Math.floor((seed / 2 ** 32) * items.length)]!
  }
}

/** People take so many steps, in any order. No call and no job fails, and after each step the rules hold for what `look` sees. */
export async function expectAlways<Seen>(
  draw: Draw,
  count: number,
  steps: Record<string, () => unknown>,
  look: () => Seen | Promise<Seen>,
  rules: Record<string, (seen: Seen, before: Seen, step: string) => boolean>,
): Promise<void> {
  const done: string[] = []
  let before = await look()
  while (count-- > 0) {
    const step = draw(Object.keys(steps))
    // What isn't possible now is refused, or there is nothing to do it with.
    const refusal = await Promise.resolve()
      .then(steps[step])
      .then(
        () => '',
        ({ message }) => message,
      )
    done.push(refusal ? `${step} (${refusal})` : step)
    await shop.backend.moveClock({ minutes: 1 })
    expect(errors, done.join(', ')).not.toHaveBeenCalled()
    const seen = await look()
    const broken = Object.keys(rules).filter((rule) => !rules[rule]!(seen, before, step))
    expect(broken, done.join(', ')).toEqual([])
    before = seen
  }
}
