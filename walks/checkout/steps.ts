/*
 * Fills in the card fields; the number alone differs from call to call.
 */
import type { Window } from '../application'
import { fill } from '../signUp/forms'

export async function typeCard(page: Window, number: string): Promise<void> {
  await fill(page, { 'Card number': number, 'Expiry date': '1299', 'Security code': '123' })
}
