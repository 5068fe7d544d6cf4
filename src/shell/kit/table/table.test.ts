// @vitest-environment happy-dom
import { mount } from '@vue/test-utils'
import { describe, expect, it, vi } from 'vitest'
import type { Account, Caller, Professional } from '@/records'
import { checkSendable } from '@/store'
import { isOffered } from './commands'
import type { SeeRule } from './configuration'
import { appliedFilters, cleared, untouched, type FilterEntry } from './filters/filters'
import { pageOf } from './paging/pageOf'
import { pagesAround, usePager } from './paging/pager'
import SearchField from './searchField.vue'
import { countSelected, isSelected, nothingSelected, toggled } from './selection/selection'
import SelectAllBox from './selection/selectAllBox.vue'
import { directionOf } from './sorts'

describe('the pager', () => {
  it('knows which rows a page shows, and never stays on a page that is gone', () => {
    const pager = usePager({ limit: 20 })
    pager.total = 45
    pager.page = 3
    expect(pager).toMatchObject({ skip: 40, first: 41, last: 45, pages: [1, 2, 3] })
    // With 40 rows and 20 to a page, page 3 no longer exists, so the pager falls back to page 2,
    // now the last.
    pager.total = 40
    expect(pager).toMatchObject({ page: 2, last: 40 })
    // Without rows the list of pages is empty, but `page` stays 1, so `skip` is 0 and not
    // negative.
    pager.total = 0
    expect(pager).toMatchObject({ skip: 0, page: 1, pages: [] })
  })

  // Cut regularly, 31 rows in pages of 15 would leave row 31 alone on page 3. With `fullEnd`, the
  // last page goes back to row 17, so it shows 15 rows and overlaps page 2.
  it('can end on a whole page of the last rows', () => {
    const pager = usePager({ limit: 15, fullEnd: true })
    pager.total = 31
    pager.turnToEnd()
    expect(pager).toMatchObject({ first: 17, last: 31, page: 3 })
  })

  // Up to five pages are offered, with the current one in the middle. Near either end the five
  // shift inwards, so page 10 of 10 still gets 6 to 10.
  it.each([
    [3, 3, [1, 2, 3]],
    [10, 1, [1, 2, 3, 4, 5]],
    [10, 4, [2, 3, 4, 5, 6]],
    [10, 10, [6, 7, 8, 9, 10]],
  ])('offers, of %i pages on page %i, %j', (count, page, shown) => {
    const pages = Array.from({ length: count }, (_, i) => i + 1)
    expect(pagesAround(pages, page)).toEqual(shown)
  })
})

// The expected order is Fútbol, Futsal, Running, Yoga: the accent must not count, because by plain
// character codes "ú" would come after "u".
it('a list that is here whole is searched, sorted and cut into pages', () => {
  const tags = ['Yoga', 'Fútbol', 'Running', 'Futsal'].map((name) => ({ name }))
  const pager = usePager({ limit: 2, sort: { name: 1 } })
  const shown = () => pageOf(tags, pager, 'name').items.map(({ name }) => name)
  pager.total = 4
  pager.page = 2
  expect(shown()).toEqual(['Running', 'Yoga'])
  // The search finds "Fútbol" without its accent. The two hits fill a single page, so they can
  // only appear if the pager doesn't stay on page 2.
  pager.search = 'fut'
  expect(shown()).toEqual(['Fútbol', 'Futsal'])
  // The search still applies, so only the two hits change places.
  pager.sort = { name: -1 }
  expect(shown()).toEqual(['Futsal', 'Fútbol'])
})

// For a column with `newestFirst`, the arrow is the reverse of the stored direction: `sent: 1`
// reads as descending, `sent: -1` as ascending. A column that isn't sorted by gives `undefined`.
it('the arrow tells how the rows stand, also where ascending means the newest first', () => {
  const dates = { label: 'Sent', field: 'sent', newestFirst: true } as const
  const read = (sort: Record<string, 1 | -1>) => [
    directionOf({ label: 'Name', field: 'name' }, sort),
    directionOf(dates, sort),
  ]
  expect([read({ name: 1 }), read({ sent: 1 }), read({ sent: -1 })]).toEqual([
    ['ascending', undefined],
    [undefined, 'descending'],
    [undefined, 'ascending'],
  ])
})

it('a search keeps what is typed while an earlier text is being looked up', async () => {
  // The field waits before it emits, so the test moves the clock by hand.
  vi.useFakeTimers()
  const field = mount(SearchField, { props: { placeholder: 'Search', debounce: true, modelValue: '' } })
  const input = field.get('input')
  await input.setValue('re ')
  await input.setValue('re v')
  // The rows must not change while the user presses one of them.
  await input.trigger('blur')
  expect(field.emitted('update:modelValue')).toBe(undefined)
  // Both inputs together lead to one event, with the latest text.
  vi.runAllTimers()
  expect(field.emitted('update:modelValue')).toEqual([['re v']])
  await input.setValue('re vi')
  // The parent answers with the earlier text "re v" when the field already holds "re vi". Taking
  // it over would delete the last letter.
  await field.setProps({ modelValue: 're v' })
  expect(input.element.value).toBe('re vi')
  // An empty value that comes from outside, by contrast, does clear the field.
  await field.setProps({ modelValue: '' })
  expect(input.element.value).toBe('')
  vi.useRealTimers()
})

