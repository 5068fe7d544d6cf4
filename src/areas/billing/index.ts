import { lazyPart } from '@/shell/waiting/lazyPart'

/** The payments in a client's profile; each takes the `client`. */
export const ClientPaymentInvoice = lazyPart(() => import('./profile/clientPaymentInvoice.vue'))
export const ClientPaymentReceipt = lazyPart(() => import('./profile/clientPaymentReceipt.vue'))

/** A tab of the settings. */
export const MyReports = lazyPart(() => import('./reports/myReports.vue'))

/** Blocks of a client's profile; each takes the `client`. */
export const ManageSubscription = lazyPart(() => import('./plan/manageSubscription.vue'))
export const ProductOffer = lazyPart(() => import('./plan/productOffer.vue'))
