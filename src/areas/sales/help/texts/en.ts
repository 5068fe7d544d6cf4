/**
 * English questions and answers about being paid by card, and the type against which the German
 * and Spanish versions are checked. Most questions pair with a key ending in _ANSWER, but FEES is
 * answered by several pieces: WITHSTRIPE breaks off at "with" so that more can follow, and the
 * PERCENTAGE_DATA text depends on the currency, with entries for EUR, GBP and USD. Those three
 * carry b tags and therefore have to be rendered as markup. The answers promise behaviour, such as
 * clients keeping a deleted plan, so they must stay in step with the deletion texts for offers.
 */
export default {
  payments: {
    questions: {
      INTRO: 'What professionals ask most about being paid by card.',
      START: 'What do I need to start?',
      START_ANSWER:
        'A payment account, which you create from the overview. The provider asks who you are and where to send the money, then reviews your details. Once your account is approved, plans, products and coupons appear in this menu.',
      SELL: 'How do my clients pay?',
      SELL_ANSWER:
        'Every plan and product has its own link. Whoever opens it signs up, pays by card and appears among your clients. A plan is then charged automatically until it is cancelled; a product is charged once.',
      FEES: 'What does it cost?',
      ONLYCLIENTS: 'You only pay when a client pays you.',
      WITHSTRIPE: 'The payment provider’s fee for each payment with',
      PERCENTAGE_DATA_EUR:
        'This fee is for payments in <b>euros</b> with European cards. Others may cost more.',
      PERCENTAGE_DATA_GBP:
        'This fee is for payments in <b>pounds</b> with British cards. Others may cost more.',
      PERCENTAGE_DATA_USD:
        'This fee is for payments in <b>dollars</b> with domestic cards. Others may cost more.',
      STRIPECHARGE: 'It is taken off each payment before the money reaches you.',
      PAYOUTS: 'When do I get my money?',
      PAYOUTS_ANSWER:
        'Payments build up in your account’s balance for a few days. From there the provider transfers them to your bank account automatically.',
      FAILED: 'What if a payment fails?',
      FAILED_ANSWER:
        'The invoice stays open, and the client is marked in your list, so that you can get in touch.',
      PRICES: 'Can I change a price?',
      PRICES_ANSWER:
        'Clients keep the price they agreed to. To charge a new one, create a new plan or product and delete the old one: anyone who already has it keeps it. For a discount, create a coupon.',
      SAFE: 'Are my clients’ cards safe?',
      SAFE_ANSWER:
        'Card numbers go straight to the payment provider. Neither you nor we ever see or keep them.',
    },
  },
}
