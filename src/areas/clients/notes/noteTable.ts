/*
 * Defines how a table of notes looks and by what it can be filtered, with texts in the applied
 * language. Columns and filters are plain descriptions built on each call. The wording of a note's
 * visibility is shared with the tracking of deletions.
 */
import { h } from 'vue'
import { notesTypes, type ClientNote } from '@/records'
import { tableTooltip, type Column, type FilterEntry } from '@/shell/kit/table'
import { t } from '@/shell/language'
import { dateSlashed } from '@/shell/words/dates'
import { typeLabel } from './noteTemplates'

export function noteColumns(): Column<ClientNote>[] {
  return [
    {
      label: t('library.nutrition.valcontent.NAME'),
      field: 'name',
      width: '26%',
      formatter: ({ name }) => tableTooltip(name),
    },
    {
      label: t('library.nutrition.valcontent.TYPE'),
      field: 'type',
      formatter: ({ type }) => h('span', { class: 'badge text-bg-light' }, typeLabel(type)),
    },
    {
      label: t('clients.clientside.DATE'),
      field: 'updatedAt',
      formatter: ({ updatedAt }) => dateSlashed(updatedAt),
    },
    {
      label: t('library.nutrition.valcontent.OWNER'),
      field: 'ownerName',
      formatter: ({ ownerName }) => tableTooltip(ownerName),
    },
    { label: t('profileprof.edit.settingscol.VISIBLE'), field: 'public', formatter: visibilityLabel },
  ]
}

/**
 * The type choices come from notesTypes, so a type added there turns up here too, provided
 * typeLabel can name it. Visibility is offered as the strings "true" and "false", not as booleans.
 */
export function noteFilters(): FilterEntry[] {
  return [
    {
      type: 'options',
      label: t('library.nutrition.valcontent.TYPE'),
      field: 'type',
      options: Object.values(notesTypes).map((value) => ({ value, label: typeLabel(value) })),
    },
    { type: 'dateRanges', field: 'date' },
    { type: 'owner', field: 'owner' },
    {
      type: 'options',
      label: t('profileprof.edit.settingscol.VISIBLE'),
      field: 'public',
      options: [
        { value: 'true', label: t('modals.clientnotes.WHOLE_TEAM') },
        { value: 'false', label: t('modals.clientnotes.FOR_ME') },
      ],
    },
  ]
}

/**
 * The key is put together from the flag: a public note gives modals.clientnotes.WHOLE_TEAM, and a
 * false or missing flag gives FOR_ME. Both keys must therefore stay in the translations, though a
 * search for the full key won't find this use.
 */
export function visibilityLabel(note: ClientNote): string {
  return t(`modals.clientnotes.${note.public ? 'WHOLE_TEAM' : 'FOR_ME'}`)
}
