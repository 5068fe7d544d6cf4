import { fullName } from '@/records'
import type { CardioActivity } from '@/records/training/cardio'
import { imageLink } from '@/shell/account/pictures'
import { Professionals } from '@/shell/live'

/** The address of an activity's picture, which is a stock path or an uploaded file. */
export function cardioImage(image: string | undefined): string | undefined {
  return image?.startsWith('/img/') ? image : imageLink(image)
}

/** The author's current name or, if he has left the team, the name stored with the activity. */
export function cardioOwnerName({ owner, ownerName }: CardioActivity): string {
  const member = Professionals.get(owner)
  return member ? fullName(member) : ownerName
}
