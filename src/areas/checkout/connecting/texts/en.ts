/**
 * Holds the English wording about opening a payment account and waiting for its approval. The
 * German and Spanish texts are checked against its shape, so renaming a key here means renaming it
 * there too.
 */
export default {
  paymentAccount: {
    HOW: 'You open a payment account with our provider in a few minutes, and come back here when you are done.',
    NOT_YOURS: 'Your team leader has to open the payment account first.',
    TUTORIAL: 'Watch the tutorial',
  },
  payments: {
    general: {
      AUTOMATIZE: 'Get paid on time, without having to ask',
      VALIDATESTRIPE:
        'The payment provider is reviewing your account. As soon as it is approved you can sell from here.',
    },
    pexoPaySummary: {
      TEXTINTRO: 'Take card payments from your clients',
      CREATEACCOUNT: 'Create my payment account',
    },
  },
}
