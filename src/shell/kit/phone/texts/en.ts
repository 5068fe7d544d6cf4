/**
 * English texts of the phone field, whose type the translations must satisfy.
 */
export default {
  kit: {
    phone: {
      COUNTRY: 'Change the country: __country__ __code__',
      INVALID: 'This phone number isn’t valid. Check the country, and use digits only.',
    },
  },
}
