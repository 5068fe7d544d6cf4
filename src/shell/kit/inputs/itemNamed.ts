import { getRegex } from '@/records'

/** The item whose whole name was typed instead of chosen; `undefined` if several items have that name. */
export function itemNamed<Item extends { name: string }>(items: Item[], typed: string): Item | undefined {
  const text = typed.trim()
  const found = text ? items.filter(({ name }) => getRegex(text, true).test(name.trim())) : []
  return found.length === 1 ? found[0] : undefined
}
