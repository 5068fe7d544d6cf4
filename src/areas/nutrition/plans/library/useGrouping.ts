import { reactive, shallowRef } from 'vue'
import { openDialog, showMessage } from '@/shell/kit'
import { nothingSelected, type Selection } from '@/shell/kit/table'
import { t } from '@/shell/language'

/** Lets the user tick plans, across pages and searches, to make a group of them. */
export function useGrouping() {
  /** The ticked plans; undefined while no group is being made. */
  const selection = shallowRef<Selection>()
  const start = () => (selection.value = nothingSelected)
  const stop = () => (selection.value = undefined)

  async function makeGroup(): Promise<void> {
    const planIds = selection.value!.ids
    if (planIds.length === 0) return showMessage(t('library.navbar.NOPLANSELECTED'))
    if (await openDialog(() => import('./groupNutritionPlansModal.vue'), { planIds })) stop()
  }

  return reactive({ selection, start, stop, makeGroup })
}
