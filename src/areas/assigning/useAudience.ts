import { refDebounced } from '@vueuse/core'
import { computed, reactive, ref, watch } from 'vue'
import { idsOf, including, named, without, type Person } from '@/areas/clients'
import type { LiveSubscription } from '@/shell/live'

export type Side = 'available' | 'chosen'

/** Who is meant. A browser never holds all clients, so two of the three modes only describe them. */
export interface Choice {
  mode: 'names' | 'allBut' | 'tags'
  /** The chosen, or those who are left out. */
  listed: Person[]
  /** Ids. */
  tags: string[]
  andOr: 'or' | 'and'
}

export interface Page extends Pick<Choice, 'tags' | 'andOr'> {
  limit: number
  search: string
}

/** How many clients a confirmation mentions by name. */
export const mostNamed = 9

export type Audience = ReturnType<typeof useAudience>

/**
 * Available and chosen clients, side by side. One side is listed in the choice; the other holds all remaining clients
 * and is loaded page by page. The count has a subscription of its own, which a search doesn't change.
 */
export function useAudience(
  subscribe: (page: () => Page) => LiveSubscription,
  pageSizes: Record<Side, number>,
) {
  const nobody = (mode: Choice['mode']): Choice => ({ mode, listed: [], tags: [], andOr: 'or' })
  const choice = ref(nobody('names'))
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
    const { tags, andOr } = choice.value
    return { limit: mostNamed + leftOut.value, search: '', tags, andOr }
  })
  const rest = subscribe(() => {
    // Listed clients may be among the answer, and one client more than needed tells whether there are further ones.
    const limit = limits.value[restSide.value] + choice.value.listed.length + 1
    return { limit, search: search.value, tags: [], andOr: 'or' }
  })

  function unlisted(clients: LiveSubscription): Person[] {
    const listed = new Set(idsOf(choice.value.listed))
    return clients.page('Clients').filter(({ _id }) => !listed.has(_id))
  }

  const allOn = (side: Side) =>
    side === restSide.value ? unlisted(rest) : named(choice.value.listed, searches.value[side])

  const count = computed(() => {
    const { mode, listed, tags } = choice.value
    if (mode === 'names') return listed.length
    return mode === 'tags' && tags.length === 0 ? 0 : whole.count('clientsAllCount') - leftOut.value
  })

  function start(mode: Choice['mode']): void {
    choice.value = nobody(mode)
    searches.value = { available: '', chosen: '' }
    limits.value = { ...pageSizes }
  }

  function move(from: Side, person: Person): void {
    choice.value.listed = (from === restSide.value ? including : without)(choice.value.listed, person)
  }

  const hasMore = (side: Side) => allOn(side).length > limits.value[side]

  const byTag = computed({
    get: () => choice.value.mode === 'tags',
    set: (tags) => start(tags ? 'tags' : 'names'),
  })

  return reactive({
    choice,
    byTag,
    searches,
    count,
    /** All chosen clients if the choice lists them, otherwise only the first ones. */
    chosen: computed(() => (choice.value.mode === 'names' ? choice.value.listed : unlisted(whole))),
    /** The number on show is not yet that of the choice. */
    counting: computed(() => choice.value.mode !== 'names' && whole.loading.value),
    whole: () => whole,
    isLoading: (side: Side) => side === restSide.value && rest.loading.value,
    peopleOn: (side: Side) => allOn(side).slice(0, limits.value[side]),
    hasMore,
    more: (side: Side) => hasMore(side) && (limits.value[side] += pageSizes[side]),
    start,
    move,
  })
}
