export { default as BrandCard } from './brandCard.vue'
export { filledSignUp, finishPaidSignUp } from './checkoutSession'
