import { shallowRef, watch, type Ref } from 'vue'

/**
 * Removes items from `chosen` when they disappear from the list, because the user could no longer see or remove them.
 * Returns the names of the removed items, to be shown.
 */
export function useStanding(items: () => { id: string; name: string }[], chosen: Ref<string[]>): Ref<string> {
  const gone = shallowRef('')
  watch(items, (now, before) => {
    const lost = before.filter(({ id }) => chosen.value.includes(id) && !now.some((item) => item.id === id))
    if (lost.length === 0) return
    gone.value = lost.map(({ name }) => name).join(', ')
    chosen.value = chosen.value.filter((id) => !lost.some((item) => item.id === id))
  })
  return gone
}
