/*
 * Configures a table of foods: its columns, its texts and the commands on each row. `may` turns a
 * right into a test for one row, and the commands use it to decide what is shown. Editing and
 * viewing exclude each other and both call `openFood`, so a row offers exactly one of them.
 * External foods fail each test of a right, so they can only be viewed.
 */
import { allowed } from '@/areas/library'
import { mayDeleteItem, mayEditItem, type ItemRight } from '@/records/library'
import type { Food, FoodFacts } from '@/records/nutrition'
import { confirmedDeletion, showDone, useAction } from '@/shell/kit'
import type { Column, TableConfiguration } from '@/shell/kit/table'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { selectByLang } from '@/shell/words/localTexts'
import { fiberText, gramsText } from '../amounts'
import { openFood } from '../openers'

/** An external food is nobody's. */
const isInLibrary = (food: FoodFacts): food is Food => 'team' in food
/**
 * Membership of the library is checked first, so `allowed` never gets an external food.
 */
const may = (right: ItemRight) => (food: FoodFacts) => isInLibrary(food) && allowed(right, food)

/**
 * A function, not a constant, so that the labels are looked up anew for each configuration.
 */
function columns(): Column<FoodFacts>[] {
  return [
    {
      label: t('library.nutrition.valcontent.NAME'),
      field: 'name',
      formatter: ({ name }) => selectByLang(name),
      class: 'fw-semibold',
    },
    {
      label: t('library.nutrition.food.ENERGY'),
      field: 'energy',
      formatter: ({ energy }) => `${energy} kcal`,
    },
    {
      label: t('library.nutrition.food.PROTEINS'),
      field: 'protein',
      // Stored in grams; `gramsText` converts to ounces for users who have chosen them.
      formatter: ({ protein }) => gramsText(protein),
    },
    { label: t('library.nutrition.food.CARBS'), field: 'carbs', formatter: ({ carbs }) => gramsText(carbs) },
    { label: t('library.nutrition.food.FATS'), field: 'fat', formatter: ({ fat }) => gramsText(fat) },
    { label: t('library.nutrition.food.FIBER'), field: 'fiber', formatter: fiberText },
    { label: t('library.nutrition.valcontent.OWNER'), field: 'ownerName' },
  ]
}

export function useFoodTable(isSortable: () => boolean): () => TableConfiguration<FoodFacts> {
  // Created once, outside the returned function, so all configurations share one action.
  const remove = useAction(async ({ _id }: FoodFacts) => {
    if (!(await confirmedDeletion({ text: t('library.nutrition.food.NOTRETURN') }))) return
    // If this call fails, the message of success below is skipped.
    await qvCall('removeFood', _id)
    showDone(t('clients.tags.DELETEFINAL'), t('library.nutrition.food.DELETEOK'))
  })

  // Returns a function, so `isSortable` is asked again each time. While it says no, each column is
  // copied with `sort: false`; otherwise the columns stay as they are.
  return () => ({
    fields: columns().map((column) => (isSortable() ? column : { ...column, sort: false })),
    firstSort: -1,
    search: { placeholder: t('library.nutrition.food.SEARCH'), debounce: true },
    pagination: { copy: 'library.RESULTSEEFOOD', pagerFromRows: 0 },
    placeholders: { noResults: t('clients.table.NORESULTS'), firstRow: t('library.nutrition.food.FIRST') },
    commands: {
      group: true,
      hideHeader: true,
      actions: [
        {
          type: 'edit',
          see: 'all',
          show: may(mayEditItem),
          text: t('clients.clientside.nutrition.EDITPLAN'),
          action: openFood,
        },
        {
          type: 'see',
          see: 'all',
          // The exact opposite of the test for editing; if one changes, the other must follow, or
          // a row could show both commands or neither.
          show: (food) => !may(mayEditItem)(food),
          text: t('library.activity.workouts.SHOW'),
          action: openFood,
        },
        {
          type: 'delete',
          see: 'all',
          show: may(mayDeleteItem),
          text: t('library.createprogram.DELETE'),
          action: remove.run,
        },
      ],
    },
  })
}
