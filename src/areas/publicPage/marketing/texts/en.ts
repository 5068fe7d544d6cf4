/**
 * Holds the English texts about the public page's link and the marketing tools, and gives the
 * German and Spanish files the type they are checked against. Most placeholders are called name or
 * count, but LOSEMONITOR and DELETEPIXEL use %s, and the other languages follow this. The messages
 * under errors are found by code, so a code renamed here has to be renamed wherever it is raised.
 * SYNCED needs no plural form, because "Contacts sent: 1" reads as well as "Contacts sent: 12".
 */
export default {
  marketing: {
    PAGE_TEXT: 'Your offers, your results and your answers under one link.',
    PAGE_ADDRESS: 'Page address',
    TOOLS_TEXT: 'Connect the marketing tools that you already use.',
    CONNECTED: 'Connected',
    ID: 'Your __name__ ID',
    PIXEL_SAVED: '__name__ is connected.',
    SYNC_TEXT:
      'The names and e-mail addresses of your clients, except the archived ones, are sent to your account.',
    SYNCED: 'Contacts sent: __count__',
  },
  footerapp: {
    SEEPAGE: 'View page',
  },
  profileprof: {
    edit: {
      EDITPAGE: 'Edit page',
      INTEGRATIONS: 'Integrations',
      PIXEL: '__name__ pixel',
      USEADS: 'If you advertise with __name__, it counts the visits to your page and your sign-up.',
      USEACTIVE: 'Send your clients to __name__. Its developer settings show the address and the key.',
      CLUE: 'Key',
      ACTUALIZE: 'Update __name__',
      ACTIVECAMPAIGN: 'ActiveCampaign is connected.',
      LOSEMONITOR: '__%s__ will no longer count the visits to your pages.',
      DELETEPIXEL: 'The __%s__ pixel has been removed.',
      LOSEINTEGRATION: 'We will delete the address and the key. Your contacts stay in ActiveCampaign.',
      DELETEINTEGRATION: 'ActiveCampaign is no longer connected.',
    },
  },
  errors: {
    'invalid-pixel': 'Enter only the ID number, not the whole code.',
    'invalid-crm-address': 'Enter the whole address, beginning with https://',
    'invalid-crm-key': 'A key has no spaces or accents. Please copy it again.',
    'crm-refused': 'ActiveCampaign doesn’t accept the key. Please connect your account again.',
    'crm-unreachable': 'ActiveCampaign hasn’t accepted the contacts. Check the address, or try again later.',
  },
}
