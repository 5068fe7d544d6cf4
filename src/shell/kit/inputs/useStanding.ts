import { shallowRef, watch, type Ref } from 'vue'

/**
 * Takes out of a choice what is deleted meanwhile: nobody could see it there any more, or take it off. Gives the names,
 * to say so.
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
