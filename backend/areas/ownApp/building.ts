/*
 * Moves a professional's app through its outside build by writing to the professional's record.
 * Each command first resolves the user id to a team leader and returns one sentence that reports
 * the result. A failed check throws before the update, so the record stays as it was.
 */
import { isWebAddress, type Professional } from '@/records'
import { sentBrandOf } from '@/records/ownApp'
import type { Context } from '@backend/engine'
import { sentBrand } from '.'

/**
 * Professionals' own apps are built outside this application. With these commands the people who build them report
 * their progress.
 */

export function activateApp({ store, now }: Context, userId: string, address: string): string {
  const professional = leaderOf(store, userId, address)
  if (!sentBrandOf(professional).updatedAt) throw new Error(`${address} has sent nothing for an app yet`)
  store.Professionals.update(professional._id, { [`${sentBrand}.activeAt`]: now })
  return `What ${address} has sent for the app is active`
}

/**
 * Pages count by position: the first is Android's, the second iOS's. With no pages, `every` passes
 * on the empty list and only the flag is set.
 */
export function publishApp({ store }: Context, userId: string, address: string, pages: string[]): string {
  const [android, ios] = pages
  if (!pages.every(isWebAddress)) throw new Error('The pages in the stores have to be web addresses')
  store.Professionals.update(leaderOf(store, userId, address)._id, {
    'subscriptionData.activeCustomApp': true,
    ...(android && { 'personalData.linkToStores': { android, ...(ios && { ios }) } }),
  })
  return `${address} has a published app`
}

/**
 * Records that name a `teamProfessional` don't match, so their users get the same error as
 * somebody without a professional record.
 */
function leaderOf(store: Context['store'], userId: string, address: string): Professional {
  const professional = store.Professionals.findOne({ userId, 'subscriptionData.teamProfessional': null })
  if (!professional) throw new Error(`${address} is no professional`)
  return professional
}
