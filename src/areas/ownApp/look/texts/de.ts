/**
 * Maps nested keys to the German texts for a professional's colours, logo, header and footer menu.
 * Other code joins the levels with dots: themeName looks up look.themes plus the theme, so '1'
 * gives "Koralle und Sand" and an undefined theme falls back to plain. The footer items name their
 * tags the same way, which is why groups such as generalwords, library and clients appear here.
 * Placeholders like __colour__ and the <b> tags in SAMPLE_TEXT must survive editing. The footer
 * text names Start and Kalender, so it has to agree with INIT and DIARY.
 */
export default {
  look: {
    THEME: 'Farben',
    PRIMARY: 'Hauptfarbe',
    SECONDARY: 'Textfarbe',
    UNREADABLE:
      'Diese Textfarbe ist auf der Hauptfarbe schlecht zu lesen. Die App nimmt stattdessen eine gut lesbare.',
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
    preview: { OF: 'Vorschau: __screen__', CLIENT: 'Alex', POWERED: 'bereitgestellt von Quelvo' },
    footer: {
      SUMMARY: 'Zusammenfassung',
      TITLE: 'Unteres Menü',
      TEXT: 'Die Leiste unten in der Handy-App deiner Kunden. Start und Kalender sind immer da; wähle zwei oder drei weitere, in der gewünschten Reihenfolge.',
      NONE: 'Noch ist nichts gewählt. Wähle mindestens zwei Einträge.',
      ONLY_ONE: 'Ein Eintrag reicht nicht. Wähle mindestens einen weiteren.',
      HIDE: 'Für deine Kunden ausblenden',
      HIDE_TEXT: 'Kreuze an, was du nicht anbietest. Was im Menü steht, lässt sich nicht ausblenden.',
      SAVE: 'Menü speichern',
    },
    brand: {
      TITLE: 'Farben und Logo',
      TEXT: 'Deine Kunden sehen die App in deinen Farben und mit deinem Logo.',
      SAMPLE: 'Beispielknopf',
      SAVE: 'Farben und Logo speichern',
    },
    header: {
      LABEL: 'Stil der oberen Leiste',
      SOLID: 'Einfarbig',
      GRADIENT: 'Verlauf',
      SAVE: 'Stil speichern',
    },
    card: { TITLE: 'Deine Marke', TEXT: 'So sieht die App für deine Kunden aus.', PREVIEW: 'Vorschau' },
    menu: { TITLE: 'Ernährung oder Einheiten', TEXT: 'Wohin soll das Menü deiner Kunden führen?' },
  },
  profileprof: {
    complete: {
      FORMAT: 'Kein Farbcode wie #1F6F5C',
      WHITECOLOR: 'Weiß kann nicht die Hauptfarbe sein',
      SELECTIMAGE: 'Bild wählen',
      THEMEPREVIEWREGISTER: 'Vorschau deiner App',
      CLIENTSVIEW: 'So sehen deine Kunden die App.',
      COLORERROR: 'Diese Farbe geht nicht',
      COLORERRORMESSAGE: 'Wähle eine andere Hauptfarbe als Weiß.',
      WHITECOLORTEXT:
        'Auf weißen Seiten wäre Weiß unsichtbar, deshalb haben wir eine andere Farbe gewählt. Die Farben der Vorschau speichern?',
    },
    edit: {
      FOOTERMENU: 'Das Menü deiner Kunden ändern?',
      CHANGEVISIBLE: 'Alle deine Kunden sehen die Änderung.',
      YESCHANGE: 'Ja, ändern',
      MENUPDATE: 'Das Menü deiner Kunden ist aktualisiert.',
    },
  },
  previewAppContent: {
    SAMPLE_TEXT: 'Dein Plan für <b>heute</b>',
    SAMPLE_TITLE: 'Ganzkörper',
    SAMPLE_CAPTION: '6 Übungen · 45 Min.',
  },
  customAppAaddon: {
    CLIENTAPP: 'Die App deiner Kunden',
    PROFAPP: 'Deine eigene App',
    ACCEPT: 'Annehmen',
    ICON: 'Symbol',
    SPLASH: 'Startbildschirm',
  },
  generalwords: { INIT: 'Start', DIARY: 'Kalender', FILES: 'Dokumente' },
  library: { navbar: { VIDEOSESS: 'Videos' } },
  clients: {
    clientsoptions: { SHOP: 'Shop' },
    clientside: { moreinfo: { SESSIONRESERVATION: 'Buchungen' }, groups: { COMMUNITY: 'Community' } },
  },
  footerapp: { CONFIGURED: 'Für deine Kunden ausgeblendet' },
  rovorizovide: { CONFIRM: 'Bestätigen' },
  payments: { general: { SEE: 'Ansehen' } },
  verticals: {
    nutritionist: {
      previewAppContent: { SAMPLE_TITLE: 'Ernährungsplan', SAMPLE_CAPTION: '5 Mahlzeiten · 1.900 kcal' },
    },
  },
}
