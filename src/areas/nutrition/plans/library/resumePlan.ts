import { allowed } from '@/areas/library'
import { escaped } from '@/records'
import { mayEditItem } from '@/records/library'
import { quelvoSwal } from '@/shell/kit'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { libraryDestination, planDrafts } from '../destination'
import { openLibraryPlan } from '../openPlan'

/** Offers back a plan for the library that was left unsaved. Only a no throws it away. */
export async function offerUnsavedPlan(): Promise<void> {
  const left = planDrafts.latest(({ to }) => to === 'library')
  if (!left) return
  const { destination: place, value: draft } = left
  const name = draft.name.trim() || t('library.nutrition.nutritionplans.UNNAMED')
  const goesOn = await quelvoSwal({
    title: t('library.nutrition.nutritionplans.NOTSAVE'),
    text: t('library.nutrition.nutritionplans.CONTINUE', escaped(name)),
    icon: 'info',
    buttons: {
      cancel: { text: t('clients.tags.NO'), value: false, type: 'secondary', closeModal: true },
      confirm: { text: t('profileprof.complete.CONTINUE'), value: true, type: 'primary', closeModal: true },
    },
  })
  if (!goesOn) return planDrafts.discard(place)
  if (!place.id) return void openLibraryPlan()

  const stored = await qvCall('getNutriPlanById', place.id)
  if (stored && allowed(mayEditItem, stored)) return void openLibraryPlan(stored)

  // It has been deleted meanwhile: the work goes on as a new plan.
  planDrafts.keep(libraryDestination().place, draft)
  planDrafts.discard(place)
  void openLibraryPlan()
}
