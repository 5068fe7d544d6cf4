import { t } from '@/shell/language'
import { Refusal } from '@/store'
import { reasonText } from '../alerts/reasonText'

/** Why something can't be loaded. Without a connection it loads by itself later, since the question is asked again. */
export const loadingProblem = (reason: string): string =>
  reason === 'no-connection' ? t('frame.noConnection.LOADS') : reasonText(new Refusal(reason))
