/**
 * Gives the English sentences for starting a plan. CHARGED_THEN replaces CHARGED_NOW when a start
 * date was passed, and NOT_CHARGED replaces both when the charge is exactly 0. LOST_PLACES is left
 * out when no places are lost.
 */
export default {
  planStart: {
    CHARGED_NOW: '__price__ is charged now.',
    CHARGED_THEN: '__price__ is charged on that day.',
    NOT_CHARGED: 'Nothing extra is charged.',
    NEXT_PAYMENT: 'The next payment is on __day__.',
    LOST_PLACES:
      'A session before the start date, booked with this plan, will be cancelled unless another voucher pays for it.',
    LOST_PLACES_plural:
      '__count__ sessions before the start date, booked with this plan, will be cancelled unless another voucher pays for them.',
    DECLINED_TITLE: 'The card was declined',
    DECLINED:
      'The plan has started, but it isn’t paid yet. Your client gets an e-mail with a link for the payment.',
  },
}
