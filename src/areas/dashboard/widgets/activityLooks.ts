/*
 * Translates an activity into the icon, action and title that a row shows. lookOf takes the entry
 * for the type, and then the activity's own data may override it: a live source changes the icon,
 * and a completed form without text gets a fixed title.
 */
import { BadgeCheck, Camera, MapPin, Ruler, Zap } from '@lucide/vue'
import type { Methods } from '@/records'
import type { ActivityType } from '@/records/dashboard'
import type { IconName } from '@/shell/kit'
import { t } from '@/shell/language'
import { withinSentence } from '@/shell/words/localTexts'

export type Activity = ReturnType<Methods['getRecentTasks']>['recentTasks'][number]

interface Look {
  icon?: IconName
  /** What the client did. */
  action: string
  /** Stands in place of the task's title. */
  title?: string
}

/**
 * Keys, not texts: lookOf translates them at the call, so loading this module fixes no language.
 */
const completed = 'dashboard.clienttrack.COMPLETE'
const recorded = 'dashboard.clienttrack.REGISTER'

/**
 * The satisfies clause demands an entry for each known type, while the looser declared type admits
 * that a lookup finds nothing, which the fallback in lookOf needs.
 */
const looks: Partial<Record<string, Look>> = {
  workout: { icon: Zap, action: completed },
  cardio: { icon: 'health', action: completed },
  videoSession: { icon: 'play', action: completed },
  liveSession: { icon: MapPin, action: 'dashboard.clienttrack.ATTENDED' },
  completedForm: { icon: 'form', action: completed },
  registerActivity: { icon: BadgeCheck, action: recorded },
  nutritionPlan: { icon: 'food', action: recorded },
  uncalendarNutrition: { icon: 'food', action: recorded },
  unplannedNutrition: { icon: 'food', action: recorded, title: 'nutriview.UNPLANNED' },
  bodyStats: { icon: Ruler, action: completed, title: 'clients.clientside.evolution.PERSONALMETRICS' },
  bodyPhoto: {
    icon: Camera,
    action: 'dashboard.clienttrack.UPLOAD',
    title: 'dashboard.clienttrack.BODYPHOTO',
  },
} satisfies Record<ActivityType, Look>

export function lookOf({ type, text, source }: Pick<Activity, 'type' | 'text' | 'source'>) {
  // A page that was opened before an update may not know a new type of activity.
  const { icon, action, title }: Look = looks[type] ?? { action: completed }
  const isInitialForm = type === 'completedForm' && !text
  // A key wins over the activity's text: unplannedNutrition shows its own title, a workout the
  // text as it came.
  const key = isInitialForm ? 'dashboard.clienttrack.INITIALFORM' : title
  return {
    icon: source === 'live' ? 'video' : icon,
    action: t(action),
    title: key ? withinSentence(t(key)) : text,
  }
}
