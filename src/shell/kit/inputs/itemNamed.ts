import { getRegex } from '@/records'

/** Whom or what somebody means who types a whole name without choosing it. Two of the same name can't be told apart. */
export function itemNamed<Item extends { name: string }>(items: Item[], typed: string): Item | undefined {
  const text = typed.trim()
  const found = text ? items.filter(({ name }) => getRegex(text, true).test(name.trim())) : []
  return found.length === 1 ? found[0] : undefined
}
