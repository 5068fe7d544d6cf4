import { refDebounced } from '@vueuse/core'
import { computed, reactive, ref, watch } from 'vue'
import type { LiveSubscription } from '@/shell/live'
import { idsOf, including, named, without, type ClientChoice, type Person } from './choice'

export type Side = 'available' | 'chosen'

/** Who is meant. A browser never holds all clients, so two of the three modes only describe them. */
export interface Picked {
  mode: 'names' | 'allBut' | 'tags'
  /** The chosen clients or, with `allBut`, those who are left out. */
  listed: Person[]
  /** Ids. */
  tags: string[]
  andOr: 'or' | 'and'
}

export interface Page extends Omit<Picked, 'listed'> {
  limit: number
  search: string
  /** The ids of clients whom the picker lists already. They may be among the answer. */
  listed: string[]
}

/** How many people a column shows at first. */
export const firstPage = 12

export type PickerState = ReturnType<typeof useClientPicker>

/**
 * Available and chosen clients, side by side. One side is listed in the choice; the other holds all remaining clients
 * and is loaded page by page. The count has a subscription of its own, which a search doesn't change.
 */
export function useClientPicker(
  subscribe: (page: () => Page) => LiveSubscription,
  {
    pageSizes = { available: firstPage, chosen: firstPage },
    before,
  }: { pageSizes?: Record<Side, number>; before?: ClientChoice } = {},
) {
  const nobody = (mode: Picked['mode']): Picked => ({ mode, listed: [], tags: [], andOr: 'or' })
  const choice = ref(before ? pickedBefore(before) : nobody('names'))
  const searches = ref({ available: '', chosen: '' })
  const limits = ref({ ...pageSizes })

  const restSide = computed((): Side => (choice.value.mode === 'allBut' ? 'chosen' : 'available'))
  const search = refDebounced(
    computed(() => searches.value[restSide.value].trim()),
    300,
  )
  watch(search, () => (limits.value = { ...pageSizes }))

  const leftOut = computed(() => (choice.value.mode === 'allBut' ? choice.value.listed.length : 0))
  const whole = subscribe(() => {
    return { ...choice.value, limit: firstPage + leftOut.value, search: '', listed: [] }
  })
  const rest = subscribe(() => {
    const listed = idsOf(choice.value.listed)
    // One client more than needed tells whether there are further ones.
    const limit = limits.value[restSide.value] + listed.length + 1
    return { ...nobody(choice.value.mode), limit, search: search.value, listed }
  })

  function unlisted(clients: LiveSubscription): Person[] {
    const listed = new Set(idsOf(choice.value.listed))
    return clients.page('Clients').filter(({ _id }) => !listed.has(_id))
  }

  const peopleOn = (side: Side) =>
    side === restSide.value ? unlisted(rest) : named(choice.value.listed, searches.value[side])

  const count = computed(() => {
    const { mode, listed, tags } = choice.value
    if (mode === 'names') return listed.length
    return mode === 'tags' && tags.length === 0 ? 0 : whole.count('clientsAllCount') - leftOut.value
  })

  function start(mode: Picked['mode']): void {
    choice.value = nobody(mode)
    searches.value = { available: '', chosen: '' }
    limits.value = { ...pageSizes }
  }

  function move(from: Side, person: Person): void {
    choice.value.listed = (from === restSide.value ? including : without)(choice.value.listed, person)
  }

  const hasMore = (side: Side) => peopleOn(side).length > limits.value[side]

  const byTag = computed({
    get: () => choice.value.mode === 'tags',
    set: (tags) => start(tags ? 'tags' : 'names'),
  })

  return reactive({
    choice,
    byTag,
    searches,
    limits,
    count,
    /** All chosen clients if the choice lists them, otherwise only the first ones. */
    chosen: computed(() => {
      if (choice.value.mode === 'names') return choice.value.listed
      return count.value > 0 ? unlisted(whole) : []
    }),
    /** The number on show is not yet that of the choice. */
    counting: computed(() => choice.value.mode !== 'names' && whole.loading.value),
    whole: () => whole,
    isLoading: (side: Side) => side === restSide.value && rest.loading.value,
    peopleOn,
    hasMore,
    more: (side: Side) => hasMore(side) && (limits.value[side] += pageSizes[side]),
    start,
    move,
  })
}

function pickedBefore({ people, inverseSearch, tags }: ClientChoice): Picked {
  if (tags.length > 0) return { mode: 'tags', listed: [], tags, andOr: 'or' }
  return { mode: inverseSearch ? 'allBut' : 'names', listed: people, tags, andOr: 'or' }
}
