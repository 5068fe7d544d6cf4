import { computed } from 'vue'
import { useRoute } from 'vue-router'
import { isClient, replicas, useSubscription } from '@/shell/live'

/** The group in the address, for as long as the signed-in person is in it. */
export function useOpenGroup() {
  const groupId = String(useRoute().params.groupId)
  const groups = useSubscription(() => [isClient() ? 'communityGroupsToClient' : 'allCommunityGroups'])
  return { groupId, groups, group: computed(() => replicas.CommunityGroups.get(groupId)) }
}

export const listOfGroups = () => ({ name: isClient() ? 'clientGroups' : 'groups' })
