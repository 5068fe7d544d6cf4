/**
 * Holds the English texts for the profile and account settings under the same key paths as the
 * German and Spanish files. The keys are what ties the three together, so wording can change
 * freely while a key can't. Four texts carry a placeholder: `UPDATEMAIL` has `__email__`, and
 * `DEVICE_ZONE`, `HOME_ZONE` and `TEAM_ZONE` have `__zone__`. Each name has to keep its spelling
 * and its double underscores, but it can move within the sentence.
 */
export default {
  profileprof: {
    complete: {
      UPDATEPROFILE: 'The profile is up to date.',
    },
    edit: {
      UPDATEMAIL:
        'We’ve sent a link to your new address __email__. Once you’ve confirmed it there, you’ll log in with it.',
    },
  },
  settings: {
    profile: {
      PICTURES: 'Your picture',
      PICTURES_TEXT: 'This is how clients recognise you.',
      PHOTO: 'Profile picture',
      LOGO: 'Business logo',
      ABOUT: 'About you and your business',
      NAME: 'First name',
      SURNAME: 'Last name',
      BUSINESS: 'Business name',
      LOCATION: 'Where you work',
      locations: {
        online: 'Online',
        inPerson: 'In person',
        both: 'Online and in person',
      },
      DESCRIPTION: 'A few words about you',
      PHONE: 'Phone',
      BIRTHDATE: 'Date of birth',
      ZONE: 'Time zone',
      DEVICE_ZONE: 'Use the time zone of this device (__zone__)',
      ZONE_HINT: 'Your team’s and your clients’ sessions and tasks follow it.',
      HOME_ZONE: 'While you travel, your studio keeps its own time zone (__zone__).',
      TEAM_ZONE: 'Times are shown in the time zone of your team: __zone__.',
    },
    account: {
      LOGIN: 'E-mail for logging in',
      LOGIN_TEXT: 'We also write to this address if you forget your password.',
      CHANGE: 'Change e-mail',
      CONFIRM: 'Confirm e-mail',
      TO_CLIENTS: 'E-mail for your clients',
      TO_CLIENTS_TEXT: 'If you’d like them to write to a different address from the one you log in with.',
    },
  },
}
