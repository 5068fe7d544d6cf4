export default {
  errors: {
    'course-owned': 'You have this already.',
    'gift-not-due':
      'You can collect your gift from your birthday on, for thirty days. Is the date in your profile?',
    'gift-taken': 'You’ve already had this year’s gift.',
  },
}
