/*
 * Holds the German texts about the public page's link and the marketing tools that can be
 * connected, with the error messages for these tools.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * LOSEMONITOR and DELETEPIXEL have a placeholder called %s, while PIXEL and ACTUALIZE use name, so
 * the value has to be passed under the name that the text uses. SYNCED puts the count last and so
 * reads well for 0, 1 or many contacts without a plural form. SYNC_TEXT tells users that archived
 * clients are left out, so it has to change along with the choice of clients that are sent. The
 * keys under errors are codes with hyphens and need their quotes.
 */
export default {
  marketing: {
    PAGE_TEXT: 'Deine Angebote, Erfolge und Antworten unter einem Link.',
    PAGE_ADDRESS: 'Adresse deiner Seite',
    TOOLS_TEXT: 'Verbinde die Marketing-Werkzeuge, die du schon nutzt.',
    CONNECTED: 'Verbunden',
    ID: 'Deine ID bei __name__',
    PIXEL_SAVED: '__name__ ist verbunden.',
    SYNC_TEXT:
      'Namen und E-Mail-Adressen deiner Kunden, außer den archivierten, werden an dein Konto gesendet.',
    SYNCED: 'Gesendete Kontakte: __count__',
  },
  footerapp: {
    SEEPAGE: 'Seite ansehen',
  },
  profileprof: {
    edit: {
      EDITPAGE: 'Seite bearbeiten',
      INTEGRATIONS: 'Integrationen',
      PIXEL: 'Pixel von __name__',
      USEADS:
        'Zählt die Besuche auf deiner Seite und deinem Registrierungsformular, wenn du mit __name__ wirbst.',
      USEACTIVE:
        'Übertrage deine Kunden an __name__. Adresse und Schlüssel stehen dort in den Entwickler-Einstellungen.',
      CLUE: 'Schlüssel',
      ACTUALIZE: '__name__ aktualisieren',
      ACTIVECAMPAIGN: 'ActiveCampaign ist verbunden.',
      LOSEMONITOR: '__%s__ zählt die Besuche deiner Seiten dann nicht mehr.',
      DELETEPIXEL: 'Das Pixel von __%s__ wurde entfernt.',
      LOSEINTEGRATION: 'Wir löschen Adresse und Schlüssel. Deine Kontakte bleiben in ActiveCampaign.',
      DELETEINTEGRATION: 'ActiveCampaign ist nicht mehr verbunden.',
    },
  },
  errors: {
    'invalid-pixel': 'Gib nur die ID-Nummer ein, nicht den ganzen Code.',
    'invalid-crm-address': 'Gib die ganze Adresse ein, beginnend mit https://',
    'invalid-crm-key': 'Ein Schlüssel enthält weder Leerzeichen noch Umlaute. Bitte kopiere ihn noch einmal.',
    'crm-refused': 'ActiveCampaign nimmt den Schlüssel nicht an. Bitte verbinde dein Konto neu.',
    'crm-unreachable':
      'ActiveCampaign hat die Kontakte nicht angenommen. Prüfe die Adresse oder versuche es später noch einmal.',
  },
} satisfies Texts<typeof en>
