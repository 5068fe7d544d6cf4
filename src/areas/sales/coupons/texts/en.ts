/**
 * English wording for coupons, and the model for the other languages: the German and Spanish
 * objects are checked against the type of this one, so a key renamed here has to be renamed there
 * and in the calls to t. couponText fills __amount__ with a sum or a percentage, and __count__
 * with the number of payments. FOREVER exists twice: under managesubs it is a sentence with an
 * amount, under newcoupon a bare choice of duration. HOUR states what couponOf does with the date,
 * which becomes 00:00 UTC of the chosen day.
 */
export default {
  clients: {
    managesubs: {
      FOREVER: '__amount__ off every payment',
      ONCE: '__amount__ off once',
      DURING: '__amount__ off for __count__ payment',
      DURING_plural: '__amount__ off for __count__ payments',
    },
    table: {
      SEARCHCOUPONS: 'Search coupons',
    },
  },
  dashboard: {
    swal: {
      TITLEDELETECOUPON: 'Delete the coupon “__productName__”?',
      IFDELETECOUPON: 'Nobody will be able to use its code any more. Discounts already given still apply.',
      CONFIRMDELETECOUPON: 'Delete coupon',
      PRODUCTELIMINATED: 'The coupon has been deleted.',
    },
  },
  modals: {
    newcoupon: {
      NEWCOUPON: 'New coupon',
      NAMECOUPON: 'Code',
      NOSPACES: 'Enter a code without spaces.',
      INFO: 'What your clients type when they pay. It is saved in capitals.',
      DISCOUNT: 'A percentage off',
      DISCOUNTFIX: 'A fixed amount off',
      PERCENT: 'Percentage',
      CUANTITY: 'Amount',
      FRECUENCY: 'Duration',
      ONES: 'Once',
      FOREVER: 'Forever',
      ALOT: 'Several payments',
      TIMECOUPON: 'How long the discount lasts in a plan.',
      MONTHS: 'Payments',
      USELIMIT: 'Limits',
      EXPIRATION: 'Expires on',
      HOUR: 'It ends as that day begins, at 00:00 UTC.',
      TIMES: 'Number of uses',
      TIMESTEXT: 'By all clients together. Leave it empty for no limit.',
      COUPONCREATED: 'The coupon is ready to be used.',
      ERROR: 'The coupon couldn’t be created. Please try again.',
      ERRORCARACTERS: 'Check what you typed: it is empty, or has characters that can’t be used here.',
      ERRORDUPLICATENAME: 'You already have a coupon with this code.',
    },
  },
  payments: {
    coupons: {
      TEXTDESC: 'Discount codes that your clients enter when they pay.',
      CREATECOUPON: 'New coupon',
      USES: 'Uses',
      EXPIRATION: 'Expires',
      NONE: 'No coupons yet',
      NONE_TEXT: 'Create one for a campaign, or to thank a client.',
    },
  },
  team: {
    INACTIVE: 'Inactive',
  },
}
