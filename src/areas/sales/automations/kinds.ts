import { CalendarClock, MessageCircleOff } from 'lucide-vue-next'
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
  /** Key of the words beside its box. */
  label: string
  /** Its model is the entry's values; it is told the `host`. */
  fields: Component
  /** A choice that is left out is still to be made. */
  blank(): Partial<AutomationValues<Type>>
  /** Taking the tick away empties its fields. */
  startsAnew?: boolean
  isOffered?(): boolean
  /** Key of what people are told when the entry is left out for want of something. */
  lacks?(values: AutomationValues<Type>): string | false
  /** What is stored of the values, where that is not all; nothing leaves the entry out without a word. */
  kept?(values: AutomationValues<Type>, host: AutomationHost): AutomationValues<Type> | undefined
  /** How a list shows it. */
  summary(entry: Automation<Type>): { title: string; text?: string; badges?: string[] }
}

const titled = (key: string) => `${t(key)}:`

/** The kinds that people can choose, in the order in which they are stored and run. A voucher has its own editor. */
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
    summary: ({ tags }) => ({ title: titled('clients.tags.CLIENTTAGS'), badges: tags }),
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
