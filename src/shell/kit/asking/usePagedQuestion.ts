import { computed, shallowRef, type ComputedRef } from 'vue'
import { useAction, type Action } from '../forms/useAction'
import { useQuestion, type QuestionState } from './useQuestion'

export interface AskedByPage<Item> extends QuestionState<Item[]> {
  /** The number of items on all pages, if the backend tells it. */
  total: ComputedRef<number | undefined>
  hasMore: ComputedRef<boolean>
  /** Adds the next page. If that fails, the list stays as it is. */
  more: Action
}

type Page<Item> = Item[] | { items: Item[]; total?: number }

/**
 * A list that grows by a button "see more", which `<Loaded>` draws. It starts again when the value of `about`
 * changes.
 *
 *     const foods = usePagedQuestion(() => search.value, (search, page) => qvCall('…', { search, ...page }))
 */
export function usePagedQuestion<About, Item>(
  about: () => About | undefined,
  ask: (about: About, page: { skip: number; limit: number }, last: unknown) => Promise<Page<Item>>,
  { limit = 20 } = {},
): AskedByPage<Item> {
  interface List {
    subject: About
    key: string
    items: Item[]
    total?: number
    hasMore: boolean
  }

  async function longer(list: List): Promise<List> {
    const page = await ask(list.subject, { skip: list.items.length, limit }, list.items.at(-1))
    const { items: added, total } = Array.isArray(page) ? { items: page, total: undefined } : page
    const items = [...list.items, ...added]
    const hasMore = total === undefined ? added.length >= limit : added.length > 0 && items.length < total
    return { ...list, items, total, hasMore }
  }

  const question: QuestionState<{ value: List }> = useQuestion(about, async (subject) => {
    const key = JSON.stringify(subject)
    // A refresh loads as many pages as the user had opened.
    const wanted = shown.value?.key === key ? shown.value.items.length : 0
    let list = await longer({ subject, key, items: [], hasMore: true })
    while (list.hasMore && list.items.length < wanted) list = await longer(list)
    return shallowRef(list)
  })
  const shown = computed(() => question.answer.value?.value)

  const more = useAction(async () => {
    // If the list has started again meanwhile, a late page is added to the old list, which is no longer shown.
    const list = question.answer.value
    if (list?.value.hasMore && !question.loading.value) list.value = await longer(list.value)
  })

  return {
    ...question,
    answer: computed(() => shown.value && withoutRepeats(shown.value.items)),
    total: computed(() => shown.value?.total),
    hasMore: computed(() => shown.value?.hasMore ?? false),
    more,
  }
}

/** Removes repeated items. A record added between two requests moves the last item of one page to the next page. */
function withoutRepeats<Item>(items: Item[]): Item[] {
  return [...new Map(items.map((item, place) => [(item as { _id?: string })._id ?? place, item])).values()]
}
