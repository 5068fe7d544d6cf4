import { together } from '@backend/engine'
import { configuration } from './configuration'
import { figures } from './figures'
import { lists } from './lists'
import { rewards } from './rewards'

/**
 * Clients bring new clients. Somebody who signs up by the link of a client (the ambassador) becomes a lead, and when
 * the lead is made a client, the ambassador gets a reward.
 */
export const referralCampaign = together(configuration, figures, lists, rewards)
