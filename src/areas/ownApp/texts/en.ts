/**
 * Holds the English texts for setting up, previewing and sending a professional's own app, and
 * serves as the model for the other languages: German and Spanish are type-checked against this
 * object, so a key added or renamed here has to be followed there. The confirmation is assembled
 * from parts. confirmedSending inserts YOURBRANCHWELCOME, YOURBRANCHONLY or WELCOMEONLY at
 * __message__, which is why these start in lower case and lack a full stop: "Once sent, the
 * welcome takes effect immediately." EMPTY appears both as a dialog title and as a toast, so it
 * must make sense alone.
 */
export default {
  customAppAaddon: {
    section: {
      TITLE: 'Your own app',
      TEXT: 'Your icon on your clients’ phones, and your words to welcome them.',
      TEXT_PUBLISHED: 'Your app is published. Choose how it welcomes new clients.',
      CHOOSE_ICON: 'Choose an icon',
      CHOOSE_SPLASH: 'Choose a splash picture',
      SPLASH_COLOUR: 'Splash screen background',
      VIDEO: 'Welcome video',
      CHOOSE_VIDEO: 'Choose a video',
      DELETE_VIDEO: 'Remove the video',
      EMAIL: 'Welcome e-mail',
      SUBJECT: 'Subject',
      MESSAGE: 'Message',
      SAVE_DRAFT: 'Keep as a draft',
      RESTORE: 'Use the standard text',
      HAS_DRAFT: 'You have a draft. Your clients won’t get it until you send it.',
      UNCONFIRMED:
        'Your clients get the standard text until you have confirmed your e-mail address. Open the link we’ve e-mailed you, or choose a new password with “Forgotten your password?”.',
      UNSENT: 'You have unsent changes.',
      SEND: 'Send changes',
    },
    hints: {
      customAppIcon: 'Ideally square, and at least __size__ × __size__ pixels.',
      customAppSplash: 'Shown while the app opens. At least __size__ × __size__ pixels.',
      customAppVideo: 'A short hello for new clients: MP4 or MOV, up to 50 MB.',
      email:
        'Every client you invite gets it, followed by a link to join. Type __placeholder__ where the name should go.',
    },
    ALERTSUCCESSDASH: 'Give your clients an app with your own icon: set it up under “My platforms”.',
    ALERTSUCCESSCONF: 'You haven’t sent anything for your app yet. Make your choices below and send them.',
    ALERTSEND:
      'You sent your changes on __date__. Your new welcome is already in use; we’ll tell you here when the app itself is ready.',
    ALERTSUCCESS: 'The changes to your app are active.',
    EMAILPREVIEW: 'E-mail preview',
    ICONPREVIEW: 'Icon preview',
    SPLASHPREVIEW: 'Splash screen preview',
    EMPTY: 'The e-mail needs a subject and a message',
    ERRORIMAGE:
      'This isn’t a picture, or it is too small. The icon needs 464 × 464 pixels, the splash picture 592 × 592.',
    GETCHANGES: 'Send the changes to your app?',
    GETCHANGESTEXT: 'You have changed how your app looks and how it welcomes clients.',
    GETCHANGESTEXT_SECTION1: 'You have changed how your app looks.',
    GETCHANGESTEXT_SECTION2: 'You have changed how your app welcomes clients.',
    GETCHANGESMESSAGE: 'Once sent, __message__.',
    YOURBRANCHWELCOME:
      'the welcome takes effect immediately; the icon and splash screen will come with the next version of your app',
    YOURBRANCHONLY: 'the icon and splash screen will come with the next version of your app',
    WELCOMEONLY: 'the welcome takes effect immediately',
    SENDNOW: 'Send now',
    SUCCESS: 'Changes sent',
    SUCCESS2: 'Your welcome is up to date',
    SUCCESS_TEXT: 'We will tell you when your app has its new look.',
  },
  extraddons: {
    BANNERADDONCUSTOMAPPS: 'Welcome clients your way',
  },
  profileprof: {
    complete: {
      TITLEBANNERCUSTOMAPP: 'Make the first impression your own',
      SUBTITLEBANNERCUSTOMAPP:
        'Greet the new clients of your app with a video and an e-mail in your own words.',
      TRYNOW: 'Try it now',
      VIEWDETAILS: 'View details',
    },
  },
  errors: {
    'not-a-video': 'Please choose a video.',
  },
}
