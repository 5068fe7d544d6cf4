/*
 * Gives a collaborator's last activity as a dashed date, or the word for never.
 */
import type { Collaborator } from '@/records'
import { t } from '@/shell/language'
import { dayDashed } from '@/shell/words/dates'

export function lastActivityOf({ subscriptionData: { lastActivity } }: Collaborator): string {
  return lastActivity ? dayDashed(lastActivity) : t('clients.table.NEVER')
}
