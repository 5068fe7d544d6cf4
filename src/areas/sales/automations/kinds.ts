import { CalendarClock, MessageCircleOff } from '@lucide/vue'
import type { Component } from 'vue'
import { offeredServices } from '@/records/clients/profile'
import {
  automationRanges,
  isWholeWithin,
  type Automation,
  type AutomationHost,
  type AutomationType,
  type AutomationValues,
} from '@/records/sales'
import { collaborators } from '@/shell/account/team'
import type { IconName } from '@/shell/kit'
import { t } from '@/shell/language'
import { replicas } from '@/shell/live'
import { getServiceText } from '@/shell/words/codes'
import {
  among,
  formItems,
  getNameNutri,
  memberItems,
  nutritionIds,
  planNutrition,
  programItems,
  startText,
  tagItems,
} from './choices'
import ArchiveFields from './fields/archiveFields.vue'
import ChatLimitFields from './fields/chatLimitFields.vue'
import FormsFields from './fields/formsFields.vue'
import MembersFields from './fields/membersFields.vue'
import MessageFields from './fields/messageFields.vue'
import NutritionFields from './fields/nutritionFields.vue'
import PlanStartFields from './fields/planStartFields.vue'
import ProgramFields from './fields/programFields.vue'
import ServicesFields from './fields/servicesFields.vue'
import TagsFields from './fields/tagsFields.vue'

export interface Kind<Type extends AutomationType = AutomationType> {
  icon: IconName
  /** The key of the label beside the checkbox. */
  label: string
  /** The form fields. Their model is the automation's values, and they also get the `host` as a prop. */
  fields: Component
  /** The values of a new automation. Choices that are missing here have to be made by the user. */
  blank(): Partial<AutomationValues<Type>>
  /** If the automation is unticked, its values are discarded instead of being kept for ticking it again. */
  startsAnew?: boolean
  isOffered?(): boolean
  /** If a value is missing, the key of the message that says so. The automation is then not saved. */
  lacks?(values: AutomationValues<Type>): string | false
  /**
   * Returns the values to store, if those aren't all. If it returns undefined, the automation is not saved, and no
   * message is shown.
   */
  kept?(values: AutomationValues<Type>, host: AutomationHost): AutomationValues<Type> | undefined
  /** How a list shows it. */
  summary(entry: Automation<Type>): { title: string; text?: string; badges?: string[] }
}

const titled = (key: string) => `${t(key)}:`

/**
 * The kinds of automations that can be chosen, in the order in which they are stored and run. Vouchers have an editor
 * of their own.
 */
