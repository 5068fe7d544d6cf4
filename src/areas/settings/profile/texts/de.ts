/**
 * Holds the German texts for the profile and account settings, nested so that each text is reached
 * by a dotted path such as `settings.profile.ZONE`. The English and Spanish files beside it have
 * the same paths, so a key that is added, renamed or removed here has to change there too.
 * `__email__` and `__zone__` mark the places for values and must stay exactly as they are.
 * `UPDATEMAIL` says that the new address counts for logging in only after its link has been
 * opened.
 */
export default {
  profileprof: {
    complete: {
      UPDATEPROFILE: 'Das Profil ist aktualisiert.',
    },
    edit: {
      UPDATEMAIL:
        'Wir haben einen Link an deine neue Adresse __email__ geschickt. Sobald du sie damit bestätigt hast, meldest du dich mit ihr an.',
    },
  },
  settings: {
    profile: {
      PICTURES: 'Dein Bild',
      PICTURES_TEXT: 'Daran erkennen dich deine Kunden.',
      PHOTO: 'Profilbild',
      LOGO: 'Logo deines Unternehmens',
      ABOUT: 'Über dich und dein Unternehmen',
      NAME: 'Vorname',
      SURNAME: 'Nachname',
      BUSINESS: 'Name deines Unternehmens',
      LOCATION: 'Wo du arbeitest',
      locations: {
        online: 'Online',
        inPerson: 'Vor Ort',
        both: 'Online und vor Ort',
      },
      DESCRIPTION: 'Ein paar Worte über dich',
      PHONE: 'Telefon',
      BIRTHDATE: 'Geburtsdatum',
      ZONE: 'Zeitzone',
      DEVICE_ZONE: 'Zeitzone dieses Geräts verwenden (__zone__)',
      ZONE_HINT: 'Einheiten und Aufgaben deines Teams und deiner Kunden richten sich danach.',
      HOME_ZONE: 'Wenn du verreist, behält dein Studio seine eigene Zeitzone (__zone__).',
      TEAM_ZONE: 'Uhrzeiten gelten in der Zeitzone deines Teams: __zone__.',
    },
    account: {
      LOGIN: 'E-Mail-Adresse für die Anmeldung',
      LOGIN_TEXT: 'Dorthin schreiben wir dir auch, wenn du dein Passwort vergisst.',
      CHANGE: 'E-Mail-Adresse ändern',
      CONFIRM: 'E-Mail-Adresse bestätigen',
      TO_CLIENTS: 'E-Mail-Adresse für deine Kunden',
      TO_CLIENTS_TEXT:
        'Falls sie dir an eine andere Adresse schreiben sollen als an die für deine Anmeldung.',
    },
  },
}
