import { reactive, shallowRef } from 'vue'
import { openDialog, quelvoSwal, useAction } from '@/shell/kit'
import { nothingSelected, type Pager, type Selection } from '@/shell/kit/table'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'

/** Ticking plans, over pages and searches, to make a group of them. */
export function useGrouping(pager: Pager) {
  /** There is none while nobody is grouping. */
  const selection = shallowRef<Selection>()

  // "All" is turned into ids at once: it would mean other plans after the next search.
  const tickAll = useAction(async () => {
    const ids = await qvCall('nutritionPlanIds', pager.search, pager.sort)
    selection.value &&= { all: false, ids }
  })

  function tick(ticked: Selection | undefined): void {
    if (ticked?.all) void tickAll.run()
    else selection.value = ticked
  }

  async function makeGroup(): Promise<void> {
    const planIds = selection.value!.ids
    if (planIds.length === 0) {
      const confirm = { text: t('dashboard.swal.OK'), type: 'primary', closeModal: true } as const
      return void quelvoSwal({ text: t('library.navbar.NOPLANSELECTED'), buttons: { confirm } })
    }
    if (await openDialog(() => import('./groupNutritionPlansModal.vue'), { planIds })) tick(undefined)
  }

  return reactive({
    selection,
    tick,
    makeGroup,
    start: () => tick(nothingSelected),
    stop: () => tick(undefined),
  })
}
