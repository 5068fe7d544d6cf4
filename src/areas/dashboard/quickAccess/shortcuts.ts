/*
 * Defines the home page's shortcuts and opens the page behind each of them. A shortcut's name
 * leads to an icon, a text key and a target; `getQuickAccessName` turns the key into words, and
 * `openQuickAccess` records the use and navigates. The labels are kept as keys, so they are
 * translated when a name is asked for, not when the module loads. `addShopItem` has no route of
 * its own and can't be passed to `openQuickAccess`, unlike the entries of `shopItems`.
 */
import { CalendarPlus, ChefHat, Clock, Zap } from '@lucide/vue'
import type { ShortcutName } from '@/records/dashboard'
import type { IconName } from '@/shell/kit'
import { t } from '@/shell/language'
import { router } from '@/shell/pages/router'
import { verticalText } from '@/shell/words/verticals'
import { track } from '../tracking'

/** A page. With `flag` in its query it starts with a new item, and leads back to the home page afterwards. */
interface Target {
  label: string
  /**
   * The name of a route, not a path.
   */
  route: string
  flag: string
  /**
   * Needed where the route has a variable part: `newProgram` passes "new" as its `programId`.
   */
  params?: Record<string, string>
}

// prettier-ignore
export const shortcuts = {
  addClient: { icon: 'userAdd', label: 'dashboard.quickAccess.NEWCLIENT', route: 'clients', flag: 'newClientFromDashboard' },
  newWorkout: { icon: Zap, label: 'library.activity.workouts.ADDWORKOUT', route: 'libraryWorkouts', flag: 'newWoFromDashboard' },
  newNutritionPlan: { icon: 'food', label: 'dashboard.quickAccess.NEW_NUTRITION_PLAN', route: 'libraryNutrition', flag: 'newNutriPlanFromDashboard' },
  newProgram: { icon: CalendarPlus, label: 'dashboard.quickAccess.NEW_PROGRAM', route: 'libraryProgramsView', params: { programId: 'new' }, flag: 'newProgramFromDashboard' },
  newCardio: { icon: 'heart', label: 'dashboard.quickAccess.NEW_CARDIO', route: 'libraryCardios', flag: 'newCardioFromDashboard' },
  shareFile: { icon: 'document', label: 'dashboard.quickAccess.SHARE_FILE', route: 'libraryDocumentsView', params: { docId: 'new' }, flag: 'newDocFromDashboard' },
  sendForm: { icon: 'form', label: 'dashboard.quickAccess.SEND_FORM', route: 'libraryInitialForm', flag: 'newFormFromDashboard' },
  scheduledSession: { icon: 'video', label: 'dashboard.quickAccess.SCHEDULE_SESSION', route: 'createEvent', params: { type: 'session' }, flag: 'newSessionFromDashboard' },
  newRecipe: { icon: ChefHat, label: 'dashboard.quickAccess.NEW_RECIPE', route: 'libraryRecipes', flag: 'newRecipeFromDashboard' },
  newAppointment: { icon: Clock, label: 'dashboard.quickAccess.NEW_APPOINTMENT', route: 'createAppointment', flag: 'newAppointmentFromDashboard' },
  newVideo: { icon: 'play', label: 'dashboard.quickAccess.NEW_VIDEO', route: 'libraryVideoSessions', flag: 'newVideoFromDashboard' },
  addShopItem: { icon: 'cart', label: 'dashboard.quickAccess.ADD_SHOP_ITEMS' },
} satisfies Record<ShortcutName, { icon: IconName; label: string } & Partial<Target>>

// prettier-ignore
export const shopItems: Record<string, Target> = {
  subplans: { label: 'dashboard.quickAccess.NEW_PLAN', route: 'paymentsPlans', flag: 'newSubPlanFromDashboard' },
  addons: { label: 'dashboard.quickAccess.NEW_PRODUCT', route: 'paymentsAddons', flag: 'newAddonFromDashboard' },
  recipes: { label: 'dashboard.quickAccess.NEW_RECEIPT', route: 'externalPays', flag: 'newReceiptFromDashboard' },
}

/**
 * The label of `newWorkout` alone goes through `verticalText`; the others use the plain
 * translation.
 */
export const getQuickAccessName = (name: ShortcutName) =>
  (name === 'newWorkout' ? verticalText : t)(shortcuts[name].label)

export function openQuickAccess(type: string, { route, params, flag }: Target): void {
  track('PRO_DASHBOARD_QUICK_ACCESS', { type })
  // For `sendForm` this opens `libraryInitialForm` with `newFormFromDashboard` set to "true" in
  // the query. The value is a string, so the page must compare it as one.
  void router.push({ name: route, params, query: { [flag]: 'true' } })
}
