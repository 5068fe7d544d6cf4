import { staffWithPayments } from '@backend/access'
import { query } from '@backend/engine'

export const fees = {
  /** As the operator has set them, so that the help names what is really kept. */
  cardFees: query({ who: staffWithPayments, args: [], run: ({ settings }) => settings.cardFees }),
}
