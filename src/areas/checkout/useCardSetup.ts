import { onMounted, onUnmounted, ref, type ShallowRef } from 'vue'
import { Session } from '@/realtime'
import { useAction } from '@/shell/kit'
import { currentUser, qvCall } from '@/shell/live'
import { cardClientFor, type CardClient, type ConfirmedSetup, type SetupResult } from './card/cardClient'

/** Keeps one card field in the container, and saves its card on the seller's account. */
export function useCardSetup(sellerId: string, container: Readonly<ShallowRef<HTMLElement | null>>) {
  const problem = ref<string>()
  let field: CardClient | undefined
  let secret: string | undefined
  let confirmed: SetupResult | undefined

  /** Without the busy indicator, which would swallow what the buyer is typing. */
  const newSecret = async () => (await qvCall('createPaymentIntent', { profId: sellerId })).client_secret

  const opening = useAction(async () => {
    // The payment data in `Session` belong to the professional of a signed-in client, who need not be the seller.
    const paymentsData = (await qvCall('professional.getPaymentsInfoById', sellerId))?.paymentsData
    if (!currentUser()) Session.set('paymentsData', paymentsData)
    if (!field) mount(await cardClientFor(paymentsData!.stripe_user_id!))
    // Without a field, the buyer has left the page meanwhile.
    if (field) secret ??= await newSecret()
  })

  function mount(made: CardClient): void {
    if (!container.value) return
    field = made
    field.mount(container.value)
    field.onChange((message) => {
      problem.value = message
      if (confirmed) startOver()
    })
  }

  /** A set-up is for one card and one sale, so another card or another try needs a new one. */
  function startOver(): void {
    secret = confirmed = undefined
  }

  /** For a purchase that costs nothing. The backend needs a set-up all the same, to sell only once. */
  async function withoutCard(): Promise<ConfirmedSetup> {
    secret ??= await newSecret()
    return { setupIntent: { id: secret.split('_secret')[0]!, payment_method: '' } }
  }

  /** Called again for the same card it answers with the same set-up, which the backend charges only once. */
  async function confirm(name: string): Promise<SetupResult> {
    secret ??= await newSecret()
    const result = confirmed ?? (await field!.confirmSetup(secret, { name }))
    if (!result.error) confirmed = result
    return result
  }

  onMounted(opening.run)
  onUnmounted(() => field?.destroy())
  return { opening, problem, confirm, withoutCard, startOver }
}
