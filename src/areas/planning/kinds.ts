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
} from '@lucide/vue'
import type { Component } from 'vue'
import { taskKinds, type AnyTaskType, type TaskKind } from '@/records/planning'
import { colabAccessSessions } from '@/shell/account/roles'
import type { IconName } from '@/shell/kit'
import { t } from '@/shell/language'
import { lazyPart } from '@/shell/waiting/lazyPart'
import { verticalText } from '@/shell/words/verticals'

interface Shown {
  icon: IconName
  /** Shown above a task in the list of a day. */
  heading: () => string
  /** Used within sentences and as the heading of the kind's card. */
  name?: () => string
  /** A completed task of this kind keeps its icon, which turns green. Others get a tick instead. */
  keepsIcon?: true
  /** It can't be moved or copied to another day. */
  isFixed?: true
  /** The kind's card in the dialog for a new task. The cards appear in the order of the rows below. */
  card?: {
    title?: () => string
    form: Component
    /** The last day of a series still gets a task. */
    addDay?: boolean
    /** Whether the caller gets this card. Everybody does if this is left out. */
    offered?: () => boolean
  }
  /**
   * Shows the `task` in the viewer. Without a body, the viewer has only the date and the button that deletes the
   * task.
   */
  body?: Component
}

/**
 * Cards and bodies are loaded only when they are shown (`lazyPart`), so a page that needs just the icons loads none
 * of them.
 */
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
