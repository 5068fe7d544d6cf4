/*
 * Checks that saving a campaign's terms also switches off what depends on a switch that is off.
 * Each row names the switches before and after by letters, and `draft` builds both sides from
 * them.
 */
import { expect, test } from 'vitest'
import type { Professional } from '../people'
import { prepareCampaignDataForSave, type CampaignDraft } from '.'

/** By the letters of the switches that are on: campaign, reward, notices, chat (t) and e-mail. */
const draft = (on: string, referalReward?: number): CampaignDraft => ({
  active: on.includes('c'),
  comission: { rewardActive: on.includes('r'), referalReward, type: 'manual', quelvoComission: 0 },
  notification: {
    notificationActive: on.includes('n'),
    enableChat: on.includes('t'),
    enableEmail: on.includes('e'),
  },
})

test.each([
  ['all that is on stays', 'crnte', 'crnte', 12.5],
  ['a stopped campaign keeps nothing', 'rnte', '', 0],
  ['a reward that is off has no amount', 'cnt', 'cnt', 0],
  ['notices without a channel are off', 'crn', 'cr', 12.5],
  ['channels without notices are off', 'crte', 'cr', 12.5],
])('%s', (_, edited, stored, amount) => {
  // The empty professional has no `paymentsData`, so the reward type is worked out as 'manual',
  // which is also what `draft` writes.
  expect(prepareCampaignDataForSave(draft(edited, 12.5), {} as Professional)).toEqual(draft(stored, amount))
})
