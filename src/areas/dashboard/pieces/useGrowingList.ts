import { computed, shallowRef } from 'vue'
import { useAction, useQuestion, type usePagedQuestion } from '@/shell/kit'

export type List<Row> = ReturnType<typeof usePagedQuestion<unknown, Row>>

/** A list whose "see more" loads the whole list again with a higher limit. The limit stays when `about` changes. */
export function useGrowingList<About, Row>(
  about: () => About,
  ask: (about: About, limit: number) => Promise<{ items: Row[]; total: number }>,
  { limit, step }: { limit: number; step: number },
): List<Row> {
  const question = useQuestion(about, async (subject) => shallowRef(await ask(subject, limit)))
  const shown = computed(() => question.answer.value?.value)

  const more = useAction(async () => {
    // If `about` changes meanwhile, the late answer goes to the old list, which isn't shown any more.
    const list = question.answer.value
    if (!list || question.loading.value) return
    list.value = await ask(about(), limit + step)
    limit += step
  })

  return {
    ...question,
    answer: computed(() => shown.value?.items),
    total: computed(() => shown.value?.total),
    hasMore: computed(() => !!shown.value && shown.value.items.length < shown.value.total),
    more,
  }
}
