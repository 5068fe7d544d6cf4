export default {
  settings: {
    profile: { TITLE: 'My profile', PHOTO: 'Profile picture', LOGO: 'Logo of your business', SAVE: 'Save' },
  },
  profileprof: { complete: { UPDATEPROFILE: 'Your profile is up to date.' } },
}
