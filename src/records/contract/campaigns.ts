import type { Campaign } from '../campaigns'

export interface CampaignMethods {
  /** What the service announces to its professionals now. */
  getActiveCampaign(): Campaign[]
}
