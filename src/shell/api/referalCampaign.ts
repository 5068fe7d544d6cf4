/*
 * Offers the backend calls of the referral campaigns as one object. Most are plain names handed to
 * `apiOf`; the two methods below them choose or combine calls and therefore use `qvCall` directly.
 */
import { apiOf, qvCall } from '@/shell/live'

export const API_REFERAL_CAMPAIGN = {
  ...apiOf({
    activateLead: 'referalCampaigns.leads.activate',
    campaignExists: 'referalCampaigns.campaign.exists',
    deleteLead: 'referalCampaigns.leads.delete',
    deleteLeadsMassive: 'referalCampaigns.leads.deleteMassive',
    getCampaignByLoggedUser: 'referalCampaigns.configuration.get',
    getCampaignClients: 'referalCampaigns.clients.list',
    getCampaignEmbassadors: 'referalCampaigns.embassadors.list',
    getCampaignForClient: 'referalCampaigns.campaign.forClient',
    getCampaignIndicators: 'referalCampaigns.campaign.indicators',
    getCampaignPrice: 'referalCampaigns.configuration.getPrice',
    getEmbassadorDashboard: 'referalCampaigns.embassadors.dashboard',
    leadsToClientsMassive: 'referalCampaigns.leads.activateMassive',
    notifyReminderEmbassadors: 'referalCampaigns.embassadors.notifyReminder',
    payRewards: 'referalCampaigns.rewards.pay',
    saveCampaign: 'referalCampaigns.configuration.save',
  }),

  /** Without an id, it checks the caller's own campaign. */
  isCampaignActive(campaignId?: string): Promise<boolean> {
    // An empty id counts as none, so it leads to the caller's own campaign as well.
    return campaignId
      ? qvCall('referalCampaigns.campaign.active.byId', campaignId)
      : qvCall('referalCampaigns.campaign.active.byProf')
  },

  // Reads the caller's configuration first and cancels only an active campaign. Without a
  // campaign, or with a stopped one, it resolves without a second call. If either call fails, the
  // promise rejects.
  async cancelReferalCampaign(): Promise<void> {
    const campaign = await qvCall('referalCampaigns.configuration.get')
    if (campaign?.active) await qvCall('referalCampaigns.configuration.cancelCampaign')
  },
}
