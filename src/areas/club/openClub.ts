import { openDialog } from '@/shell/kit'
import { caller } from '@/shell/live'
import { enterClub, type Way } from './enterClub'

export const isMember = () => Boolean(caller().professional?.pexoClub?.active)

/** What every entry to the club does: a member goes in, anybody else is asked to join. */
export function openClub(way?: Way): void {
  if (isMember()) enterClub(way)
  else void openDialog(() => import('./pexoClubModal.vue'))
}
