/**
 * Holds the English texts that visitors of the public page see; periodText chooses between
 * ONEMONTH, MOREMONTHS and ONLYONE.
 */
export default {
  landingpage: {
    IWANT: 'Buy now',
    WANT: 'Sign up for __count__ month',
    WANT_plural: 'Sign up for __count__ months',
    ONEMONTH: 'Billed monthly',
    MOREMONTHS: 'Billed every __number__ months',
    ONLYONE: 'One-off payment',
    page: {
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
