/*
 * Holds what differs between the two lists of movements: their length, what a search looks at, and
 * how dates, amounts and headings are written. Both entries have the same members, so a list can
 * use either without asking which it is.
 */
import { moneyText } from '@/records'
import { fromSeconds } from '@/records/sales/provider'
import { isLargeScreen } from '@/shell/device/screen'
import { t } from '@/shell/language'
import { dateAndHour, dateShort } from '@/shell/words/dates'
import { figureText } from '../amounts'
import type { MovementRow } from './rows'

/** There are two lists of payment movements. This is how they differ. */
export const movementLists = {
  overview: {
    limit: 10,
    // Amounts are searched as plain numbers, without currency sign: 12.5 is found as "12.5".
    searched: ({ net, amount }: MovementRow) => [String(net), String(amount)],
    date: (created: number) => dateAndHour(fromSeconds(created)),
    money: figureText,
    // A function, so that language and screen size are read at each call, not once on import.
    texts: () => ({
      date: t(isLargeScreen() ? 'clients.clientside.DATE' : 'payments.resume.DATE'),
      type: t('library.nutrition.valcontent.TYPE'),
      description: t(
        isLargeScreen() ? 'payments.general.DESCRIPTION' : 'library.nutrition.programs.DESCRIPTIONWORD',
      ),
      search: t('payments.general.SEARCHBYIMPORT'),
      none: t(isLargeScreen() ? 'clients.table.NORESULTS' : 'payments.general.NOMOVEMENTS'),
    }),
  },
  summary: {
    limit: 20,
    searched: ({ type, description, amount }: MovementRow) => [type, description, String(amount)],
    // Large screens leave out the hour.
    date: (created: number) => (isLargeScreen() ? dateShort : dateAndHour)(fromSeconds(created)),
    money: moneyText,
    texts: () => ({
      date: t('payments.resume.DATE'),
      type: t('payments.general.TYPE'),
      description: t('payments.general.DESCRIPTION'),
      search: t('payments.general.SEARCH'),
      none: t(isLargeScreen() ? 'clients.table.NORESULTS' : 'payments.general.NORESULTS'),
    }),
  },
}
