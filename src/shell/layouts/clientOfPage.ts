import { computed, ref, watch, watchEffect, type ComputedRef } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { fullName, isActiveClient } from '@/records'
import { toast } from '@/shell/kit'
import { t } from '@/shell/language'
import { Clients, useSubscription } from '@/shell/live'
import { showNotFoundPage } from '@/shell/pages/notFound'

/**
 * Brings the client whom the address names, for as long as his pages are open: they can rely on `Clients.get(clientId)`.
 * True when he is there, and on all pages without a client.
 */
export function useClientOfPage(): ComputedRef<boolean> {
  const route = useRoute()
  const router = useRouter()
  const clientId = computed(() => route.params.clientId && String(route.params.clientId))
  const { ready, loading, error } = useSubscription(() =>
    clientId.value ? ['clientProfileByID', clientId.value, String(route.name)] : undefined,
  )
  /** Whose record has come whole: his other pages don't wait for it again. */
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
    // Who is taken from a collaborator may be given back.
    showNotFoundPage(Boolean(error.value) || (arrived.value === clientId.value && !client.value))
  })
  // Deleted, or somebody else's now.
  watch(client, (now, before) => {
    const isOpen = before?._id === clientId.value
    if (!now && isOpen) toast(t('frame.CLIENT_GONE', { name: fullName(before) }))
  })
  watch(
    () => [client.value && isActiveClient(client.value), route.name] as const,
    ([isActive, page], before) => {
      if (isActive !== false || page === 'clientInformation') return
      void router.replace({ name: 'clientInformation', params: { clientId: clientId.value } })
      // A colleague has archived him while something of his was open here.
      if (before?.[0]) toast(t('frame.CLIENT_ARCHIVED', { name: fullName(client.value) }))
    },
    { immediate: true },
  )
  return computed(() => !clientId.value || client.value !== undefined)
}
