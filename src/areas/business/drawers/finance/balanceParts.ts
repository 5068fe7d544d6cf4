/*
 * Loads the clients behind one part of a day's balance bar. A group picks its lists, these are
 * asked for the same day and currency, and their rows are merged into one array for the drawer.
 * The record has to cover each BalanceGroup, or it doesn't compile.
 */
import { moneyText } from '@/records'
import type { BalanceGroup } from '@/records/business'
import { API_BUSINESS_DASHBOARD as API } from '@/shell/api/businessDashboard'
import { t } from '@/shell/language'
import { profileOf, type DrawerRow } from '../drawerRow'

/** Each part of a day's bar: the key of its name, and the lists that make its tab in the drawer. */
export const balanceParts = {
  Nuevos: {
    label: 'generalwords.NEWFEATUREMAYUS',
    lists: [API.getFinanceQuelvoBalanceNewAddons, API.getFinanceQuelvoBalanceNewPlans],
  },
  Renovaciones: {
    label: 'businessDashboard.finance.balanceChart.RENOVATIONS',
    lists: [API.getFinanceQuelvoBalanceRecurring],
  },
  Reembolsos: {
    label: 'businessDashboard.finance.balanceChart.REFUNDS',
    lists: [API.getFinanceQuelvoBalanceRefunds],
  },
  Cancelaciones: {
    label: 'businessDashboard.finance.balanceChart.CANCELLATIONS',
    lists: [API.getFinanceQuelvoBalanceCancelled],
  },
} satisfies Record<BalanceGroup, object>

/**
 * Keyed by the status of a row, not by the group that was asked for; each pair holds the chip's
 * colour type and the key of its text.
 */
const chips = {
  new: ['ok', 'generalwords.NEWFEATUREMAYUS'],
  recurring: ['info', 'businessDashboard.finance.RENOVATION'],
  refund: ['warning', 'businessDashboard.finance.REFUND'],
  ended: ['error', 'clients.table.FINALIZED'],
} as const

export async function rowsOfPart(
  group: BalanceGroup,
  day: { date: Date; currency: string },
): Promise<DrawerRow[]> {
  // Answers keep the order of the lists, so under Nuevos the add-ons come before the plans,
  // whichever arrives first. If one list fails, the whole call fails and no partial rows are
  // shown.
  const lists = await Promise.all(balanceParts[group].lists.map((ask) => ask(day)))
  // Prices of refunds get their minus sign here: a price of 20 becomes a minus followed by the
  // money text of 20.
  return lists.flat().map(({ clientName, clientImg, clientId, productName, price, status }) => ({
    title: clientName,
    avatar: clientImg,
    chipType: chips[status][0],
    chipText: t(chips[status][1]),
    description: productName,
    bottomText: `${status === 'refund' ? '-' : ''}${moneyText(price, day.currency)}`,
    linkToRedirect: profileOf(clientId),
  }))
}
