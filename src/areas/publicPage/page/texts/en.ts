export default {
  landingpage: {
    IWANT: 'I want it',
    WANT: 'Choose',
    MONTHS: 'months',
    ONEMONTH: 'Billed monthly',
    MOREMONTHS: 'Billed every __number__ months',
    ONLYONE: 'One single payment',
    page: {
      MONTH: 'month',
      SEE_PLANS: 'See the plans',
      RECOMMENDED: 'Recommended',
      BEFORE: 'Was',
      FIRST_PAYMENT: 'First payment: __price__',
      NOT_INCLUDED: 'Not included:',
      PRIVACY: 'Privacy',
      COOKIES: 'Cookies',
    },
  },
}
