/*
 * Gives the two demo sellers, coach and rival, a local payment account opened 400 days ago,
 * connecting each with the code that `openAccount` hands back.
 */
import { businessName } from '@/records'
import type { Demo } from '@backend/demo'
import { openAccount } from '@backend/outside/payments/local/accounts'
import { connectAccount } from '../connecting'

export function fillPaymentAccounts(demo: Demo): void {
  for (const seller of [demo.teams.coach, demo.teams.rival]) {
    const applicant = { name: businessName(seller), email: seller.personalData.email, country: 'ES' } as const
    connectAccount(demo, seller._id, openAccount(demo.as(seller, demo.day(-400)), applicant))
  }
}
