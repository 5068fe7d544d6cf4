import { computed, reactive, type ComputedRef } from 'vue'
import type { CollectionName, PublicationName, Records } from '@/records'
import { useSubscription, type LiveSubscription, type Wanted } from '@/shell/live'

interface Page {
  search: string
  limit: number
}

/** What a `<LibraryChoice>` lists. */
export interface LibraryPages<Item> {
  page: Page
  list: LiveSubscription
  items: ComputedRef<Item[]>
  total: ComputedRef<number>
  more(): void
}

/** The items of a library that is searched, and grows on request. `counter` is the number that its publication sends. */
export function useLibraryPages<Name extends CollectionName, P extends PublicationName>(
  [name, counter]: [name: Name, counter: string],
  wanted: (page: Page) => Wanted<P>,
  step = 10,
): LibraryPages<Records[Name]> {
  const page = reactive({ search: '', limit: step })
  const list = useSubscription(() => wanted(page))
  return {
    page,
    list,
    items: computed(() => list.page(name)),
    total: computed(() => list.count(counter)),
    more: () => (page.limit += step),
  }
}
