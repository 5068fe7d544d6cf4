import { lazyPart } from '@/shell/waiting/lazyPart'

/** `<VoucherCard :voucher is-client />`: to be read, with its state. */
export const VoucherCard = lazyPart(() => import('./card/voucherCard.vue'))

/**
 * `<ProductVoucher v-model="voucher" generated-by="SUBPLAN" :may-add />`: adds, changes and removes the voucher in the
 * form of a plan or product.
 */
export const ProductVoucher = lazyPart(() => import('./editor/productVoucher.vue'))

/** The block of a client's profile; takes the `client`. */
export const ClientVouchers = lazyPart(() => import('./list/clientVouchers.vue'))

export { voucherZone } from './zone'
