/*
 * Declares two tracking events and exports just the innermost group, `clients.historical`.
 */
import { trackingEvents } from '@/shell/tracking'

export const events = trackingEvents({
  clients: {
    historical: [
      'PRO_CLIENTS_HISTORICAL_ADD_ALLERGIES_MODAL_VIEW',
      'PRO_CLIENTS_HISTORICAL_CLINICAL_DATA_SAVE',
    ],
  },
}).clients.historical
