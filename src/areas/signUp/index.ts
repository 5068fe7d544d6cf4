import { defineAsyncComponent } from 'vue'

export { default as BrandCard } from './brandCard.vue'
export { filledSignUp, finishPaidSignUp } from './checkoutSession'
export { privacyLink, termsLink } from './legalLink'
export const LegalText = defineAsyncComponent(() => import('./legalText.vue'))
