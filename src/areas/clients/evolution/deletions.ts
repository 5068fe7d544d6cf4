/*
 * Deletes a metric, a check or a set of photos of a client. Each function asks for consent first,
 * then waits for the backend and only then reports success, so a refusal changes nothing and a
 * failed call shows no success message.
 */
import {
  removeCheckForClientByCheck,
  removePhotosForClient,
  type Check,
  type PhotoSet,
} from '@/records/evolution'
import { confirmedDeletion, showDone } from '@/shell/kit'
import { t } from '@/shell/language'
import { isClient, qvCall, showAtOnce } from '@/shell/live'
import { analyticsTrack } from '@/shell/tracking'
import { TRACKING_EVENTS } from './tracking'

// The keys have to match the names passed to qvCall below. Deleting a metric has no entry here.
showAtOnce({ removeCheckForClientByCheck, removePhotosForClient })

const events = TRACKING_EVENTS.evolution

/** Only the team's deletions are tracked. Clients delete their own entries too. */
const track = (event: string) => isClient() || analyticsTrack(event)

const tellDeleted = (text: string) => showDone(t('clients.tags.DELETEFINAL'), text)

export async function deleteMetric(clientId: string, metricId: string): Promise<void> {
  if (!(await confirmedDeletion({ text: t('clients.clientside.evolution.NOTRETURN') }))) return
  await qvCall('removeMetricForClient', clientId, metricId)
  tellDeleted(t('clients.clientside.evolution.DELETEFINAL'))
}

export async function deleteCheck(clientId: string, check: Check): Promise<void> {
  // Sent before the question is answered, so it also counts deletions that are then cancelled. The
  // COMPLETED event follows only after the call has succeeded.
  track(events.PRO_PROGRESS_BODY_EVOLUTION_DELETE_REGISTER_MEASURES_CONFIRMATION)
  if (!(await confirmedDeletion({ text: t('clients.clientside.evolution.NOTRETURNREVIEW') }))) return
  await qvCall('removeCheckForClientByCheck', clientId, check)
  tellDeleted(t('clients.clientside.evolution.DELETEFINALREVIEW'))
  track(events.PRO_PROGRESS_BODY_EVOLUTION_DELETE_REGISTER_MEASURES_COMPLETED)
}

export async function deletePhotos(clientId: string, { date, id }: PhotoSet): Promise<void> {
  track(events.PRO_PROGRESS_PROGRESS_IMAGES_DELETE_IMAGE_CONFIRMATION)
  if (!(await confirmedDeletion({ text: t('clients.clientside.evolution.NOTRETURNPHOTOS') }))) return
  // The set is identified by its date and id together, passed as one object, unlike the separate
  // arguments of the other two calls.
  await qvCall('removePhotosForClient', { clientId, date, id })
  tellDeleted(t('clients.clientside.evolution.DELETEFINALPHOTOS'))
  track(events.PRO_PROGRESS_PROGRESS_IMAGES_DELETE_IMAGE_COMPLETED)
}