describe('the filters', () => {
  // One entry of each kind that the tests need. "Paid" is ticked from the start, which is what
  // separates `untouched` from `cleared`.
  const entries: FilterEntry[] = [
    {
      type: 'options',
      field: 'state',
      label: 'State',
      options: [
        { label: 'Paid', value: 'payed', checked: true },
        { label: 'Pending', value: 'pending' },
      ],
    },
    { type: 'dateRanges', field: 'date' },
    { type: 'owner', field: 'owner' },
    { type: 'pricesRanges', field: 'total', min: 1, max: 5000 },
  ]

  it('apply what was ticked from the start, and after a reset nothing', () => {
    expect(appliedFilters(entries, untouched(entries))).toEqual([{ field: 'state', values: ['payed'] }])
    expect(appliedFilters(entries, cleared(entries))).toEqual([])
  })

  it('reach the backend, and leave open what was not narrowed', () => {
    // Starting from `cleared` keeps the preticked "Paid" out of the result, so only the three
    // choices below are expected.
    const choices = cleared(entries)
    choices.date!.endDate = '2026-03-01'
    choices.owner!.ticked = ['trainer']
    // 5000 is the upper limit of the entry and so narrows nothing: only `$gte` is expected,
    // without an upper bound.
    choices.total!.amounts = [100, 5000]
    const applied = appliedFilters(entries, choices)
    // There is no expectation around this call, so it can fail the test only by throwing.
    checkSendable(applied)
    expect(applied).toEqual([
      { field: 'date', values: { startDate: '', endDate: '2026-03-01' } },
      { field: 'owner', values: ['trainer'] },
      { field: 'total', values: { $gte: 100 } },
    ])
  })
})

it('ticks reach over all pages, with exceptions', () => {
  const all = { all: true, ids: [] }
  // With `all`, the ids are the exceptions: unticking "a" adds it to the list, which leaves 3 - 1
  // = 2 rows selected.
  const allButOne = toggled(all, 'a', 3)
  expect(countSelected(allButOne, 3)).toBe(2)
  expect([isSelected(allButOne, 'a'), isSelected(allButOne, 'b')]).toEqual([false, true])
  expect(toggled(allButOne, 'a', 3)).toEqual(all)
  // "gone" was ticked among 3 rows and then deleted, so 2 are left. Ticking "a" makes two ids for
  // two rows, yet "b" must not count as ticked.
  const gone = toggled(nothingSelected, 'gone', 3)
  expect(isSelected(toggled(gone, 'a', 2), 'b')).toBe(false)
  // Unticking "b" and "c" as well makes three exceptions for three rows, which has to end as
  // `nothingSelected` and not as `all` with a full list.
  expect(['b', 'c'].reduce((selection, id) => toggled(selection, id, 3), allButOne)).toEqual(nothingSelected)
})

it('the box for all keeps the rows that were ticked in another search', async () => {
  // The handler passes the emitted selection back as a prop, as `v-model` would. Without it, the
  // second change would start from the old selection.
  const box = mount(SelectAllBox, {
    props: {
      modelValue: { all: false, ids: ['earlier'] },
      total: 2,
      shown: ['a', 'b'],
      'onUpdate:modelValue': (modelValue) => box.setProps({ modelValue }),
    },
  })
  // One id for two rows could look half ticked, but "earlier" isn't among the shown rows, so the
  // box stays empty.
  expect(box.element).toMatchObject({ checked: false, indeterminate: false })
  await box.trigger('change')
  expect(box.props('modelValue')).toEqual({ all: false, ids: ['earlier', 'a', 'b'] })
  // Unticking takes away the shown rows only; "earlier" remains.
  await box.trigger('change')
  expect(box.props('modelValue')).toEqual({ all: false, ids: ['earlier'] })
})

describe('a row’s command', () => {
  // The caller has the professional id "me" in both roles, so a row owned by "me" is the own row
  // for a collaborator too.
  const person = (role: Account['roles'][number]) =>
    ({ user: { roles: [role] }, professional: { _id: 'me' } as Professional }) as Caller

  // Without a rule, the result is the same as with `ownerOrPt`: only a collaborator looking at
  // another's row is refused.
  it.each<[SeeRule | undefined, string]>([
    // For the own row and another's: first a professional, then a collaborator.
    ['all', 'yes yes yes yes'],
    ['owner', 'yes no yes no'],
    ['noOwner', 'no yes no yes'],
    ['onlyPt', 'yes yes no no'],
    ['ownerOrPt', 'yes yes yes no'],
    ['noOwnerNoPt', 'no no no yes'],
    [undefined, 'yes yes yes no'],
  ])('with the rule %s is offered: %s', (see, expected) => {
    const command = { type: 'see', see, action() {} } as const
    // The order of the two loops gives the order of the four answers: the role changes last, the
    // owner first.
    const offers = (['professional', 'collaborator'] as const).flatMap((role) =>
      ['me', 'other'].map((owner) => isOffered(command, { _id: 'row', owner }, person(role))),
    )
    expect(offers.map((offered) => (offered ? 'yes' : 'no')).join(' ')).toBe(expected)
  })

  // A row without an owner passes the rule `owner` even for a collaborator. `show` comes on top of
  // the rule: if it returns false, the command isn't offered although the rule allows it.
  it('belongs to everybody where the row has no owner, and can ask for more', () => {
    const command = { type: 'edit', see: 'owner', action() {} } as const
    const collaborator = person('collaborator')
    expect(isOffered(command, { _id: 'row' }, collaborator)).toBe(true)
    expect(isOffered({ ...command, show: () => false }, { _id: 'row' }, collaborator)).toBe(false)
  })
})
