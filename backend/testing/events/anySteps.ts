import { beforeEach, expect, vi } from 'vitest'
import { shop } from './world'

export const errors = vi.spyOn(console, 'error')
beforeEach(() => void errors.mockClear())

export type Draw = ReturnType<typeof drawsFrom>

/** Random choices that are always the same for the same seed. */
export function drawsFrom(seed: number) {
  return <Item>(items: Item[]): Item => {
    seed = (Math.imul(seed, 1664525) + 1013904223) >>> 0
    return items[Math.floor((seed / 2 ** 32) * items.length)]!
  }
}

/**
 * Takes `count` random steps. Checks that no call and no job fails, and that the rules hold after each step for what
 * `look` returns.
 */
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
    // A step may be refused, or find nothing to work with. That is no failure.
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
