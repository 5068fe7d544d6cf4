import type { VNode } from 'vue'
import type { DayRange } from '@/records'
import type { IconName, MenuEntry } from '@/shell/kit'
import type { FilterEntry } from './filters/filters'
import type { Selection } from './selection/selection'

/** What a page says about its table. The rows themselves, and how they are loaded, stay with the page. */
export interface TableConfiguration<Row extends TableRow> {
  fields: Column<Row>[]
  commands?: Commands<Row>
  search?: SearchConfiguration
  filter?: FilterEntry[]
  dateRangesInline?: DateRangeConfiguration
  addButton?: AddButton
  /** Operations on ticked rows; the page turns ticking on with `v-model:selection`. */
  selectableActions?: BulkAction[]
  /** The box in the head ticks the rows shown, not those of all pages; the selection is then always a list of ids. */
  ticksPage?: boolean
  /** The box in the head stands for "all" alone: single ticks leave it empty. */
  plainAllBox?: boolean
  /** The direction of a column's first sort; ascending unless given. */
  firstSort?: 1 | -1
  /** `copy` is the key of the pager's text; while a search is on it tells the number of results instead. */
  pagination?: {
    copy: string
    /** So many rows stand without a pager; unless given, it stays when a search finds nothing. */
    pagerFromRows?: number
    pressed?(): void
  }
  placeholders?: {
    noResults?: string
    /** Under that, while neither a search nor a filter is the reason: how the first row comes about. */
    firstRow?: string
  }
  style?: { tableFixed?: boolean }
}

export interface DateRangeConfiguration {
  /** Gets the first moment of the first day and the last of the last one. */
  onSearch(start: Date, end: Date): void
  /** The days that the rows are of, unless they begin with the month three months back. */
  days?: DayRange | 'all'
}

interface SearchConfiguration {
  placeholder: string
  /** Waits until typing pauses: for lists that the backend searches. */
  debounce?: boolean | number
  /** Searches only when the field is left, or on Enter. */
  lazy?: boolean
  untrimmed?: boolean
}

export interface TableRow {
  _id: string
  /** The professional's `_id`; a row without one counts as everybody's own. */
  owner?: string
}

export type CellContent = string | number | VNode | undefined

export interface Column<Row> {
  /** Already translated; may be empty. */
  label: string
  /** Where the row holds the value, dots leading inwards; also the key that the column sorts by. */
  field: string
  /** What the cell shows instead of the plain value: text, or a component by `h(Chip, { … })`. Never markup. */
  formatter?(row: Row): CellContent
  sort?: false
  /** In the list's ascending order, the newest of this column come first. */
  newestFirst?: true
  /** Opens an article that explains the column. */
  help?(): void
  class?: string
  /** A share of the width in a table of fixed layout. */
  width?: string
}

export interface Commands<Row> {
  /** In the order of the menu. */
  actions: Command<Row>[]
  /** One menu for each row instead of buttons side by side. */
  group?: boolean
  hideHeader?: boolean
}

export interface Command<Row> {
  /** Brings icon and label along, see `commandLooks`. */
  type: CommandType
  action(row: Row): unknown
  /** "ownerOrPt" unless given. */
  see?: SeeRule
  /** A further condition; best the function by which the backend would refuse. */
  show?(row: Row): boolean
  /** Stays in sight, and cannot be pressed; for buttons side by side. */
  disabled?(row: Row): boolean
  icon?: IconName
  text?: string
}

export type SeeRule = 'all' | 'owner' | 'noOwner' | 'onlyPt' | 'ownerOrPt' | 'noOwnerNoPt'

export type CommandType =
  | 'see'
  | 'edit'
  | 'delete'
  | 'copy'
  | 'assign'
  | 'unassign'
  | 'assign-groups'
  | 'see/edit'
  | 'validate'
  | 'document'
  | 'export'
  | 'send-mail'
  | 'change-status'
  | 'show-link'
  | 'giveAccess'
  | 'remove-access'
  | 'chatOwner'
  | 'rightArrow'
  | 'lead-to-client'
  | 'chat-with-lead'
  | 'delete-lead'

export interface AddButton {
  label: string
  action(): unknown
  /** A menu beside it, for whoever knows already which kind he wants. */
  dropDownActions?: MenuEntry[]
}

export interface BulkAction {
  icon: IconName
  name: string
  /** Brings true when it was carried out: the ticks have served then. */
  action(selection: Selection): Promise<boolean | undefined>
}
