import { offerUnsavedItem } from '@/areas/library'
import { escaped } from '@/records'
import { t } from '@/shell/language'
import { verticalText } from '@/shell/words/verticals'
import { workoutDrafts } from './destination'
import { openLibraryWorkout } from './openWorkout'

export const offerUnsavedWorkout = () =>
  offerUnsavedItem(workoutDrafts, {
    kind: 'Workouts',
    question: ({ name }) => ({
      title: verticalText('library.activity.workouts.NOTSAVE'),
      text: verticalText(
        'library.activity.workouts.CONTINUE',
        escaped(name || t('modals.viewworkout.EMPTYTITLE')),
      ),
    }),
    open: (workout) => openLibraryWorkout(workout),
  })
