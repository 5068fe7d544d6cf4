/*
 * Hands the business dashboard's event names, one for the data filter and three for its views, to
 * trackingEvents under one group and exports the result.
 */
import { trackingEvents } from '@/shell/tracking'

export const TRACKING_EVENTS = trackingEvents({
  businessDashboard: [
    'PRO_PAYMENTS_BUSINESSDATA_DATA_FILTER',
    'PRO_PAYMENTS_BUSINESSDATA_CUSTOMERS_VIEW',
    'PRO_PAYMENTS_BUSINESSDATA_FINANCE_VIEW',
    'PRO_PAYMENTS_BUSINESSDATA_SERVICES_VIEW',
  ],
})
