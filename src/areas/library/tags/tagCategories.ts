import { getRegex } from '@/records'
import type { Chip } from '@/shell/kit'

/** A tag's text, or a person with a picture. */
export type TagItem = string | Pick<Chip, 'id' | 'name' | 'leftElement'>

export interface TagCategory {
  /** Also tells the host which category is meant. */
  title: string
  items: readonly TagItem[]
  /** The ids of the selected items; a tag's id is its text. */
  selectedItems: readonly string[]
  /** How many are selected, unless given. */
  selectedCount?: number
  /** Has a search however few its items. */
  forceSearch?: boolean
  /** Offers to create what no category has. */
  canCreate?: boolean
  /** Offers to select what another category has. */
  canAdd?: boolean
  /** Says so when what is looked for is selected in another category. */
  showMatchTag?: boolean
  /** People create the tags of this category themselves, so it begins empty. */
  createTag?: boolean
}

const manyItems = 50

export const isSearchable = ({ items, forceSearch }: TagCategory) =>
  items.length >= manyItems || !!forceSearch

export function chipsOf({ items, selectedItems }: TagCategory): Chip[] {
  return items
    .map((item) => (typeof item === 'string' ? { id: item, name: item } : item))
    .map((chip) => ({ ...chip, selected: selectedItems.includes(chip.id) }))
}

export type Miss =
  | { says: 'empty' | 'noMatch' | 'create' }
  | { says: 'selectedElsewhere' | 'add'; tag: Chip; category: string }

/** What to say when a search finds nothing in its own category. */
export function missOf(search: string, own: TagCategory, all: readonly TagCategory[]): Miss {
  if (!search.trim()) return { says: 'empty' }
  const whole = getRegex(search.trim(), true)
  for (const category of all) {
    const tag = chipsOf(category).find(({ id }) => whole.test(id))
    if (!tag) continue
    const isSelected = category.selectedItems.some((id) => whole.test(id))
    if (isSelected ? !own.showMatchTag : !own.canAdd) return { says: 'noMatch' }
    return { says: isSelected ? 'selectedElsewhere' : 'add', tag, category: category.title }
  }
  return { says: own.canCreate ? 'create' : 'noMatch' }
}
