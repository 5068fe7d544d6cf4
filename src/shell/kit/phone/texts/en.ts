export default {
  kit: {
    phone: {
      INVALID: 'This phone number is not valid. Check the country, and write only digits.',
    },
  },
}
