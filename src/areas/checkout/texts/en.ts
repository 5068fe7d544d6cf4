/**
 * Holds the English checkout texts and is the pattern for the translations, whose `satisfies
 * Texts<typeof en>` takes its type from here. A key that is added, renamed or dropped here
 * therefore concerns the German and Spanish objects too. Some texts are fragments: `FIRSTPAY_AND`
 * starts in lower case because it reads on from an amount, as in “$5 for the first payment and
 * $20”, while `THEN` opens a sentence and needs two values, `__price__` and `__later__`.
 * `FAILEDPAYMENT` has the same wording under `billing.swal` and `clients.clientside.swal`, so a
 * change to one belongs in both.
 */
export default {
  billing: {
    FOR_PAYMENTS: '__period__ for __count__ payment',
    FOR_PAYMENTS_plural: '__period__ for __count__ payments',
    FIRSTPAY_AND: 'for the first payment and __price__',
    RETURN: 'Back',
    SUBSCRIBETO: 'Subscribe to __plan__',
    CARDNAME: 'Name on the card',
    CARDINFO: 'Card details',
    SUBSCRIBE: 'Subscribe',
    ASKPROMOCODE: 'Do you have a promotion code?',
    APPLY: 'Apply',
    WITH_CODE: 'You pay __price__.',
    REMOVE_CODE: 'Remove code',
    FIRSTPAY: 'for the first payment',
    NEXTPAY: 'for the next payment',
    AFTER: 'Afterwards __price__',
    THEN: 'Afterwards __price__, then __later__',
    YOURS: 'You already have this plan.',
    BEGINS: 'This plan starts on __day__. You’ll pay from then on.',
    REPLACES_LATER:
      '“__plan__” continues until __day__. Then this plan takes its place, and you pay for it from that day on.',
    REPLACES:
      'As soon as you subscribe, “__plan__” ends and this plan takes its place. You’ll lose the days it has left, until __day__.',
    STAYS_OWED: 'The last payment for “__plan__” is still due, even if you subscribe to this plan.',
    SECURE: 'Your card details never reach your coach or us.',
    swal: {
      CARDNAMEWARN: 'Please enter the name on the card.',
      FAILEDPAYMENT:
        'Your card was declined, and nothing was charged. Try another card, or ask your coach how else you can pay.',
      GREAT: 'Great!',
      SUCCESSPAY: 'Your purchase is complete.',
      CURRENCYERROR: 'This code is for prices in another currency.',
    },
    card: {
      NO_MONEY: 'Test mode: no money moves. Use a test card.',
      labels: {
        number: 'Card number',
        expiry: 'Expiry date',
        cvc: 'Security code',
      },
      examples: {
        number: 'Card number',
        expiry: 'MM / YY',
        cvc: 'CVC',
      },
      tests: {
        pm_test_pays: 'Pays',
        pm_test_refused: 'Is refused at once',
        pm_test_declined: 'Is declined when charged',
        pm_test_pays_once: 'Pays once, is declined on renewal',
      },
      problems: {
        incomplete_number: 'The card number is incomplete.',
        incomplete_expiry: 'The expiry date is incomplete.',
        incomplete_cvc: 'The security code is incomplete.',
        not_a_test_card: 'Only the test cards work here.',
        invalid_expiry: 'The expiry date has passed or isn’t valid.',
        card_declined: 'Your card was declined.',
      },
    },
    connect: {
      DONE: 'Account connected',
      REVIEW: 'You can take payments once your account has been reviewed.',
      FAILED: 'The account wasn’t connected',
      TO_PAYMENTS: 'Go to payments',
    },
  },
  clients: {
    clientside: {
      swal: {
        RETURN: 'Back',
        CARDNAMEWARN: 'Please enter the name on the card.',
        FAILEDPAYMENT:
          'Your card was declined, and nothing was charged. Try another card, or ask your coach how else you can pay.',
        SUCCESSPAY: 'Your purchase is complete.',
      },
      BUY: 'Buy __product__',
      BOUGHT: 'You bought this on __day__. If you pay again, you buy it once more.',
      SINGLEPAYMENT: 'paid once',
      CARDNAME: 'Name on the card',
      CARDINFO: 'Card details',
      SUBSCRIBE: 'Pay',
      bert: {
        INVALIDCOUPON: 'This code isn’t valid.',
      },
    },
  },
  rovorizovide: {
    CODE: 'Do you have a promotion code?',
    TRIALPERIOD: 'Your free trial has started. You only pay when it ends.',
    NOTVALID: 'This code isn’t valid.',
  },
  dashboard: {
    topnavbar: {
      THISPLAN: 'This plan comes with a free trial of __count__ day.',
      THISPLAN_plural: 'This plan comes with a free trial of __count__ days.',
    },
  },
  errors: {
    'invalid-connect-link':
      'This link has been used, has expired, or wasn’t made for you. Start again from your payments page.',
    'already-connected': 'You already have a payment account.',
    'no-payment-account': 'Card payments aren’t set up here yet.',
    'payment-service-unavailable': 'The payment provider isn’t answering. Please try again later.',
    'invalid-coupon': 'The promotion code is no longer valid, or doesn’t apply to this price.',
    'price-not-confirmed':
      'Your promotion code changes the price, and you left the page before you could confirm it. Nothing was charged.',
    'card-declined': 'Your card was declined, and nothing was charged.',
    'card-not-saved': 'Your card couldn’t be saved. Please try again.',
    'only-clients-buy': 'Only clients can buy here. Open the link in a private window to try it.',
    'invitation-first':
      'Your coach has already added you. First open the link in your e-mail invitation, or ask for one, then come back. Nothing was charged.',
    'plan-bought-meanwhile':
      'Your plan has changed since you opened this page. Please check what happens to it, then subscribe again. Nothing was charged.',
    'plan-already-running': 'You already have this plan, and weren’t charged again.',
    'plan-still-running':
      'You’ve cancelled this plan, but you can use it until it ends. To continue with it, choose “Keep the plan” under “My plan”. Nothing was charged.',
    'plan-of-archived':
      'This plan has been ended. If you’d like to continue with it, please ask your coach. Nothing was charged.',
    'subscription-ended': 'This plan has already ended.',
    'other-currency': 'The two plans are in different currencies.',
    'not-refundable': 'You can’t refund more than what is left of a paid invoice.',
  },
}
