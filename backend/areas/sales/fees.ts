import { staffWithPayments } from '@backend/access'
import { query } from '@backend/engine'

export const fees = {
  /** The card fees from the settings, so that the help names what is really deducted. */
  cardFees: query({ who: staffWithPayments, args: [], run: ({ settings }) => settings.cardFees }),
}
