/*
 * Fills the demo with unfinished sign-ups. A fixed list of visitors is turned into one lead each,
 * stored under the demo's coach with the step that was reached and a date counted back from the
 * demo's day.
 */
import { formatDiacriticString } from '@/records'
import type { LeadType } from '@/records/signUp'
import type { Demo } from '@backend/demo'

/**
 * The entries are read by position. The third value becomes the lead's type, so it has to be a
 * LeadType, and the fourth is a positive number of days that is negated later: 23 gives day(-23).
 */
const visitors: [name: string, surname: string, stoppedAt: LeadType, daysAgo: number][] = [
  ['Álvaro', 'Cifuentes', 'weight', 1],
  ['Greta', 'Lindner', 'goal', 2],
  ['Poppy', 'Ashworth', 'email', 2],
  ['Nerea', 'Olmedo', 'birthday', 9],
  ['Rafael', 'Quintana', 'height', 23],
]

/**
 * The coach must already be among the demo's teams, because his _id is what ties the leads to him.
 */
export function fillLeads({ store, newId, day, teams: { coach } }: Demo): void {
  for (const [name, surname, type, daysAgo] of visitors) {
    // The address is derived from the name and surname alone, so two entries with the same full
    // name would share one address.
    const email = formatDiacriticString(`${name}.${surname}@demo.test`).toLowerCase()
    // Unlike saveLead, this inserts without looking for a former lead of the same address. The
    // rule of one lead for each professional and address therefore rests on the names in the list
    // being different.
    store.Leads.insert({
      _id: newId(),
      professionalId: coach._id,
      name,
      surname,
      email,
      type,
      createdAt: day(-daysAgo),
    })
  }
}
