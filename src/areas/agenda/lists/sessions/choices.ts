import { maySeeTeamCalendars } from '@/records'
import { noSessionChoices, type SessionChoices } from '@/records/agenda'
import { may } from '@/shell/account/preferences'
import { teamMembers } from '@/shell/account/team'
import { caller } from '@/shell/live'

export interface SessionListChoices extends SessionChoices {
  calendars: string[]
}

/** What the list shows without a filter: every calendar that the user may see. */
export const firstChoices = (): SessionListChoices => ({
  ...noSessionChoices(),
  calendars: may(maySeeTeamCalendars) ? teamMembers().map(({ _id }) => _id) : [caller().professional!._id],
})
