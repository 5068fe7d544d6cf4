import type { StaffContext } from '@backend/access'

/**
 * Marks the programs that a plan, a product or a tag assigns, for the library to show. Call it after any change of
 * those.
 */
export function markAutomatedPrograms({ store, team }: Pick<StaffContext, 'store' | 'team'>): void {
  const standing = { team, removed: { $ne: true } }
  const hosts = [
    ...store.SubscriptionPlans.find(standing),
    ...store.Addons.find(standing),
    ...store.Tags.find({ team, type: 'client' }),
  ]
  const named = hosts
    .flatMap(({ automations = [] }) => automations)
    .flatMap((entry) => (entry.type === 'workoutProgram' ? entry.programId : []))
  for (const { _id, automation } of store.Programs.find({ team })) {
    if (named.includes(_id) !== !!automation)
      store.Programs.update(_id, { automation: !automation || undefined })
  }
}
