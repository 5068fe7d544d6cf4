import { watch } from 'vue'
import { useRouter } from 'vue-router'
import { API_REFERAL_CAMPAIGN } from '@/shell/api/referalCampaign'
import { useQuestion } from '@/shell/kit'
import { currentUser, qvCall } from '@/shell/live'

/**
 * Leads away from the start page unless the professional accepts payments and has no campaign yet. The dashboard has
 * no such guard: professionals who pay rewards by hand have no other way to their campaign.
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
