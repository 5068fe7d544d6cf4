import { defineAsyncComponent } from 'vue'

export { moneyText } from './amounts'

/** What the payments' first page and the account's page show once cards are accepted. */
export const PaymentsOverview = defineAsyncComponent(() => import('./overview/paymentsOverview.vue'))
export const AccountSummary = defineAsyncComponent(() => import('./account/accountSummary.vue'))

/** The payments in a client's profile; each takes the `client`. */
export const ClientPaymentInvoice = defineAsyncComponent(() => import('./profile/clientPaymentInvoice.vue'))
export const ClientPaymentReceipt = defineAsyncComponent(() => import('./profile/clientPaymentReceipt.vue'))

/** A tab of the settings. */
export const MyReports = defineAsyncComponent(() => import('./reports/myReports.vue'))

/** Blocks of a client's profile; each takes the `client`. */
export const ManageSubscription = defineAsyncComponent(() => import('./plan/manageSubscription.vue'))
export const ProductOffer = defineAsyncComponent(() => import('./plan/productOffer.vue'))
