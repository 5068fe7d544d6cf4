import { computed, reactive, ref, toRef, toRefs } from 'vue'
import { asStored, submitLibraryItem, useLibraryEditor } from '@/areas/library'
import { isQueueEntry } from '@/records/library'
import type { Food, FoodFacts } from '@/records/nutrition'
import { useDelay } from '@/shell/waiting/delay'
import { toast, useAction, useDraft } from '@/shell/kit'
import { announce } from '@/shell/kit/text/announce'
import { t } from '@/shell/language'
import { analyticsTrack, getRouteNameForAmplitude } from '@/shell/tracking'
import { typeString } from '@/shell/words/codes'
import { TRACKING_EVENTS } from '../tracking'
import { foodCalls, formOf, type FoodForm } from './foodForm'

const SAID_MS = 2000

/**
 * The state and the actions of the food editor. Foods are often entered one after another: after saving a new one,
 * its button shows for a moment that it is saved, and then the form is empty again.
 */
export function useFoodEditor(food: FoodFacts | undefined, close: () => void) {
  const stored = asStored('Food', food as Food | undefined)
  const draft = useDraft(() => formOf(stored.value), { isNew: !food })
  const form = toRef(draft, 'value')
  /** The number of foods saved since the editor was opened. */
  const turn = ref(0)
  const said = ref<string>()
  const delay = useDelay()
  const calls = foodCalls(() => stored.value)

  const words = {
    created: t('library.nutrition.food.CREATEFOOD'),
    updated: t('library.nutrition.food.EDITFOODFINAL'),
    sentToReview: t('library.nutrition.food.VALIDATEFOOD'),
    validateQuestion: t('dashboard.swal.VALIDATEFOOD'),
    validatedTitle: t('library.nutrition.valcontent.VALIDATEOK'),
    validated: t('modals.newfood.VALIDATEOK'),
    deleteWarning: t('library.nutrition.food.NOTRETURN'),
    deleted: t('library.nutrition.food.DELETEOK'),
  }
  // An external food has neither an owner nor a team, so nobody has the right to change it.
  const usual = useLibraryEditor({
    item: () => stored.value,
    calls: calls.validating,
    fields: () => form.value,
    words,
    done: close,
  })

  const save = useAction(async () => {
    analyticsTrack(TRACKING_EVENTS.createContent.CREATE_FOOD, { createdFrom: getRouteNameForAmplitude() })
    const { way } = await submitLibraryItem(calls.saving, form.value, stored.value)
    draft.saved()
    // The form closes only after a moment, so the action doesn't tell this by itself.
    if (save.enteredLate) toast(t('kit.draft.ENTERED_SINCE'))
    if (way === 'add') trackCreation(form.value)
    said.value = food ? words.updated : way === 'add' ? words.created : words.sentToReview
    announce(said.value)
    delay(food ? close : next, SAID_MS)
  })

  function next() {
    said.value = undefined
    form.value = formOf()
    draft.saved()
    turn.value++
  }

  const deletable = computed(() => usual.deletable && isQueueEntry(stored.value))
  return { form, turn, said, editor: reactive({ ...toRefs(usual), save, deletable }) }
}

function trackCreation({ name, type, energy, protein, carbs, fat, fiber, link }: FoodForm): void {
  analyticsTrack(TRACKING_EVENTS.nutrition.PRO_CORE_FOOD_CREATE_VIEW, {
    food_name: name,
    food_type: typeString(type),
    energy_kcal: String(energy),
    proteins_g: String(protein),
    carbs_g: String(carbs),
    fats_g: String(fat),
    fiber_g: String(fiber),
    link,
  })
}
