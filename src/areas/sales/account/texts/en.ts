/**
 * Holds the English texts that invite a user to open a payment account and say what it brings. The
 * nesting matters, because a text is addressed by its path, such as paymentAccount.HOW. The
 * Spanish texts are checked against the type of this object, so a key that changes here has to
 * change there too.
 */
export default {
  paymentAccount: {
    HOW: 'You open a payment account with our provider in a few minutes, and come back here when you are done.',
    NOT_YOURS: 'Whoever leads your team has to open the payment account first.',
    TUTORIAL: 'Watch the tutorial',
  },
  payments: {
    general: {
      AUTOMATIZE: 'Get paid on time, without having to ask',
      VALIDATESTRIPE:
        'The payment provider is reviewing your account. As soon as it is approved you can sell from here.',
      EMPTYTITLE2: 'What you get',
      LAPTOPIMAGE: 'Sell plans and products with a link that you share anywhere.',
      CLOUDIMAGE: 'Every payment gets its invoice, kept for you.',
      TOUCHIMAGE: 'Your clients pay from their phone, and renew automatically.',
      VRIMAGE: 'Automations welcome each buyer while you train.',
      FINGERPRINTIMAGE: 'Card details stay with the payment provider.',
      DIGITALWALLETIMAGE: 'The money goes straight to your bank account.',
    },
    pexoPaySummary: {
      TEXTINTRO: 'Take card payments from your clients',
      CREATEACCOUNT: 'Create my payment account',
    },
  },
}
