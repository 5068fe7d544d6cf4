import { useSubscription } from '@/shell/live'

/** A client's open days of eating: one entry for a series, and one for each single day. They follow every change. */
export function useScheduledPlans(clientId: string) {
  const { answer } = useSubscription(() => ['getScheduledClientPlans', clientId])
  return {
    of: (planId: string) => answer.value?.filter(({ nutritionPlanId }) => nutritionPlanId === planId) ?? [],
  }
}
