import { computed } from 'vue'
import type { Audience } from '@/records/agenda'
import { replicas, useSubscription } from '@/shell/live'

/** Who can book an item: the names of those of its tags that the team still has. Once too many are deleted, it `isForNobody`. */
export function useAudience(audience: () => Audience) {
  const { ready } = useSubscription(() => ['clientTags'])
  const tagNames = computed(() => {
    const { tags } = audience()
    if (!Array.isArray(tags)) return []
    return tags.flatMap((tag) => (replicas.Tags.get(tag) ?? replicas.Tags.findOne({ name: tag }))?.name ?? [])
  })
  const isForNobody = computed(() => {
    const { tags, tagsLogic } = audience()
    if (!ready.value || !Array.isArray(tags)) return false
    return tagNames.value.length < (tagsLogic === 'and' ? Math.max(tags.length, 1) : 1)
  })
  return { tagNames, isForNobody }
}
