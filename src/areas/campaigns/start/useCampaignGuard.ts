import { watch } from 'vue'
import { useRouter } from 'vue-router'
import { API_REFERAL_CAMPAIGN } from '@/shell/api/referalCampaign'
import { useQuestion } from '@/shell/kit'
import { currentUser, qvCall } from '@/shell/live'

/**
 * The start page is for those who sell here and have no campaign yet; the others are led on. The dashboard has no such
 * guard, since it is the only way in for whoever pays his rewards by hand.
 */
export function useCampaignGuard(): void {
  const router = useRouter()
  const elsewhere = useQuestion(async () => {
    const exists = await API_REFERAL_CAMPAIGN.campaignExists()
    const account = (await qvCall('professional.getPaymentsInfoByUserId', currentUser()!._id))?.paymentsData
    if (exists) return 'mgm-dashboard'
    return !account || account.disabled ? 'dashboardProfessional' : undefined
  })
  watch(elsewhere.answer, (name) => name && router.replace({ name }))
}
