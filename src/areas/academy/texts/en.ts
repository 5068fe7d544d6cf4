/**
 * Gives the English wording for the academy's refusals, looked up by error code.
 */
export default {
  errors: {
    'course-owned': 'You have this already.',
    'gift-not-due':
      'You can collect your gift for thirty days from your birthday. Is your date of birth in your profile?',
    'gift-taken': 'You’ve already had this year’s gift.',
  },
}
