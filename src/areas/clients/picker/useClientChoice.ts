/*
 * Turns moves in a two-column client picker into a new value of the caller's `choice` ref. Each
 * new value feeds the arguments of a live subscription, and a watcher writes the answer back where
 * only the backend knows the people or the number.
 */
import { computed, ref, watch, type Ref } from 'vue'
import { useSubscription } from '@/shell/live'
import { choiceOf, idsOf, including, named, without, type ClientChoice, type Person } from './choice'

export const firstPage = 12
const pageStep = 2

type Side = 'available' | 'chosen'

/**
 * The people of one side are listed in the choice. The other side is everybody else, sent by the backend page by
 * page. "Add all" only swaps the sides.
 */
export function useClientChoice(choice: Ref<ClientChoice>, professional: () => string) {
  // Kept apart from `tags`, because the picker can be in tag mode before any tag is chosen.
  const byTag = ref(choice.value.tags.length > 0)
  const searches = ref<Record<Side, string>>({ available: '', chosen: '' })
  const limit = ref(firstPage)

  const restSide = computed((): Side => (choice.value.inverseSearch ? 'chosen' : 'available'))
  const restSearch = computed(() => (byTag.value ? '' : searches.value[restSide.value].trim()))
  // In tag mode `people` is itself filled from the answer, so its ids are not sent; otherwise the
  // query would depend on its own result.
  const rest = useSubscription(() => [
    'allClientsGeneric',
    {
      _limit: limit.value,
      _search: restSearch.value,
      _selectedIds: byTag.value ? [] : idsOf(choice.value.people),
      _tags: choice.value.tags,
      _inverseSearch: choice.value.inverseSearch,
      _professional: professional(),
    },
  ])
  const page = computed((): Person[] => rest.page('Clients'))

  // Only clearing the search returns to the first page; going from one search to another keeps the
  // limit.
  watch(restSearch, (search) => search || (limit.value = firstPage))
  watch(
    () => (rest.loading.value ? undefined : ([page.value, rest.count('clientsAllCount')] as const)),
    (arrived) => {
      // While loading there is nothing to copy. Under a name search the count is not taken over
      // for an inverse choice, and a plain list of names is counted by `move`.
      if (!arrived) return
      const [people, count] = arrived
      if (choice.value.tags.length > 0) change({ people, count })
      else if (choice.value.inverseSearch && !restSearch.value) change({ count })
    },
  )

  function change(fields: Partial<ClientChoice>) {
    choice.value = { ...choice.value, ...fields }
  }

  function peopleOn(side: Side): Person[] {
    if (side !== restSide.value) return named(choice.value.people, searches.value[side])
    // A client who was just moved disappears from this side at once, before the backend has sent the new page.
    const listed = new Set(idsOf(choice.value.people))
    return page.value.filter(({ _id }) => !listed.has(_id))
  }

  function move(from: Side, person: Person) {
    // Moving from the loaded side lists the person, moving from the listed side strikes them off.
    // `moved` is 0 if the list keeps its length, so a repeated click doesn't count twice. With 3
    // left out and 40 chosen, moving one more out gives 4 and 39.
    const people = (from === restSide.value ? including : without)(choice.value.people, person)
    const moved = Math.abs(people.length - choice.value.people.length)
    change({ people, count: choice.value.count + (from === 'available' ? moved : -moved) })
  }

  function moveAll(from: Side) {
    searches.value = { available: '', chosen: '' }
    // An empty listed side has nothing to move. Resetting anyway would set the count to 0,
    // possibly without a new answer to correct it.
    if (from === restSide.value || choice.value.people.length > 0)
      choice.value = { ...choiceOf(), inverseSearch: from === 'available' }
  }

  function more(side: Side) {
    // A page shorter than the limit was the last one. With 12 people at a limit of 12, the limit
    // becomes 14.
    if (side === restSide.value && page.value.length >= limit.value) limit.value += pageStep
  }

  function switchTo(tags: boolean) {
    byTag.value = tags
    choice.value = choiceOf()
  }

  // The count is 0 until the watcher receives the answer for these tags.
  const chooseTags = (tags: string[]) => (choice.value = { ...choiceOf(), tags })

  return { byTag, searches, restSide, rest, peopleOn, move, moveAll, more, switchTo, chooseTags }
}
