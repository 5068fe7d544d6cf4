/*
 * Takes each colleague through the same steps: an account and a professional's record, the opening
 * of the business, the note of who referred them, and a subscription if there is a price. The
 * coach must be in the store already, because her referral code is read from there.
 */
import { firstCustomMetrics, firstPreferences } from '@/records'
import { activateSubscription, noteReferral } from '@backend/areas/referrals/codes'
import { businessOpened } from '@backend/areas/signUp/opened'
import type { Demo } from '.'

const colleagues = [
  { name: 'Irene', surname: 'Campos', business: 'Pilates Irene', since: -210, price: 29.9 },
  { name: 'Tomás', surname: 'Aguilar', business: 'Aguilar Rendimiento', since: -96, price: 49 },
  { name: 'Hannah', surname: 'Reed', business: 'Reed Yoga', country: 'GB', since: -41 },
  { name: 'Bruno', surname: 'Salas', business: 'Salas Fisio', since: -4 },
]

/**
 * The professionals to whom the coach has recommended the service: two pay, one has let the trial end, and one is
 * still trying it.
 */
export function fillReferrals(demo: Demo): void {
  const { store, newId, day, account, teams } = demo
  const { referralCode } = store.Professionals.get(teams.coach._id)!.personalData
  // What is left in person after these three are taken out goes into the personal data as it
  // stands.
  for (const { since, price, country = 'ES', ...person } of colleagues) {
    // Only the first space is removed, which is enough for names of two words: "Reed Yoga" becomes
    // "reedyoga".
    const subdomain = person.business.replace(' ', '').toLowerCase()
    const personalData = { ...person, subdomain, email: `${subdomain}@demo.test`, ipinfo: { country } }
    const _id = store.Professionals.insert({
      _id: newId(),
      userId: account(personalData, 'professional'),
      createdAt: day(since),
      personalData,
      subscriptionData: {},
      preferences: country === 'GB' ? firstPreferences('en', 'gbp') : firstPreferences('es'),
      customMetrics: firstCustomMetrics(day(since)),
    })
    const colleague = store.Professionals.get(_id)!
    businessOpened(demo, colleague)
    noteReferral(demo, colleague, referralCode)
    // Those who pay start 12 days after they joined, so Irene, who came on day -210, pays from day
    // -198.
    if (price) activateSubscription(demo.as(colleague, day(since + 12)), colleague, price)
  }
}
