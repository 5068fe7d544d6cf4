/**
 * Holds the English texts for choosing the app's look and for the sample screens that preview it.
 * SAMPLE_TEXT carries its own HTML for bold type, so it has to be shown as HTML or the tags become
 * visible. A new preset needs a name under look.themes in each language, with the preset's key, or
 * themeName has no wording for it.
 */
export default {
  look: {
    THEME: 'Colours',
    PRIMARY: 'Main colour',
    SECONDARY: 'Text colour',
    PICK: 'Pick: __colour__',
    LOGO: 'Your logo',
    themes: {
      plain: 'Standard colours',
      '1': 'Coral and sand',
      '2': 'Lavender and charcoal',
      '3': 'Sand and burgundy',
      '4': 'Burgundy and sand',
      custom: 'My own colours',
    },
    preview: { OF: 'Preview: __screen__', CLIENT: 'Alex' },
    footer: { SUMMARY: 'Summary' },
  },
  profileprof: {
    complete: {
      FORMAT: 'Not a colour code such as #1F6F5C',
      WHITECOLOR: 'White cannot be the main colour',
      SELECTIMAGE: 'Choose a picture',
      THEMEPREVIEWREGISTER: 'Preview of your app',
      CLIENTSVIEW: 'This is how your clients see it.',
    },
  },
  previewAppContent: {
    SAMPLE_TEXT: 'Your plan for <b>today</b>',
    SAMPLE_TITLE: 'Full body',
    SAMPLE_CAPTION: '6 exercises · 45 min',
  },
  customAppAaddon: { CLIENTAPP: "Your clients' app", PROFAPP: 'Your own app' },
  generalwords: { INIT: 'Home', DIARY: 'Diary', FILES: 'Files' },
  library: { navbar: { VIDEOSESS: 'Videos' } },
  clients: {
    clientsoptions: { SHOP: 'Shop' },
    clientside: { moreinfo: { SESSIONRESERVATION: 'Bookings' }, groups: { COMMUNITY: 'Community' } },
  },
}
