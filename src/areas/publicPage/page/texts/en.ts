export default {
  landingpage: {
    IWANT: 'Buy now',
    WANT: 'Sign up for',
    MONTHS: 'months',
    ONEMONTH: 'Billed monthly',
    MOREMONTHS: 'Billed every __number__ months',
    ONLYONE: 'One-off payment',
    page: {
      MONTH: 'month',
      SEE_PLANS: 'View plans',
      RECOMMENDED: 'Recommended',
      BEFORE: 'Was',
      FIRST_PAYMENT: 'First payment: __price__',
      NOT_INCLUDED: 'Not included:',
      PRIVACY: 'Privacy',
      COOKIES: 'Cookies',
    },
  },
}
