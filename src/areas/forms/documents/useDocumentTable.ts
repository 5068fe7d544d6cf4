/*
 * Connects a pager to a question and shapes the answer for the table. Search, limit, skip and sort
 * go from the pager into the question's parameters, ask fetches that page, and the computed table
 * bundles pager, list, configuration and rows. The three tables differ in the sort, the ask
 * function and the commands they pass in.
 */
import { computed } from 'vue'
import type { AnswerOf, ArgumentOf } from '@/records'
import type { Audience, LibraryDocument } from '@/records/forms'
import { useQuestion } from '@/shell/kit'
import { usePager, type TableConfiguration } from '@/shell/kit/table'
import { t } from '@/shell/language'
import type { Sort } from '@/store'

type Table = TableConfiguration<LibraryDocument>

/**
 * An empty list of tags reads the same as false. For ['vip', 'new'] the English text is "Details:
 * vip new", with a space after each tag.
 */
export function visibilityText(audience: Audience): string {
  if (audience === true) return t('library.activity.workouts.ALLCLIENTS')
  if (audience === false || audience.length === 0) return t('library.activity.workouts.NOTVISIBLE')
  return `${t('clients.tags.DETAILS')}: ${audience.map((tag) => `${tag} `).join('')}`
}

/** What the three tables of documents share: `<DataTable v-bind="table" />`. */
export function useDocumentTable(
  sort: Sort,
  ask: (page: ArgumentOf<'allFilesForTrainer'>) => Promise<AnswerOf<'allFilesForTrainer'>>,
  commands: Table['commands'],
) {
  const pager = usePager({ sort })
  const list = useQuestion(
    () => ({ search: pager.search, limit: pager.limit, toSkip: pager.skip, sort: pager.sort }),
    ask,
  )
  // A function, so that the labels are translated when the table is computed and not once at
  // setup.
  const configuration = (): Table => ({
    fields: [
      {
        label: t('library.nutrition.valcontent.NAME'),
        field: 'name',
        class: 'fw-semibold text-break',
        width: '26%',
      },
      {
        label: t('library.nutrition.programs.DESCRIPTIONWORD'),
        field: 'description',
        class: 'table-text text-break',
      },
      {
        label: t('library.nutrition.documents.VISIBILITY'),
        field: 'visibleAllClients',
        formatter: ({ visibleAllClients }) => visibilityText(visibleAllClients),
        class: 'text-break',
        width: '18%',
      },
      { label: t('library.nutrition.valcontent.OWNER'), field: 'ownerName' },
    ],
    commands,
    search: { placeholder: t('library.nutrition.documents.SEARCH'), debounce: true },
    placeholders: { noResults: t('clients.table.NORESULTS') },
  })
  const table = computed(() => {
    // Until there is an answer, rows is undefined, which differs from an answer without files:
    // that gives an empty list.
    const answer = list.answer.value
    return {
      pager,
      list,
      configuration: configuration(),
      rows: answer && { items: answer.files, total: answer.total },
    }
  })
  return { table, pager, refresh: list.refresh }
}
