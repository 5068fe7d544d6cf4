import { cardioImage } from '@/areas/training'
import type { TaskOf } from '@/records/planning'
import { replicas } from '@/shell/live'

const CARDIO_ACTIVITIES = ['Running', 'Walking', 'Cycling', 'Swimming', 'Elliptical', 'Rowing', 'Hiking'].map(
  (name) => ({ name, img: `/img/cardio/${name.toLowerCase()}.svg` }),
)

/**
 * The picture of a cardio task. Of the fields that can name one, the first that is set decides, even if it yields no
 * picture.
 */
export function imageCardio(task: TaskOf<'cardio'>): string | undefined {
  if (task.image) return cardioImage(task.image)
  if (task.activity) return CARDIO_ACTIVITIES.find(({ name }) => name === task.activity)?.img
  return cardioImage(
    task.cardioLibraryId ? replicas.Cardio.get(task.cardioLibraryId)?.image : task.cardioImage,
  )
}
