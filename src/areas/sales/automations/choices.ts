import { fullName, teamOf } from '@/records'
import { designatedBy } from '@/records/nutrition'
import { automationOf, type Automation, type AutomationHost, type StartChoice } from '@/records/sales'
import { teamMembers } from '@/shell/account/team'
import { t } from '@/shell/language'
import { caller, replicas } from '@/shell/live'

/** The choices for automations, without anything that was deleted. */

export interface Item {
  id: string
  name: string
}

export function tagItems(): Item[] {
  return replicas.Tags.find({ type: 'client' }, { sort: { name: 1 } }).map(({ name }) => ({ id: name, name }))
}

/** The team's members, with the user at the end. */
export function memberItems(): Item[] {
  const isOwn = ({ id }: Item) => Number(id === caller().professional?._id)
  const members = teamMembers().map((member) => ({ id: member._id, name: fullName(member) }))
  return members.sort((a, b) => isOwn(a) - isOwn(b))
}

export function formItems(host: AutomationHost): Item[] {
  const forms = replicas.Forms.find({ removed: { $ne: true } }, { sort: { name: 1 } })
  const names = new Map(forms.map(({ _id, name }) => [host === 'product' ? name : _id, name]))
  return [...names].map(([id, name]) => ({ id, name }))
}

export function programItems(): Item[] {
  // Whoever only chooses one is not told that it is still there.
  return replicas.Programs.find({ removed: { $ne: true } }, { sort: { name: 1 } }).map(({ _id, name }) => ({
    id: _id,
    name,
  }))
}

export function planNutrition(host: AutomationHost): Item[] {
  const newestFirst = { sort: { createdAt: -1 } } as const
  const mark = `${t('modals.editautomationsaddons.GROUP')}${host === 'product' ? ' - ' : '- '}`
  return [
    ...replicas.NutritionPlans.find({}, newestFirst).map(({ _id, name }) => ({ id: _id, name })),
    ...replicas.GroupsPlanNutri.find({}, newestFirst).map(({ _id, name }) => ({
      id: _id,
      name: mark + name,
    })),
  ]
}

/** The ids or names of what a list gives, for `itemsOfAutomations`. */
export const idsIn = (list: readonly Automation[]) => [
  automationOf(list, 'workoutProgram')?.programId ?? '',
  ...(automationOf(list, 'groupNutrition')?.groupId ?? []),
  ...(automationOf(list, 'autoForm')?.formId ?? []),
]

const designated = (entry: string) => designatedBy(replicas, entry, teamOf(caller()) ?? '')

export const getNameNutri = (entry: string) => designated(entry)?.name ?? ''

/** Converts names of groups into ids: stored automations may contain either, while the choices have only ids. */
export const nutritionIds = (entries: string[]) => entries.map((entry) => designated(entry)?._id ?? entry)

export const among = (items: Item[], ids: string[]) =>
  ids.filter((id) => items.some((item) => item.id === id))

const starts: Record<StartChoice, string> = {
  buyDayP: 'modals.editautomationsaddons.SAMEDAY',
  buyDaySP: 'modals.editautomationsaddons.SAMEDAY',
  nextDayP: 'modals.editautomationsaddons.NEXTDAY',
  nextDaySP: 'modals.editautomationsaddons.NEXTDAY',
  nextMondayP: 'modals.editautomationsaddons.NEXTMONDAY',
  nextMondaySP: 'modals.editautomationsaddons.NEXTMONDAY',
  dayMonth: 'modals.editautomations.DAYMONTH',
}

/** Empty until a start is chosen. */
export const startText = (start?: StartChoice) => (start ? t(starts[start]) : '')
