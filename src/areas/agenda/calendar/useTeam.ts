/*
 * Puts the leader and the collaborators into one reactive list. Professionals and other callers
 * ask different questions for it, and the collaborators already known to the account stand in
 * until there is an answer.
 */
import { computed } from 'vue'
import { teamOf } from '@/records'
import { collaborators } from '@/shell/account/team'
import { toastFailuresOf, useQuestion } from '@/shell/kit'
import { caller, isProfessional, Professionals, qvCall } from '@/shell/live'

/** The people whose calendars can be shown, the leader first. */
export function useTeam() {
  const profId = teamOf(caller())!
  const asked = useQuestion(() =>
    isProfessional()
      ? qvCall('allCollaborators', { userId: caller().user!._id, profId })
      : qvCall('callCollaborators', { profId }),
  )
  if (!isProfessional()) toastFailuresOf(asked)
  // `flat` joins the single leader with the array of collaborators, and removes the empty array
  // that stands for a leader who isn't loaded.
  return computed(() => [Professionals.get(profId) ?? [], asked.answer.value ?? collaborators()].flat())
}
