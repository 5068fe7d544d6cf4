import { STRIPEPUBLISHABLEKEY } from '@/shell/settings'
import { localCard } from './localCard'

export type ConfirmedSetup = { setupIntent: { id: string; payment_method: string }; error?: undefined }
export type RefusedSetup = { error: { code?: string; message?: string } }
export type SetupResult = ConfirmedSetup | RefusedSetup

/** The one card field of a page. What is typed into it stays there: the application only learns that a card was saved. */
export interface CardClient {
  mount(container: HTMLElement): void
  /** Tells at each change what is wrong with the card, if anything. */
  onChange(listener: (problem: string | undefined) => void): void
  confirmSetup(clientSecret: string, billingDetails: { name: string }): Promise<SetupResult>
  destroy(): void
}

/** For cards that are saved on that connected account. */
export async function cardClientFor(accountId: string): Promise<CardClient> {
  if (!STRIPEPUBLISHABLEKEY) return localCard()
  const { providerCard } = await import('./providerCard')
  return providerCard(STRIPEPUBLISHABLEKEY, accountId)
}
