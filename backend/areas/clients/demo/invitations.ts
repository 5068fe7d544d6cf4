/*
 * Inserts seven guests of the demo's coach into the store, each with an email made from the name
 * and a checkout link that carries the same details. Ages in days from the table go to `day` as
 * negative offsets.
 */
import { checkoutLink, formatDiacriticString } from '@/records'
import type { Demo } from '@backend/demo'

/**
 * Both counts run back from today: 95 and 93 mean enrolled two days after being invited.
 */
type Row = [name: string, surname: string, sentDaysAgo: number, joinedDaysAgo?: number]

const invited: Row[] = [
  ['Elena', 'Pardo', 1],
  ['Max', 'Zimmermann', 3],
  ['Harriet', 'Cole', 6],
  ['Diego', 'Luna', 12],
  ['Leonie', 'Fischer', 95, 93],
  ['Tomás', 'Guerrero', 140, 139],
  ['Ben', 'Atkinson', 210, 202],
]

export function fillInvitations({ store, newId, day, rootUrl, teams: { coach } }: Demo): void {
  for (const [name, surname, sent, joined] of invited) {
    const email = formatDiacriticString(`${name}.${surname}@demo.test`).toLowerCase()
    const known = { product: 'invitation', email, name, surname }
    store.Guests.insert({
      _id: newId(),
      type: 'client',
      professionalId: coach._id,
      name,
      surname,
      email,
      plan: 'NA',
      createdAt: day(-sent),
      ...(joined !== undefined && { enrolledAt: day(-joined) }),
      url: checkoutLink(rootUrl, coach.personalData.subdomain!, known),
    })
  }
}