export const kinds: { [Type in AutomationType]?: Kind<Type> } = {
  iniChat: {
    icon: 'chat',
    label: 'automations.MESSAGE',
    fields: MessageFields,
    blank: () => ({ message: '' }),
    summary: ({ message }) => ({ title: titled('modals.newaddon.CHATMESSAGE'), text: message }),
  },
  clientTags: {
    icon: 'tag',
    label: 'automations.TAGS',
    fields: TagsFields,
    blank: () => ({ tags: [], overWriteTags: false }),
    kept: ({ tags, overWriteTags }) => ({ tags: among(tagItems(), tags), overWriteTags }),
    summary: ({ tags }) => ({ title: titled('clients.tags.CLIENTTAGS'), badges: among(tagItems(), tags) }),
  },
  collaborator: {
    icon: 'team',
    label: 'modals.editautomationsaddons.ASIGNTRAINERS',
    fields: MembersFields,
    blank: () => ({ collaboratorId: [] }),
    isOffered: () => collaborators().length > 0,
    kept: ({ collaboratorId }) => ({ collaboratorId: among(memberItems(), collaboratorId) }),
    summary: ({ collaboratorId }) => ({
      title: titled('modals.newaddon.ASIGNCOL'),
      badges: memberItems().flatMap(({ id, name }) => (collaboratorId.includes(id) ? name : [])),
    }),
  },
  autoForm: {
    icon: 'checklist',
    label: 'automations.FORMS',
    fields: FormsFields,
    blank: () => ({ formId: [] }),
    kept: ({ formId }, host) => ({ formId: among(formItems(host), formId) }),
    summary: ({ formId }) => ({
      title: titled('modals.newaddon.ADITIONALFORM'),
      badges: formId.map((named) => replicas.Forms.get(named)?.name ?? named),
    }),
  },
  workoutProgram: {
    icon: 'calendar',
    label: 'automations.PROGRAM',
    fields: ProgramFields,
    blank: () => ({ programId: '' }),
    lacks: ({ programId, startDate }) =>
      among(programItems(), [programId]).length === 0
        ? 'modals.editautomationsaddons.SELECTVALID'
        : !startDate && 'modals.editautomationsaddons.SELECTVALIDAY',
    summary: ({ programId, startDate }) => ({
      title: titled('modals.newaddon.EXERCISEPROGRAM'),
      text: `${replicas.Programs.get(programId)?.name ?? ''}\n${titled('modals.newaddon.INITDATE')} ${startText(startDate)}`.trim(),
    }),
  },
  groupNutrition: {
    icon: 'food',
    label: 'automations.NUTRITION',
    fields: NutritionFields,
    blank: () => ({ groupId: [] }),
    lacks: ({ groupId }) => groupId.length === 0 && 'modals.editautomationsaddons.NOTVALID',
    kept: ({ groupId }, host) => ({ groupId: among(planNutrition(host), nutritionIds(groupId)) }),
    summary: ({ groupId }) => ({
      title: titled('library.navbar.NUTRITIONPLANS'),
      badges: groupId.map(getNameNutri),
    }),
  },
  limitChat: {
    icon: MessageCircleOff,
    label: 'automations.CHAT_LIMIT',
    fields: ChatLimitFields,
    blank: () => ({ numLimitChat: '' }),
    lacks: ({ numLimitChat }) =>
      !isWholeWithin(automationRanges.numLimitChat, numLimitChat) && 'modals.editautomationsaddons.NOTLIMIT',
    summary: ({ numLimitChat }) => ({ title: titled('modals.newaddon.LIMITMESSAGES'), text: numLimitChat }),
  },
  initiatePlan: {
    icon: CalendarClock,
    label: 'automations.PLAN_START',
    fields: PlanStartFields,
    blank: () => ({}),
    lacks: ({ startDate, dayStart = '' }) =>
      (!startDate || (startDate === 'dayMonth' && !isWholeWithin(automationRanges.dayStart, dayStart))) &&
      'modals.editautomations.NOTVALID',
    kept: ({ startDate, dayStart }) => ({ startDate, ...(startDate === 'dayMonth' && { dayStart }) }),
    summary: ({ startDate }) => ({
      title: titled('modals.editautomations.INITPLAN'),
      text: startText(startDate),
    }),
  },
  archiveClient: {
    icon: 'archive',
    label: 'library.createprogram.DELETECLIENT',
    fields: ArchiveFields,
    blank: () => ({ days: '' }),
    startsAnew: true,
    lacks: ({ days }) =>
      !isWholeWithin(automationRanges.days, days) && 'modals.editautomationsaddons.NOTARCHIVE',
    summary: ({ days }) => ({
      title: t('library.createprogram.DELETECLIENT'),
      text: t('modals.editautomationsaddons.DAYS_AFTER', { count: days }),
    }),
  },
  clientServices: {
    icon: 'dumbbell',
    label: 'automations.SERVICES',
    fields: ServicesFields,
    blank: () => ({ services: [] }),
    kept(values) {
      const services = offeredServices.filter((service) => values.services.includes(service))
      return services.length > 0 ? { services } : undefined
    },
    summary: ({ services }) => ({
      title: titled('modals.editclientprofile.SERVICE'),
      text: services.map(getServiceText).join('\n'),
    }),
  },
}

export const kindOf = (type: AutomationType) => kinds[type] as Kind | undefined
