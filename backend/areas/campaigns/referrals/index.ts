import { together } from '@backend/engine'
import { configuration } from './configuration'
import { figures } from './figures'
import { lists } from './lists'
import { rewards } from './rewards'

/** Clients bring clients: by an embassador's link comes a lead, and when he is made a client the embassador is rewarded. */
export const referralCampaign = together(configuration, figures, lists, rewards)
