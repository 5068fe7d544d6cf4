import type { ClientService } from '../people'
import type { VoucherEntry } from '../vouchers'

export const programStarts = ['buyDayP', 'nextDayP', 'nextMondayP'] as const
export const planStarts = ['buyDaySP', 'nextDaySP', 'nextMondaySP', 'dayMonth'] as const

export type StartChoice = (typeof programStarts)[number] | (typeof planStarts)[number]

/** The fields of each kind of automation. Numbers are kept as the text that was typed. */
interface AutomationFields {
  iniChat: { message: string }
  /** Names of tags. */
  clientTags: { tags: string[]; overWriteTags: boolean }
  collaborator: { collaboratorId: string[] }
  /** Plans and tags name a questionnaire by its id, products by its name. */
  autoForm: { formId: string[] }
  workoutProgram: { programId: string; startDate: (typeof programStarts)[number] }
  /** Nutrition plans, and groups of them. */
  groupNutrition: { groupId: string[] }
  limitChat: { numLimitChat: string }
  initiatePlan: { startDate: (typeof planStarts)[number]; dayStart?: string }
  archiveClient: { days: string }
  clientServices: { services: ClientService[] }
  sessionsBonus: VoucherEntry
}

export type AutomationType = keyof AutomationFields

export type AutomationValues<Type extends AutomationType = AutomationType> = AutomationFields[Type]

/** Something that is done for a client who buys a plan or a product, or gets a tag. A list holds each kind once. */
export type Automation<Type extends AutomationType = AutomationType> = {
  [T in Type]: { id?: string; type: T } & AutomationFields[T]
}[Type]

/** What can have a list of automations. */
export type AutomationHost = 'plan' | 'product' | 'tag'

const onlyFor: Partial<Record<AutomationType, AutomationHost[]>> = {
  clientTags: ['plan', 'product'],
  initiatePlan: ['plan'],
  archiveClient: ['product'],
  sessionsBonus: ['plan', 'product'],
}

export function isOfferedFor(host: AutomationHost, type: AutomationType): boolean {
  return onlyFor[type]?.includes(host) ?? true
}

export function automationOf<Type extends AutomationType>(list: readonly Automation[], type: Type) {
  return list.find((entry) => entry.type === type) as Automation<Type> | undefined
}

/** The numbers that entries hold. */
export const automationRanges = {
  numLimitChat: { min: 0, max: 100_000 },
  dayStart: { min: 1, max: 31 },
  days: { min: 1, max: 3650 },
}

export function isWholeWithin({ min, max }: { min: number; max: number }, typed: string): boolean {
  return /^\d+$/.test(typed) && Number(typed) >= min && Number(typed) <= max
}
