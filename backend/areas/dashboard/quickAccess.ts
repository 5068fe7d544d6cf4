/*
 * Saves the dashboard shortcuts chosen by a staff member in a professional's preferences.
 */
import { shortcutNames } from '@/records/dashboard'
import { ownProfile, staff } from '@backend/access'
import { is, method } from '@backend/engine'

export const quickAccess = {
  updateCheckSettings: method({
    who: staff,
    args: [
      is.object({
        newQuickAccess: is.list(is.oneOf(shortcutNames), shortcutNames.length),
        profId: is.idOf(ownProfile),
      }),
    ],
    run({ store }, { newQuickAccess, profId }) {
      // Filtering the known names, not the given list, drops duplicates and keeps the fixed order.
      const chosen = shortcutNames.filter((name) => newQuickAccess.includes(name))
      store.Professionals.update(profId, { 'preferences.dashboard.quickAccess': chosen })
    },
  }),
}
