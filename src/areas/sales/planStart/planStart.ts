import { moneyText } from '@/records/figures/money'
import { showMessage } from '@/shell/kit'
import { t } from '@/shell/language'
import { qvCall, replicas } from '@/shell/live'
import { dateLong } from '@/shell/words/dates'

/**
 * Describes what the client will pay if the plan starts now or on the given day, to be shown in the question whether
 * to start it.
 */
export async function textOfPlanStart(clientId: string, newStartDate?: Date): Promise<string> {
  const terms = await qvCall('getPlanStartTerms', { clientId, newStartDate })
  const { charged, currency, nextPayment, lostPlaces } = terms
  const price = moneyText(charged, currency)
  return [
    charged > 0 && t(newStartDate ? 'planStart.CHARGED_THEN' : 'planStart.CHARGED_NOW', { price }),
    charged === 0 && t('planStart.NOT_CHARGED'),
    nextPayment && t('planStart.NEXT_PAYMENT', { day: dateLong(nextPayment) }),
    lostPlaces > 0 && t('planStart.LOST_PLACES', { count: lostPlaces }),
  ]
    .filter(Boolean)
    .join(' ')
}

/** Shows the result of starting a plan. The card is charged at once, and that may have failed. */
export function tellPlanStarted(clientId: string): void {
  const isUnpaid = replicas.Clients.get(clientId)?.subscriptionData.status === 'past_due'
  if (isUnpaid)
    showMessage(t('planStart.DECLINED'), { title: t('planStart.DECLINED_TITLE'), icon: 'warning' })
  else showMessage(t('modals.newevent.INITPLANOK'), { title: t('rovorizovide.PERFECT'), icon: 'success' })
}
