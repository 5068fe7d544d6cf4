import { openDialog } from '@/shell/kit'
import { caller } from '@/shell/live'
import { enterClub } from './enterClub'

export const isMember = () => Boolean(caller().professional?.pexoClub?.active)

/** What every entry to the club does: a member goes in, anybody else is asked to join. */
export function openClub(): void {
  if (isMember()) enterClub()
  else void openDialog(() => import('./pexoClubModal.vue'))
}
