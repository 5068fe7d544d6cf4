/** Wraps content that only sellers who accept cards can use. The others see how to begin with card payments. */
export { default as NeedsPaymentAccount } from './connecting/needsPaymentAccount.vue'
