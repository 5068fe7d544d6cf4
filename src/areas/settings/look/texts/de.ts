/**
 * Holds the German texts for choosing the colours and logo of the app and for its preview. The
 * keys under look.themes are the theme values themselves, as themeName builds the path at run
 * time: theme '2' leads to look.themes.2, and no theme to plain. Renaming one breaks that lookup,
 * though a search for the full path finds no use of it.
 */
export default {
  look: {
    THEME: 'Farben',
    PRIMARY: 'Hauptfarbe',
    SECONDARY: 'Textfarbe',
    PICK: 'Auswählen: __colour__',
    LOGO: 'Dein Logo',
    themes: {
      plain: 'Standardfarben',
      '1': 'Koralle und Sand',
      '2': 'Lavendel und Anthrazit',
      '3': 'Sand und Bordeaux',
      '4': 'Bordeaux und Sand',
      custom: 'Meine eigenen Farben',
    },
    preview: { OF: 'Vorschau: __screen__', CLIENT: 'Alex' },
    footer: { SUMMARY: 'Zusammenfassung' },
  },
  profileprof: {
    complete: {
      FORMAT: 'Kein Farbcode wie #1F6F5C',
      WHITECOLOR: 'Weiß kann nicht die Hauptfarbe sein',
      SELECTIMAGE: 'Bild auswählen',
      THEMEPREVIEWREGISTER: 'Vorschau deiner App',
      CLIENTSVIEW: 'So sehen sie deine Kunden.',
    },
  },
  previewAppContent: {
    SAMPLE_TEXT: 'Dein Plan für <b>heute</b>',
    SAMPLE_TITLE: 'Ganzkörper',
    SAMPLE_CAPTION: '6 Übungen · 45 Min.',
  },
  customAppAaddon: { CLIENTAPP: 'Die App deiner Kunden', PROFAPP: 'Deine eigene App' },
  generalwords: { INIT: 'Start', DIARY: 'Tagebuch', FILES: 'Dateien' },
  library: { navbar: { VIDEOSESS: 'Videos' } },
  clients: {
    clientsoptions: { SHOP: 'Shop' },
    clientside: { moreinfo: { SESSIONRESERVATION: 'Buchungen' }, groups: { COMMUNITY: 'Community' } },
  },
}
