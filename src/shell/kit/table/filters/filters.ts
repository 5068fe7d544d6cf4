import type { AppliedFilter } from '@/records'

/** One block of the filter drawer. */
export type FilterEntry =
  | {
      type: 'options'
      field: string
      label: string
      options: FilterOption[]
      multi?: boolean
      /** Adds a search, for options that may become many. */
      searchable?: boolean
    }
  /** The members of the team. */
  | { type: 'owner'; field: string; multi?: boolean }
  | { type: 'dateRanges'; field: string; label?: string }
  | { type: 'pricesRanges'; field: string; min?: number; max?: number }

interface FilterOption {
  label: string
  value: string
  /** Ticked from the start. */
  checked?: boolean
}

/** What is chosen in a block of the drawer, whether or not it has been applied. */
interface Choice {
  ticked: string[]
  startDate: string
  endDate: string
  amounts: [number, number]
}

/** The choices by the `field` of their block. */
export type Choices = Record<string, Choice>

export function untouched(entries: FilterEntry[]): Choices {
  const choices = cleared(entries)
  for (const entry of entries) {
    if (entry.type !== 'options') continue
    choices[entry.field]!.ticked = entry.options.filter(({ checked }) => checked).map(({ value }) => value)
  }
  return choices
}

export function cleared(entries: FilterEntry[]): Choices {
  return Object.fromEntries(
    entries.map((entry) => [entry.field, { ticked: [], startDate: '', endDate: '', amounts: bounds(entry) }]),
  )
}

function bounds(entry: FilterEntry): [number, number] {
  return entry.type === 'pricesRanges' ? [entry.min ?? -5000, entry.max ?? 5000] : [0, 0]
}

/** The filters to apply, in the order of the drawer. Blocks without a choice have none. */
export function appliedFilters(entries: FilterEntry[], choices: Choices): AppliedFilter[] {
  return entries.flatMap((entry) => {
    const values = valuesOf(entry, choices[entry.field]!)
    return values === undefined ? [] : [{ field: entry.field, values }]
  })
}

function valuesOf(entry: FilterEntry, choice: Choice): AppliedFilter['values'] | undefined {
  const { ticked, startDate, endDate, amounts } = choice
  switch (entry.type) {
    case 'options':
    case 'owner':
      return entry.multi === false ? ticked[0] : ticked.length > 0 ? ticked : undefined
    case 'dateRanges':
      return startDate || endDate ? { startDate, endDate } : undefined
    case 'pricesRanges': {
      // An end of the slider that wasn't moved means "no limit": larger amounts must stay in the list.
      const [min, max] = bounds(entry)
      const [low, high] = amounts
      if (low === min && high === max) return undefined
      return { ...(low > min && { $gte: low }), ...(high < max && { $lte: high }) }
    }
  }
}
