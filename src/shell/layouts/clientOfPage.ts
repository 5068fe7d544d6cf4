import { computed, ref, watch, watchEffect, type ComputedRef } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { fullName, isActiveClient } from '@/records'
import { toast } from '@/shell/kit'
import { t } from '@/shell/language'
import { Clients, useSubscription } from '@/shell/live'
import { showNotFoundPage } from '@/shell/pages/notFound'

/**
 * Loads the client whose id is in the address, for as long as pages of this client are open. These pages can rely on
 * `Clients.get(clientId)`. The result is true once the client has been loaded, and always on pages without a client.
 */
export function useClientOfPage(): ComputedRef<boolean> {
  const route = useRoute()
  const router = useRouter()
  const clientId = computed(() => route.params.clientId && String(route.params.clientId))
  const { ready, loading, error } = useSubscription(() =>
    clientId.value ? ['clientProfileByID', clientId.value, String(route.name)] : undefined,
  )
  /**
   * The id of the client whose record is completely loaded. Other pages of the same client don't wait for it again.
   */
  const arrived = ref<string>()
  watch(
    () => !loading.value && (ready.value ? clientId.value : undefined),
    (id) => id !== false && (arrived.value = id),
    { immediate: true, flush: 'post' },
  )
  const client = computed(() =>
    clientId.value && arrived.value === clientId.value ? Clients.get(clientId.value) : undefined,
  )

  watchEffect(() => {
    if (!clientId.value || loading.value) return
    // The page comes back if, for example, a collaborator gets access to the client again.
    showNotFoundPage(Boolean(error.value) || (arrived.value === clientId.value && !client.value))
  })
  // The client has been deleted, or now belongs to somebody else.
  watch(client, (now, before) => {
    const isOpen = before?._id === clientId.value
    if (!now && isOpen) toast(t('frame.CLIENT_GONE', { name: fullName(before) }))
  })
  watch(
    () => [client.value && isActiveClient(client.value), route.name] as const,
    ([isActive, page], before) => {
      if (isActive !== false || page === 'clientInformation') return
      void router.replace({ name: 'clientInformation', params: { clientId: clientId.value } })
      // A colleague has archived the client while one of the client's pages was open here.
      if (before?.[0]) toast(t('frame.CLIENT_ARCHIVED', { name: fullName(client.value) }))
    },
    { immediate: true },
  )
  return computed(() => !clientId.value || client.value !== undefined)
}
