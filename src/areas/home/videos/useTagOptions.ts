import { computed, watch, type Ref } from 'vue'
import { toastFailure, useQuestion } from '@/shell/kit'
import { qvCall } from '@/shell/live'
import { Refusal } from '@/store'

/** The tags of the videos that a search finds, and those that are chosen. After a failure the last ones stay. */
export function useTagOptions(search: Ref<string>, chosen: Ref<string[]>) {
  const asked = useQuestion(
    () => ({ text: search.value, tags: chosen.value }),
    ({ text, tags }) => qvCall('getAllVideoSessionTags', text, tags, 'or', true) as Promise<{ id: string }[]>,
  )
  watch(asked.error, (reason) => reason && toastFailure(new Refusal(reason)))
  const found = computed<string[]>((before = []) => asked.answer.value?.map(({ id }) => id) ?? before)
  return computed(() => [...new Set([...found.value, ...chosen.value])].map((id) => ({ id, name: id })))
}
