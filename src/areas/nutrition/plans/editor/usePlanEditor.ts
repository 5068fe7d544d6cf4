import { computed, reactive, ref } from 'vue'
import { allowed, asStored, deletionWords, isReviewed, namingUses, submitLibraryItem } from '@/areas/library'
import { escaped } from '@/records'
import { isQueueEntry, mayDeleteItem, mayEditItem, mayValidateItem, type ItemRight } from '@/records/library'
import {
  contentOfPlan,
  isBadlyNamed,
  isEmptyPlan,
  withChanges,
  withTotals,
  type PlanContent,
} from '@/records/nutrition'
import {
  callWhileLoading,
  confirmed,
  confirmedDeletion,
  confirmedLoss,
  reasonText,
  showMessage,
  showDone,
  titleAbout,
  toastFailure,
  useAction,
  useDraft,
} from '@/shell/kit'
import { t } from '@/shell/language'
import { lastKnown, qvCall } from '@/shell/live'
import { copyOf, same } from '@/store'
import { wordsOfClash } from '../../foods/clashWords'
import { planCalls, planDrafts, type PlanDestination } from '../destination'
import { copyPlan } from '../library/planCommands'
import { reportSave } from './reports'
import { acceptsEmptyOptions, warnOfEmptyPlan, warnOfMealNames } from './warnings'

export interface Opening {
  destination: PlanDestination
  opened: PlanContent
  isEdit: boolean
}

export type PlanEditor = ReturnType<typeof usePlanEditor>

/** The state and the actions of the plan editor. */
export function usePlanEditor({ destination, opened, isEdit }: Opening, close: (stored: boolean) => void) {
  const { place } = destination
  const item = asStored('NutritionPlans', destination.item)
  const may = (right: ItemRight) => !!item.value && allowed(right, item.value)
  const editable = !destination.readOnly && (!item.value || may(mayEditItem))
  const stored = lastKnown(() => destination.current?.() ?? item.value, opened)
  // If the user can't save the plan, his changes are only tried out, and are not kept for later.
  const draft = useDraft(() => contentOfPlan(stored.value), {
    isNew: !place.id,
    drafts: editable ? planDrafts : undefined,
    destination: place,
    wordsOf: wordsOfClash,
  })
  const plan = computed(() => withTotals(draft.value))
  const asTemplate = ref(false)
  const marksMealNames = ref(false)

  function change(changed: PlanContent): void {
    draft.value = withChanges(draft.value, changed)
  }

  function finish(): void {
    draft.saved()
    close(true)
  }

  function drop(): void {
    draft.discard()
    close(false)
  }

  /** Discards the changes after a question. If the editor is closed in any other way, the draft is kept for later. */
  async function cancel(): Promise<void> {
    if (!editable || !draft.changed || (await confirmedLoss())) drop()
  }

  /** False if the plan or one of its meals lacks a name; a message says so. */
  function isNamed(): boolean {
    if (!plan.value.name.trim()) {
      showMessage(t('modals.newcollaborator.NAMEBLANK'))
      return false
    }
    marksMealNames.value = plan.value.meals.some(isBadlyNamed)
    if (marksMealNames.value) warnOfMealNames()
    return !marksMealNames.value
  }

  const save = useAction(async () => {
    if (!editable || !isNamed()) return
    reportSave(plan.value, asTemplate.value, isEdit)
    if (isEmptyPlan(plan.value)) return void warnOfEmptyPlan(drop)
    if (!(await acceptsEmptyOptions(plan.value))) return
    const sent = copyOf(plan.value)
    if (asTemplate.value) await submitLibraryItem(planCalls, sent)
    // If saving fails after this, the next try must not create a second template.
    asTemplate.value = false
    await destination.store(sent, item.value)
    // The meals lie outside the form, which doesn't notice when they are changed.
    save.enteredLate = !same(plan.value, sent)
    finish()
  })

  const validate = useAction(async () => {
    const question = {
      title: t('library.nutrition.valcontent.VALFOOD'),
      cancel: t('clients.clientside.nutrition.NOCANCEL'),
      confirm: t('library.nutrition.valcontent.VALIDATEYES'),
    }
    if (!isNamed() || !(await confirmed(question)) || !(await draft.settled())) return
    try {
      await callWhileLoading(
        'updateNutritionPlanToValidate',
        { ...item.value, ...plan.value },
        item.value!._id,
      )
    } catch (error) {
      return showMessage(escaped(reasonText(error)))
    }
    await callWhileLoading('validateNutritionPlan', item.value!._id)
    finish()
    showDone(t('library.nutrition.valcontent.VALIDATEWORD'), t('library.nutrition.valcontent.VALIDATEOK'))
  })

  const remove = useAction(async () => {
    const { warning, deleted } = await deletionWords(item.value!, {
      warning: t('library.nutrition.nutritionplans.NOTRETURN'),
      deleted: t('library.nutrition.nutritionplans.DELETEOK'),
    })
    const text = await namingUses(warning, 'NutritionPlans', item.value!._id)
    if (!(await confirmedDeletion({ title: titleAbout(item.value!.name), text }))) return
    await qvCall(isQueueEntry(item.value) ? 'removeItemToValidate' : 'removeNutritionPlan', item.value!._id)
    drop()
    showDone(t('clients.tags.DELETEFINAL'), deleted)
  })

  /** Copies another person's plan, and opens the editor again on the copy. */
  function copy(): void {
    drop()
    copyPlan(item.value!).catch(toastFailure)
  }

  return reactive({
    draft,
    plan,
    change,
    asTemplate,
    marksMealNames,
    editable,
    deletable: computed(() => may(mayDeleteItem)),
    copyable: !!item.value && !editable && !isQueueEntry(item.value),
    validatable: computed(() => may(mayValidateItem)),
    isInQueue: computed(() => isQueueEntry(item.value)),
    offersTemplate: editable && (place.to === 'client' || place.to === 'program'),
    goesToReview: computed(() => editable && (place.to === 'library' || asTemplate.value) && isReviewed()),
    save,
    validate,
    remove,
    copy,
    cancel,
  })
}
