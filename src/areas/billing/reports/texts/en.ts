export default {
  generalwords: {
    MYREPORTS: 'My reports',
  },
  dashboard: {
    swal: {
      CONFIGSAVED: 'Your settings have been saved.',
    },
  },
  reports: {
    DOWNLOAD: 'Download',
    BILLING: 'Billing report',
    BILLING_TEXT: 'Two files for your accountant: the invoices and the refunds for a period.',
    TEAM: 'Team report',
    TEAM_TEXT:
      'For each plan payment, what the team member looking after the client earns, and the work agreed. Past periods are also worked out with the pay entered below.',
    OWN_TEXT:
      'What your clients’ payments earned you in a period, and the work you planned for them. Past periods are also worked out with your current pay.',
    FIRST_MONTH: 'First payment',
    PRICE: 'Price',
    FIRST_PAY: 'Pay (first payment)',
    PAY: 'Pay',
    TASKS: 'Tasks',
    DIETS: 'Nutrition plans',
    NO_PLANS: 'Your plans will appear here once you sell some.',
  },
}
