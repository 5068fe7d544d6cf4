import { ref, watch, type Ref } from 'vue'

/** The id that is chosen in a `<LibraryChoice>`. `chosen` has its item while that is listed: a search may hide it. */
export function useChosenId<Item extends { _id: string }>(
  chosen: Ref<Item | undefined>,
  listed: Readonly<Ref<readonly Item[]>>,
  current?: string,
): Ref<string | undefined> {
  const chosenId = ref(chosen.value?._id ?? current)
  watch(
    () => listed.value.find(({ _id }) => _id === chosenId.value),
    (item) => (chosen.value = item),
  )
  return chosenId
}
