import type { IconName } from '@/shell/kit'

/** One of the headline figures of a tab. */
export interface Metric {
  icon?: IconName
  /** In place of an icon: the colour that the figure has in a chart. */
  colour?: string
  value: string | number
  description: string
  tooltipText?: string
  emptyState?: boolean
  /** Where an empty figure gets filled. */
  goToLink?: string
}
