import { computed, reactive, shallowRef, type Ref } from 'vue'
import { openDialog, type Chip } from '@/shell/kit'
import { getAppliedLanguage } from '@/shell/language'
import { caller, useSubscription } from '@/shell/live'
import { toggled } from './categories'
import { creatorsAsked, type ExerciseFilter } from './filter'

/** How long typing has to pause before a search begins, in milliseconds. */
export const searchPause = 600

export type ExerciseSearch = ReturnType<typeof useExerciseSearch>['search']

/** Searches exercises by text and filter, for the library's page and the dialog to pick exercises. */
export function useExerciseSearch(text: Ref<string>, part: () => { limit: number; skip: number }) {
  const filter = shallowRef<ExerciseFilter>({ tags: [], logic: 'or', creators: [] })

  const list = useSubscription(() => {
    const { tags, logic, creators, withoutPlatform } = filter.value
    const { platform, owners } = withoutPlatform ? { platform: false, owners: [] } : creatorsAsked(creators)
    const { limit, skip } = part()
    return [
      'allExercises',
      limit,
      text.value,
      platform,
      tags,
      logic,
      getAppliedLanguage(),
      skip,
      owners,
      false,
    ]
  })

  /** The chosen tags. While something is typed, the user's own tags that contain the text or are chosen. */
  const chips = computed(() => {
    const chosen = filter.value.tags
    const typed = text.value.toLowerCase()
    const own = caller().professional?.exerciseTags ?? []
    const matching = own.filter((tag) => chosen.includes(tag) || tag.toLowerCase().includes(typed))
    return (typed ? matching : chosen).map((tag): Chip => ({
      id: tag,
      name: tag,
      selected: chosen.includes(tag),
      rightElement: { type: 'icon', value: 'close' },
    }))
  })

  function narrow(next: ExerciseFilter): void {
    filter.value = next
    text.value = ''
  }

  async function openFilter(): Promise<void> {
    const applied = await openDialog(() => import('./filterExerciseModal.vue'), { filter: filter.value })
    if (applied) narrow(applied)
  }

  const search = reactive({
    filter,
    chips,
    items: computed(() => list.page('Exercises')),
    total: computed(() => list.count('exerciseAllCount')),
    toggleTag: (tag: string) => narrow({ ...filter.value, tags: toggled(filter.value.tags, tag) }),
    openFilter,
  })
  return { list, search }
}
