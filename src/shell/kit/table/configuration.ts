import type { VNode } from 'vue'
import type { DayRange } from '@/records'
import type { IconName, MenuEntry } from '@/shell/kit'
import type { FilterEntry } from './filters/filters'
import type { Selection } from './selection/selection'

/** How a page configures its table. The page itself loads the rows and passes them in. */
export interface TableConfiguration<Row extends TableRow> {
  fields: Column<Row>[]
  commands?: Commands<Row>
  search?: SearchConfiguration
  filter?: FilterEntry[]
  dateRangesInline?: DateRangeConfiguration
  addButton?: AddButton
  /** Actions on the ticked rows. Rows can only be ticked if the page uses `v-model:selection`. */
  selectableActions?: BulkAction[]
  /** The checkbox in the head ticks only the rows of the current page. The selection is then always a list of ids. */
  ticksPage?: boolean
  /** The checkbox in the head only shows whether all rows are ticked, not whether some are. */
  plainAllBox?: boolean
  /** The direction of a column's first sort; ascending unless given. */
  firstSort?: 1 | -1
  /** `copy` is the key of the pager's text. During a search the pager shows the number of results instead. */
  pagination?: {
    copy: string
    /**
     * The pager appears when there are more rows than this. Without it, the pager is always there, also when a search
     * finds nothing.
     */
    pagerFromRows?: number
    pressed?(): void
  }
  placeholders?: {
    noResults?: string
    /** Shown below `noResults` when neither a search nor a filter is active: how to add the first row. */
    firstRow?: string
  }
  style?: { tableFixed?: boolean }
}

export interface DateRangeConfiguration {
  /** Receives the start of the first day and the end of the last day. */
  onSearch(start: Date, end: Date): void
  /** The days that the rows cover now. Unless given, they begin with the month three months back. */
  days?: DayRange | 'all'
}

interface SearchConfiguration {
  placeholder: string
  /** Searches only when typing pauses: for lists that the backend searches. */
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
  /** The path of the value within the row, such as `profile.name`; also the key that the column sorts by. */
  field: string
  /** What the cell shows instead of the plain value: text, or a component by `h(Chip, { … })`. Never markup. */
  formatter?(row: Row): CellContent
  sort?: false
  /** Ascending order shows the newest first in this column. */
  newestFirst?: true
  /** Opens an article that explains the column. */
  help?(): void
  class?: string
  /** The column's width, for tables with a fixed layout. */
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
  /** Determines icon and label, see `commandLooks`. */
  type: CommandType
  action(row: Row): unknown
  /** "ownerOrPt" unless given. */
  see?: SeeRule
  /** A further condition. Best use the same function by which the backend decides whether to refuse. */
  show?(row: Row): boolean
  /** Shows the button disabled instead of hiding it; only for buttons side by side. */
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
  /** A menu beside the button, for users who already know which kind they want to add. */
  dropDownActions?: MenuEntry[]
}

export interface BulkAction {
  icon: IconName
  name: string
  /** Resolves with true when the action was carried out; the ticks are then removed. */
  action(selection: Selection): Promise<boolean | undefined>
}
