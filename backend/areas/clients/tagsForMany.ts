import type { Client, ClientTag } from '@/records'
import { designatedBy } from '@/records/nutrition'
import { tasksOf } from '@/records/programs'
import { automationOf } from '@/records/sales'
import { cachedPerObject } from '@/store'
import { inRounds, type StaffContext } from '@backend/access'
import { charactersOfTask } from '@backend/areas/assigning/tasks'
import { runAutomations } from '@backend/areas/sales/automations/run'
import { putTags } from '@backend/areas/sales/automations/tagging'
import { charactersOf } from '@backend/engine'

interface Tagged {
  clientId: string
  /** The tags that are new to the client and have automations. */
  tagIds: string[]
}

/** A program takes some ten milliseconds for each client. */
const clientsInARound = 4

/** `language` is the caller's, in which the titles of new tasks are written. */
const automationsOfTags = inRounds(clientsInARound, (context, tagged: Tagged[], language: string) => {
  const { Clients, Tags } = context.store
  for (const { clientId, tagIds } of tagged) {
    const client = Clients.get(clientId)
    // The client may have been deleted since the first round.
    if (!client) continue
    for (const tag of tagIds.flatMap((id) => Tags.get(id) ?? []))
      runAutomations({ ...context, language }, client, tag)
  }
})

export const tagsForMany = { automationsOfTags: automationsOfTags.later }

/** Like `giveTags`, for any number of clients: all get the tags at once, and what these start follows in rounds. */
export function giveTagsToMany(
  context: StaffContext,
  clients: Client[],
  names: string[],
  instead: boolean,
): void {
  const charactersFor = cachedPerObject((tag: ClientTag) => charactersStartedBy(context, tag))
  const tagged: Tagged[] = []
  let characters = 0
  for (const client of clients) {
    const starting = putTags(context, client, names, instead).filter((tag) => tag.automations.length > 0)
    if (starting.length === 0) continue
    tagged.push({ clientId: client._id, tagIds: starting.map(({ _id }) => _id) })
    // What the first round stores is counted with the call itself.
    if (tagged.length > clientsInARound) for (const tag of starting) characters += charactersFor(tag)
  }
  if (characters > 0) context.willStore(characters)
  automationsOfTags.run(context, tagged, context.language)
}

/** Estimates what a tag's automations store for one client: copies of library items, and tasks. */
function charactersStartedBy({ store, team }: StaffContext, { automations }: ClientTag): number {
  const program = store.Programs.get(automationOf(automations, 'workoutProgram')?.programId)
  const forms = automationOf(automations, 'autoForm')?.formId ?? []
  const plans = (automationOf(automations, 'groupNutrition')?.groupId ?? []).flatMap((id) => {
    const item = designatedBy(store, id, team)
    return item && 'planes' in item ? item.planes.map((plan) => store.NutritionPlans.get(plan.id)) : item
  })
  const copied = [program, ...plans, ...forms.map((id) => store.Forms.get(id))]
  const tasks = (program ? tasksOf(program.program).length : 0) + forms.length
  return charactersOf([automations, copied]) + tasks * charactersOfTask
}
