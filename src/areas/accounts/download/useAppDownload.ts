import { computed } from 'vue'
import { useRoute } from 'vue-router'
import { packageIdOf } from '@/records/links/appStores'
import { API_PROFESSIONAL } from '@/shell/api/professional'
import { surroundings } from '@/shell/device/surroundings'
import { useQuestion } from '@/shell/kit'

/**
 * The phone app of the professional named in the address. `appName` is its package id, once the professional is
 * found.
 */
export function useAppDownload() {
  const subdomain = String(useRoute().params.subdomain ?? '')
  const owner = useQuestion(() => API_PROFESSIONAL.getPublicProfessionalBySubdomain(subdomain))
  const professional = computed(() => owner.answer.value?.personalData)
  const ownApp = computed(() => packageIdOf(professional.value?.linkToStores))
  return {
    appName: computed(() => professional.value && (ownApp.value ?? surroundings.clientApp.packageId)),
    businessName: computed(() => (ownApp.value && professional.value?.business) || 'Quelvo'),
  }
}
