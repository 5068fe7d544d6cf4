/*
 * Supplies the filter drawer of the client list with its choices and translates what was chosen
 * into the backend's query. The field names tie the two halves together: an entry offered under a
 * field is looked up under the same field afterwards. Renaming one side alone would make that
 * filter silently select nothing.
 */
import { fullName, type AppliedFilter, type FollowedBy } from '@/records'
import type { FilterEntry } from '@/shell/kit/table'
import { t } from '@/shell/language'
import { isProfessional, replicas } from '@/shell/live'
import { teamMembers } from '@/shell/account/team'
import { statusNames } from './clientStatus'

export type ClientFilters = FollowedBy<'clientList', 1>

/** By what the list can be narrowed. */
export function clientFilterEntries(): FilterEntry[] {
  const tags = replicas.Tags.find({}, { sort: { name: 1 } })
  const trainers = isProfessional() ? teamMembers() : []
  const entries: FilterEntry[] = [
    {
      type: 'options',
      field: 'tags',
      label: t('clients.tableclients.TAGS'),
      searchable: true,
      options: tags.map(({ name }) => ({ label: name, value: name })),
    },
    {
      type: 'options',
      field: 'andOrTags',
      label: t('library.activity.exercises.CONTAINS'),
      options: tags.length > 1 ? [{ label: t('library.activity.exercises.ALLTAGS'), value: 'and' }] : [],
      refines: 'tags',
    },
    {
      type: 'options',
      field: 'professional',
      label: t('modals.filter.TRAINER'),
      options: trainers.map((member) => ({ label: fullName(member), value: member._id })),
    },
    {
      type: 'options',
      field: 'status',
      label: t('clients.tableclients.STATE'),
      options: Object.entries(statusNames).map(([value, name]) => ({ label: t(name), value })),
    },
  ]
  // Entries without choices are dropped. A collaborator gets no trainer filter, and with a single
  // tag the and/or choice goes too, since it needs at least two.
  return entries.filter((entry) => entry.type !== 'options' || entry.options.length > 0)
}

/** What the filter drawer has left, in the words in which the backend is asked. */
export function clientFilters(search: string, applied: AppliedFilter[]) {
  // Fields without a choice become empty arrays. With two tags ticked and nothing else, both tags
  // are sent with "or", because "and" has to be picked explicitly.
  return {
    _searchClients: search,
    _filterTags: chosen(applied, 'tags'),
    _andOrTags: chosen(applied, 'andOrTags').includes('and') ? 'and' : 'or',
    _filter: { status: chosen(applied, 'status'), professional: chosen(applied, 'professional') },
  } satisfies ClientFilters
}

/**
 * Brings the shapes a filter's values can have down to an array: a list stays as it is, a single
 * string is wrapped, and a missing filter or a date range gives an empty array. The invitation
 * filters use it as well.
 */
export function chosen(applied: AppliedFilter[], field: string): string[] {
  const values = applied.find((filter) => filter.field === field)?.values ?? []
  return Array.isArray(values) ? values : typeof values === 'string' ? [values] : []
}
