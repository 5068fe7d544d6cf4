/**
 * Holds the English texts for accounts, and sets the shape that the German and Spanish files are
 * checked against. Without "as const" the values count as plain strings, so translations are free
 * to use other words. Renaming a key affects those files and each lookup by dotted path, such as
 * "loginpexo.LOGIN" in session.ts. Names between double underscores are placeholders and must
 * survive rewording. INFOERROR and DESCMODAL carry HTML lists; INFOERROR quotes RECOVERPASS, “Get
 * a new one”, so both change together. Typographic apostrophes need no escaping inside the single
 * quotes.
 */
export default {
  loginpexo: {
    LOGIN: 'Log in',
    LOGIN_EMAIL: 'E-mail address',
    LOGIN_PASSWORD: 'Password',
    SHOW_PASSWORD: 'Show password',
    HIDE_PASSWORD: 'Hide password',
    ENDED: 'You’ve been logged out. Log in again to carry on where you left off.',
    LOGINERROR: 'This e-mail address and password don’t match.',
    INFOERROR: `<ul>
      <li>Use the address you signed up with, or the one your coach writes to.</li>
      <li>Capital letters matter in a password. The eye in the field shows what you have typed.</li>
      <li>Can’t remember it? Choose “Get a new one” below the form, and we’ll e-mail you a link.</li>
    </ul>`,
    FORGOTPASS: 'Forgotten your password?',
    RECOVERPASS: 'Get a new one',
    TEXT1: 'More time for the people you train.',
    TEXT2: 'Plans, bookings, payments and progress: your whole business in one place.',
    TRY: 'Try it for free',
    NOACCOUNTYET: 'New here?',
    REGISTER: 'Create an account',
  },
  loginclients: {
    TITLE: 'Quelvo',
    GETACCOUNT: 'No account yet?',
    CREATEACCOUNT: 'Create my account',
    TRAINERMAIL: 'Your coach will send you an invitation by e-mail.',
  },
  invitationcollaborators: { WELCOME: 'Welcome!' },
  registerpexo: { YOURMAIL: 'Your e-mail address' },
  forgotpwdpexo: {
    RECOVERPASSTITLE: 'A new password',
    GETEMAIL: 'Tell us the e-mail address you log in with. We’ll send you a link to choose a new password.',
    ENTEREMAIL: 'name@example.com',
    ASKMAIL: 'Send me the link',
    RETURN: 'Back',
    LOGOUT: 'Log out',
    SENTNOTIF: 'The link is on its way to your inbox. It works once, for one hour.',
    NOUSERFOUND: 'There is no account with this address. Is it spelt right?',
    EMAILNOTFOUND: 'No e-mail there?',
    TITLEMODAL: 'Can’t find the e-mail?',
    DESCMODAL: `<ul>
      <li>It can take a minute or two to arrive.</li>
      <li>Look in your spam folder, and in “Promotions” if you have one.</li>
      <li>Still nothing? Go back and ask for another.</li>
    </ul>`,
    ACCESSPROBLEM: 'Trouble logging in?',
  },
  resetpwd: {
    FOR: 'For your account __address__.',
    TITLE: 'Choose your password',
    SAVE: 'Save and log in',
    NO_LINK: 'Please use the link in our e-mail to open this page. You can also ask for a new one.',
    NEW_LINK: 'Get a new link',
    UNSAVED_ELSEWHERE: 'Log in and lose unsaved changes?',
    BEGUN: {
      professional:
        'Somebody has started signing up with this e-mail address, as a professional who trains clients. Was that you?',
      team: 'Somebody has started joining a team with this e-mail address. Was that you?',
      client: 'Somebody has started signing up with this e-mail address, as a client. Was that you?',
    },
    GO_ON: 'Yes, I want to finish signing up',
    PASSWORD_ONLY: 'No, I only want to choose a password',
  },
  confirmemail: {
    RENEW: 'Send me a new link',
    SENT: 'New link sent',
    SENT_TEXT: 'It will be in your inbox in a moment.',
    TITLE: 'Confirm your address',
    TEXT: 'Confirm it with your password. From then on, you’ll log in with this address.',
    CONFIRM: 'Confirm and log in',
  },
  passworpexo: {
    CHANGE_PASSWORD: 'Change password',
    PASSWORD_CHANGED: 'Your password has been changed.',
    CURRENT_PASSWORD: 'Current password',
    NEW_PASSWORD: 'New password',
    PASSWORD_LENGTH_TIP: 'At least 6 characters',
    EASILY_GUESSED: 'This password is easy to guess.',
    SAVE_PASSWORD: 'Save password',
  },
  quelvomigration: {
    YOUCLIENT: 'This app is for coaches',
    DOWNLOADAPP:
      'Your training is waiting for you in __name__. Download it and log in with the same details.',
    NEWVERSION: 'There is a new version',
    UPDATENOW: 'Update the app to continue with your training.',
    UPDATEBUTTON: 'Update',
  },
  profileprof: { edit: { reports: { DOWNLOAD: 'Download' } } },
  errorPages: {
    notFound: {
      TITLE: 'We can’t find this page',
      CONTENT: 'It may have moved, or it may never have existed. Here’s what you can do:',
      SUGGEST_1: 'Check the address for typing errors.',
      SUGGEST_2: 'Go to your home page and look for it from there.',
      SUGGEST_3: 'Ask our help centre.',
      BUTTON_RETURN: 'Home page',
      HELP_CENTER: 'Help centre',
    },
  },
  downloadapp: {
    WITHOUT_STORE: 'Android without the store?',
    HOW: 'How to install the __businessName__ app',
    SECURITY:
      'The app comes straight from us, not from a store. Your phone will ask whether that’s all right.',
    BAGEMO: 'Download the app:',
    QRCODE: 'Scan this code with the camera of your Android phone:',
    SECURITY2: 'Open the downloaded file. If your phone blocks it, allow apps from this source:',
    DEVICES: 'The wording can differ a little from phone to phone.',
    SETUP: 'Tap “Install” and wait a moment.',
    ONCE: 'Once it’s installed, open the app and log in:',
    END: 'That’s it. Have fun with __businessName__!',
    DOWNLOAD: 'Download',
    /** What the phone itself shows, in the pictures. */
    phone: {
      OPEN_FILE: 'The file is there',
      OPEN_FILE_BUTTON: 'Open',
      SETTINGS: 'Not allowed from this source yet',
      SETTINGS_BUTTON: 'Settings',
      ALLOW: 'Allow from this source',
      ALLOW_BUTTON: 'On',
      OPEN_APP: 'The app is installed',
      OPEN_APP_BUTTON: 'Open',
      LOG_IN: 'E-mail address and password',
      LOG_IN_BUTTON: 'Log in',
      START: 'Today’s training',
      START_BUTTON: 'Start',
    },
  },
  errors: {
    'invalid-email': 'This doesn’t look like an e-mail address.',
    'name-with-address':
      'A name can’t contain a web address. If it isn’t one, put a space after the full stop.',
    'name-of-service': 'A name can’t contain “Quelvo”: people would take it for a message from us.',
    'email-taken': 'There is already an account with this e-mail address.',
    'wrong-password': 'The current password isn’t right.',
    'moved-too-often': 'You’ve changed your address several times today. You can do it again tomorrow.',
    'password-too-short': 'A password needs at least 6 characters.',
    'link-replaced': 'There is a newer link. Look for the latest e-mail from us.',
    'link-expired': 'This link has been used or has expired. Please ask for a new one.',
    'too-many-attempts': 'Too many attempts. Please wait __seconds__ seconds, then try again.',
  },
}
