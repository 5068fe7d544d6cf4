import type { Client } from '@/records'
import { newPhotosForClient, type BodyPhotos, type PhotoSide } from '@/records/evolution'
import { showDone, toast } from '@/shell/kit'
import { t } from '@/shell/language'
import { qvCall, showAtOnce } from '@/shell/live'
import { today } from '@/shell/words/dates'

showAtOnce({ newPhotosForClient })

/** Without a day they are today's. */
export type PhotosForm = BodyPhotos & { day?: string }

export const sideName = (side: PhotoSide) => t(`newphotos.sides.${side}`)

/** False when there is no photo to save. `calEventId` is the task of the calendar that the set completes. */
export async function savePhotos(client: Client, form: PhotosForm, calEventId?: string): Promise<boolean> {
  const { front, side, back, day = today() } = form
  if (!front && !side && !back) {
    toast(t('newphotos.JUSTONE'), 'danger')
    return false
  }
  await qvCall('newPhotosForClient', client._id, front, side, back, calEventId, new Date(day))
  showDone(t('rovorizovide.PERFECT'), t('newphotos.UPLOADOK'))
  return true
}
