/**
 * English texts for the list of invoices and for refunds, and the shape for the other languages.
 * __number__ and __most__ are places for values, so their spelling must stay. REFUNDED is in lower
 * case because totalInvoice puts it after an amount, as in "100€ -- 25€ refunded".
 */
export default {
  invoices: {
    FIRST: 'The invoice for each card payment appears here.',
    TEXT: 'There is an invoice for every card payment. You can download it here.',
    DOWNLOAD: 'Download invoice __number__',
    REFUND_SESSIONS:
      'If you refund the full amount, the sessions that came with it can’t be booked any more. Places already booked are kept.',
  },
  generalwords: {
    INVOICES: 'Invoices',
    CHANGES_MAY_DELAY: 'Done. It may take a moment to appear everywhere.',
  },
  payments: {
    externalPays: {
      STATUS: 'Status',
    },
    general: {
      AMOUNT: 'Amount',
      CREATIONDATE: 'Created on',
      INVOICENUMBER: 'Invoice no.',
      NOINVOICES: 'No invoices to show',
      SEARCHBYINVOICENUM: 'Search by number or amount',
      REFUNDED: 'refunded',
      REFUNDPAYMENT: 'Refund',
      REFUNDAMOUNTLOWER: 'Enter an amount above 0 and up to __most__.',
      REFUNDHELP:
        'The money goes back to your client’s card within a few days, and this can’t be undone. The payment fee isn’t returned, and a plan keeps running.',
    },
  },
}
