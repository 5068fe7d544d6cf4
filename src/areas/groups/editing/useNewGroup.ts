import { refDebounced } from '@vueuse/core'
import { computed, ref, watch } from 'vue'
import { useQuestion } from '@/shell/kit'
import { qvCall } from '@/shell/live'
import { emptyDraft, tagsOf } from './draft'

/** What the wizard collects, and how many clients it reaches. */
export function useNewGroup() {
  const draft = ref(emptyDraft())

  const forgetPeople = () => Object.assign(draft.value, { tagIds: [], collaboratorId: [] })
  watch(() => draft.value.audience, forgetPeople)

  const reach = refDebounced(
    computed(() => ({ tags: tagsOf(draft.value), logic: draft.value.tagsLogic })),
    100,
  )
  const counted = useQuestion(
    () => (reach.value.tags.length > 0 ? reach.value : undefined),
    ({ tags, logic }) => qvCall('getCommunityCounterClients', tags, logic),
  )
  /** While a new count is loading, or if it fails, the last one stays. */
  const count = computed<number | undefined>((before) =>
    counted.error.value || counted.loading.value ? before : counted.answer.value,
  )

  return {
    draft,
    count,

    /** A step starts empty when the user comes to it from the step before. */
    stepped(from: string, to: string) {
      if (to === 'permissions') draft.value.contentOwner = undefined
      if (from !== 'info' || to !== 'people') return
      draft.value.audience = undefined
      forgetPeople()
    },

    create() {
      const { name, description, collaboratorId, contentOwner, clientPublications, tagsLogic, imgId } =
        draft.value
      return qvCall('addCommunityGroup', {
        name,
        description,
        collaboratorId,
        tags: tagsOf(draft.value),
        contentOwner: contentOwner!,
        clientPublications: clientPublications ? 'true' : 'false',
        logic: tagsLogic,
        ...(imgId && { imgId }),
      })
    },
  }
}
