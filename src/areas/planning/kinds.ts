import {
  Archive,
  ArrowRight,
  Camera,
  ClipboardList,
  Footprints,
  HeartPulse,
  MessageCircle,
  Play,
  Ruler,
  Utensils,
  Video,
  Zap,
} from 'lucide-vue-next'
import type { Component } from 'vue'
import { taskKinds, type AnyTaskType, type TaskKind } from '@/records/planning'
import { colabAccessSessions } from '@/shell/account/roles'
import type { IconName } from '@/shell/kit'
import { t } from '@/shell/language'
import { lazyPart } from '@/shell/waiting/lazyPart'
import { verticalText } from '@/shell/words/verticals'

interface Shown {
  icon: IconName
  /** Over a task in the list of a day. */
  heading: () => string
  /** Within a sentence, and over its card. */
  name?: () => string
  /** Once done it is still known by its icon, which turns green. The others get a tick. */
  keepsIcon?: true
  /** It can't be moved or copied to another day. */
  isFixed?: true
  /** Its card in the dialog for a new task. The cards stand in the order of these rows. */
  card?: {
    title?: () => string
    form: Component
    /** The until day of a series still gets one. */
    addDay?: boolean
    /** To everybody, unless given. */
    offered?: () => boolean
  }
  /** What the viewer shows of its `task`; without one, only the date and the button that deletes it. */
  body?: Component
}

/** Cards and bodies are `lazyPart`s: whoever only wants an icon loads none of them. */
const shown: Record<AnyTaskType, Shown> = {
  workout: {
    icon: Zap,
    heading: () => t('clients.groups.WORKOUT'),
    body: lazyPart(() => import('./viewer/workout/workoutBody.vue')),
    card: { form: lazyPart(() => import('./newEvent/workoutCard.vue')) },
    name: () => verticalText('clients.groups.WORKOUT'),
  },
  bodyStats: {
    icon: Ruler,
    heading: () => t('clients.clientside.evolution.PERSONALMETRICS'),
    body: lazyPart(() => import('./viewer/bodies/bodyStatsBody.vue')),
    card: {
      title: () => t('modals.newevent.BODY_CHECK'),
      form: lazyPart(() => import('./newEvent/bodyCheckCard.vue')),
    },
    name: () => t('library.nutrition.programs.METRICS'),
  },
  bodyPhoto: {
    icon: Camera,
    heading: () => t('clients.clientside.evolution.PROGRESSPHOTO'),
    body: lazyPart(() => import('./viewer/bodies/bodyPhotoBody.vue')),
    name: () => t('library.nutrition.programs.PROGRESSPHOTO'),
  },
  cardio: {
    icon: HeartPulse,
    heading: () => t('modals.newtask.CARDIO'),
    body: lazyPart(() => import('./viewer/bodies/cardioBody.vue')),
    card: { form: lazyPart(() => import('./newEvent/cardioCard.vue')) },
    name: () => t('clients.clientside.CARDIO'),
  },
  liveSession: {
    icon: Video,
    heading: () => t('modals.newevent.SESSION'),
    keepsIcon: true,
    body: lazyPart(() => import('./session/sessionBody.vue')),
    card: {
      form: lazyPart(() => import('./session/sessionCard.vue')),
      addDay: true,
      offered: colabAccessSessions,
    },
    name: () => t('clients.clientside.moreinfo.SESSION'),
  },
  videoSession: {
    icon: Play,
    heading: () => t('chat.VIDEO'),
    body: lazyPart(() => import('./viewer/bodies/videoBody.vue')),
    card: { form: lazyPart(() => import('./newEvent/videoCard.vue')) },
    name: () => t('clients.groups.VIDEOSESS'),
  },
  programMsg: {
    icon: MessageCircle,
    heading: () => t('modals.newevent.MESSAGEPROGRAM'),
    keepsIcon: true,
    body: lazyPart(() => import('./viewer/bodies/messageBody.vue')),
    card: { form: lazyPart(() => import('./newEvent/messageCard.vue')) },
    name: () => t('modals.newevent.MESSAGEPROGRAM'),
  },
  programForm: {
    icon: ClipboardList,
    heading: () => t('clients.groups.FORM'),
    keepsIcon: true,
    body: lazyPart(() => import('./viewer/bodies/formBody.vue')),
    card: { form: lazyPart(() => import('./newEvent/formCard.vue')) },
    name: () => t('modals.newevent.FORMPROGRAM'),
  },
  nutritionPlan: {
    icon: Utensils,
    heading: () => t('profileprof.complete.NUTRITIONIST'),
    keepsIcon: true,
    card: { form: lazyPart(() => import('./nutrition/nutritionCard.vue')), addDay: true },
    name: () => t('clients.clientside.moreinfo.NUTRITION'),
  },
  unplannedNutrition: {
    icon: Utensils,
    heading: () => t('profileprof.complete.NUTRITIONIST'),
    keepsIcon: true,
  },
  uncalendarNutrition: {
    icon: Utensils,
    heading: () => t('profileprof.complete.NUTRITIONIST'),
  },
  registerActivity: {
    icon: Footprints,
    heading: () => t('clients.clientside.events.FREEACTIVITY'),
    isFixed: true,
    body: lazyPart(() => import('./viewer/bodies/freeActivityBody.vue')),
  },
  nextProgramStart: {
    icon: ArrowRight,
    heading: () => t('library.createprogram.LINKEDPROGRAM'),
    isFixed: true,
    body: lazyPart(() => import('./viewer/bodies/nextProgramBody.vue')),
  },
  archiveClient: {
    icon: Archive,
    heading: () => t('clients.table.DELETE'),
  },
}

export type KindOfTask = TaskKind & Shown & { type: AnyTaskType }

export const kindOf = (type: AnyTaskType): KindOfTask => ({ type, ...taskKinds[type], ...shown[type] })

export const allKinds = () => (Object.keys(shown) as AnyTaskType[]).map(kindOf)
