/*
 * Derives new session vouchers when a redemption is added, taken back or corrected, leaving the
 * given voucher unaltered.
 */
import type { Redemption, SessionVoucher } from './voucher'

// The count and the list only ever change together.

export function withRedemption<Entry>(voucher: SessionVoucher, redemption: Entry) {
  return {
    ...voucher,
    consumedSessions: voucher.consumedSessions + 1,
    redeemDates: [...(voucher.redeemDates ?? []), redemption],
  }
}

export function withoutRedemption(voucher: SessionVoucher, id: string): SessionVoucher {
  const redeemDates = voucher.redeemDates?.filter((redemption) => redemption.id !== id)
  // Equal lengths mean that no redemption had this id, or that there is no list; the count must
  // then stay too.
  if (redeemDates?.length === voucher.redeemDates?.length) return voucher
  return { ...voucher, consumedSessions: voucher.consumedSessions - 1, redeemDates }
}

export function withCorrection(
  voucher: SessionVoucher,
  { id, comment, categorySession }: Pick<Redemption, 'id' | 'comment' | 'categorySession'>,
): SessionVoucher {
  // The comment is replaced in any case, the category only when one is given.
  const redeemDates = voucher.redeemDates?.map((redemption) =>
    redemption.id === id
      ? { ...redemption, comment, ...(categorySession && { categorySession }) }
      : redemption,
  )
  return { ...voucher, redeemDates }
}
