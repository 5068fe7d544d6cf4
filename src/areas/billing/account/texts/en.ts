/**
 * English texts for the payment account, which also set the shape that the German and Spanish ones
 * are checked against: a key added or renamed here has to follow there. Keys ending in IMAGE hold
 * sentences, not pictures. In PLANNED, __amount__ and __day__ are places for values and must keep
 * their spelling. The limit's error and the text about free places agree that 0 is a valid limit:
 * it is accepted as a whole number and closes sign-up to anybody new.
 */
export default {
  balance: {
    TITLE: 'Balance',
    TEXT: 'Payments from your clients, less fees, that haven’t been sent to your bank yet.',
    OPEN_ACCOUNT: 'Open my payment account',
    IN_TRANSIT: 'On its way to your bank',
    NONE_IN_TRANSIT: 'No payout is under way right now.',
    PAYOUTS_TEXT: 'What has been sent from your payment account to your bank.',
    NO_PAYOUTS:
      'Payouts are made a few days after a client pays by card. To see earlier ones, choose other dates.',
  },
  payments: {
    general: {
      EMPTYTITLE2: 'What you get',
      LAPTOPIMAGE: 'Sell plans and products with a link you can share anywhere.',
      CLOUDIMAGE: 'Every payment gets an invoice, kept for you.',
      TOUCHIMAGE: 'Your clients pay on their phone, and their plans renew automatically.',
      VRIMAGE: 'Automations welcome each buyer while you work.',
      FINGERPRINTIMAGE: 'Card details stay with the payment provider.',
      DIGITALWALLETIMAGE: 'The money goes straight to your bank account.',
    },
    plans: {
      ARRIVALDATE: 'Arrival',
    },
    resume: {
      PLANNED: 'Expected: __amount__ on __day__',
      DATEFOR: 'The date is an estimate, and depends on your bank.',
      LIMIT: 'Limit',
      PLACES: 'Free places',
      IFCERO: 'At 0, nobody new can sign up through your links.',
    },
    pexoPaySummary: {
      SUBSCRIPTION: 'Plans renew and are charged automatically.',
      SECURE: 'Secure payments: you never handle card details.',
      INVOICE: 'An invoice for every payment, created for you.',
    },
  },
  dashboard: {
    swal: {
      PLACESLIMITUPDATED: 'Your client limit has been changed.',
    },
  },
  errors: {
    'invalid-client-limit': 'The limit must be a whole number, 0 or more.',
  },
}
