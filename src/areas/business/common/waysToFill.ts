import { isCordova } from '@/shell/device/phone'
import { t } from '@/shell/language'

/** What a covered block says, and where it leads. */

/** A phone app has no tabs: a new window would show the application a second time, within itself. */
const toClientList = (label: string) => ({
  label,
  to: '/clientes/listado',
  target: isCordova() ? undefined : ('_blank' as const),
})

export const addClients = () => ({
  text: t('businessDashboard.client.EMPTY'),
  action: toClientList(t('businessDashboard.client.ADD_CLIENTS')),
})

export const assignActivity = () => ({
  text: t('businessDashboard.SAMPLE'),
  action: toClientList(t('businessDashboard.service.ASSIGN_ACTIVITY')),
})

export const sellProduct = () => ({
  text: t('businessDashboard.SAMPLE'),
  action: { label: t('businessDashboard.finance.START_SELLING'), to: '/pagos' },
})

export const createReceipt = () => ({
  text: t('businessDashboard.SAMPLE'),
  action: { label: t('businessDashboard.finance.CREATE_RECEIPT'), to: '/pagos-externos' },
})
