import { computed } from 'vue'
import type { Audience } from '@/records/agenda'
import { replicas, useSubscription } from '@/shell/live'

/** The names of those tags that the team still has, and whether without the others nobody can book any more. */
export function useAudience(audience: () => Audience) {
  const { ready } = useSubscription(() => ['clientTags'])
  const tagNames = computed(() => {
    const { tags } = audience()
    if (!Array.isArray(tags)) return []
    return tags.flatMap((tag) => (replicas.Tags.get(tag) ?? replicas.Tags.findOne({ name: tag }))?.name ?? [])
  })
  const isNobody = computed(() => {
    const { tags, tagsLogic } = audience()
    if (!ready.value || !Array.isArray(tags)) return false
    return tagNames.value.length < (tagsLogic === 'and' ? Math.max(tags.length, 1) : 1)
  })
  return { tagNames, isNobody }
}
