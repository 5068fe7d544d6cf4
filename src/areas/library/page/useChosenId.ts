import { ref, watch, type Ref } from 'vue'

/** What is picked in a `<LibraryChoice>`. The model `chosen` has its item while the list does: a search can put it out of sight. */
export function useChosenId<Item extends { _id: string }>(
  chosen: Ref<Item | undefined>,
  listed: () => readonly Item[],
  current?: string,
): Ref<string | undefined> {
  const chosenId = ref(chosen.value?._id ?? current)
  watch(
    () => listed().find(({ _id }) => _id === chosenId.value),
    (item) => (chosen.value = item),
  )
  return chosenId
}
