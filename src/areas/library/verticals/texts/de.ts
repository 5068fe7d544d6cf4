/*
 * Supplies the German wording that says "Routine" where the usual texts speak of a workout,
 * checked against the type of its English counterpart.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Below `generic` the path repeats that of the usual text, as in `library.navbar.WORKOUTS`. With a
 * different path here, the fallback would no longer pair the two.
 */
export default {
  verticals: {
    generic: {
      library: {
        navbar: { WORKOUTS: 'Routinen' },
        nutrition: { valcontent: { VALIDATEWORKOUT: 'Diese Routine freigeben?' } },
        activity: {
          workouts: {
            NOTRETURN: 'Diese Routine lässt sich nicht wiederherstellen.',
            DELETEOK: 'Die Routine wurde gelöscht.',
          },
        },
      },
      modals: {
        viewexercise: { REMEMBER: 'Diese Routinen verwenden die Übung und zeigen sie dann als gelöscht' },
      },
      clients: { groups: { WORKOUT: 'Routine' } },
    },
  },
} satisfies Texts<typeof en>
