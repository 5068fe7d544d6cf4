import { noSessionChoices, type SessionChoices } from '@/records/agenda'
import { caller } from '@/shell/live'

export interface SessionListChoices extends SessionChoices {
  calendars: string[]
}

export const firstChoices = (): SessionListChoices => ({
  ...noSessionChoices(),
  calendars: [caller().professional!._id],
})
