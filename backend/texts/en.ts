/** What the backend writes to people, by the kind of mail. */
export default {
  resetPassword: {
    SUBJECT: 'Your new Quelvo password',
    TEXT: `Hello,

you can choose a new password here:

__link__

The link works once and for one hour. You didn't ask for it? Then simply ignore this mail: your password stays as it is.

Your Quelvo team`,
  },
}
