import type { AgendaItem, AgendaKind, KindAndItem } from '@/records/agenda'
import { router } from '@/shell/pages/router'

/** What the opener leaves for the page. */
export interface Opening {
  /** The item to edit or to duplicate. */
  stored?: KindAndItem
  /** "YYYY-MM-DD" and "HH:mm" */
  day?: string
  hour?: string
}

/** How the page's address names a new item of each kind. */
export const newItemPaths = {
  liveSession: 'session',
  calEventProf: 'meeting',
  privateEvent: 'private',
  reminder: 'reminder',
} satisfies Record<AgendaKind, string>

let left: Opening = {}

/**
 * Hands over what the opener left, but only once: a later visit, also by the browser's buttons, starts without it.
 */
export function takeOpening(): Opening {
  const opening = left
  left = {}
  return opening
}

async function open(type: string, opening: Opening, query = {}): Promise<void> {
  left = opening
  await router.push({ name: 'createEvent', params: { type }, query })
}

export function openWizardForNew(
  kind: AgendaKind,
  { fromDashboard, ...when }: Pick<Opening, 'day' | 'hour'> & { fromDashboard?: boolean } = {},
) {
  return open(newItemPaths[kind], when, fromDashboard ? { newSessionFromDashboard: 'true' } : {})
}

const withItem = (path: string) => (kind: AgendaKind, item: AgendaItem) =>
  open(path, { stored: { kind, item } as KindAndItem })

export const openWizardToEdit = withItem('edit')
export const openWizardToDuplicate = withItem('duplicate')
