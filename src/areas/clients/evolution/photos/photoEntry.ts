import type { Client } from '@/records'
import { newPhotosForClient, type BodyPhotos, type PhotoSide } from '@/records/evolution'
import { tellDone, toast } from '@/shell/kit'
import { t } from '@/shell/language'
import { qvCall, showAtOnce } from '@/shell/live'
import { clockAt } from '@/shell/words/dates'

showAtOnce({ newPhotosForClient })

export type PhotosForm = BodyPhotos & { day: string }

export const emptyPhotos = (): PhotosForm => ({ day: clockAt().format('YYYY-MM-DD') })

export const sideName = (side: PhotoSide) => t(`newphotos.sides.${side}`)

/** False when there is no photo to save. `calEventId` is the task of the calendar that the set completes. */
export async function savePhotos(client: Client, form: PhotosForm, calEventId?: string): Promise<boolean> {
  const { front, side, back, day } = form
  if (!front && !side && !back) {
    toast(t('newphotos.JUSTONE'), 'danger')
    return false
  }
  await qvCall('newPhotosForClient', client._id, front, side, back, calEventId, new Date(day))
  tellDone(t('rovorizovide.PERFECT'), t('newphotos.UPLOADOK'))
  return true
}
