/*
 * Re-exports the sign-up's shared parts, and loads the legal text through a separate dynamic
 * import.
 */
import { lazyPart } from '@/shell/waiting/lazyPart'

export { default as BrandCard } from './brandCard.vue'
export { filledSignUp, finishPaidSignUp, whilePaying } from './checkoutSession'
export { privacyLink, termsLink } from './legalLink'
export const LegalText = lazyPart(() => import('./legalText.vue'))
