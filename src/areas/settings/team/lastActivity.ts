import type { Collaborator } from '@/records'
import { t } from '@/shell/language'
import { formatDate } from '@/shell/words/dates'

export function lastActivityOf({ subscriptionData: { lastActivity } }: Collaborator): string {
  return lastActivity ? formatDate(lastActivity) : t('clients.table.NEVER')
}
