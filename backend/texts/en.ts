/** What the backend writes to people, by the kind of mail. */
export default {
  clientInvitation: {
    SUBJECT: '__professional__ is inviting you',
    TEXT: `Hello __name__,

your plan, your workouts and your progress are waiting for you in one place. Choose a password, and you are in:

__link__

The link works once and for 30 days. After that, “Forgotten your password?” on the log-in page takes you there as well.

See you soon!
__professional__`,
  },
  resetPassword: {
    SUBJECT: 'Your new Quelvo password',
    TEXT: `Hello,

you can choose a new password here:

__link__

The link works once and for one hour. You didn’t ask for it? Then simply ignore this mail: your password stays as it is.

Your Quelvo team`,
  },
  signUpInvitation: {
    SUBJECT: '__professional__ is inviting you',
    TEXT: `Hello __name__,

__professional__ would like to start working with you. Answer a few questions, choose a password, and you are in:

__link__

See you soon!
__professional__`,
  },
}
