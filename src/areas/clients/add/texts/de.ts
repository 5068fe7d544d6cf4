/*
 * Holds the German wording for adding a client: the ways to start, the labels of the form, the
 * closing messages and two errors about an address that is already taken. The nesting forms the
 * paths that t() looks up, so useAddressCheck reaches its message as errors.client-email-taken
 * when the backend answers false. Some entries serve other screens too: valueText shows
 * modals.editclientprofile.NOSPECIFIED for a measure without a value. The English texts are
 * imported as a type, so they check the shape and add nothing at run time.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Keys are looked up as strings, so a renamed key has to change in the lookups and in the other
 * languages too. Names between double underscores are filled in later and must keep their
 * spelling: with Ana for __name__, ADDED reads "Du hast Ana hinzugefügt!". The name may stand
 * anywhere in the sentence, as INVITEAPPTEXT shows by starting with it.
 */
export default {
  clients: {
    clientside: { information: { BIRTH: 'Geburtsdatum', TRAINERS: 'Coaches' } },
    table: { INVITATION: 'Einladung senden' },
  },
  errors: {
    'address-works-here':
      'Diese Adresse gehört schon einem Coach aus deinem Team. Frag deinen Kunden nach einer anderen und trag sie im Profil ein.',
    'client-email-taken':
      'Diese Adresse gehört schon jemandem: einem deiner Kunden, vielleicht einem archivierten, oder einem Coach.',
  },
  modals: {
    editautomationsaddons: { CLICKCOL: 'Auswählen (mehrere möglich)' },
    editclientprofile: { NOSPECIFIED: 'Keine Angabe', SERVICE: 'Leistungen', TRAINNING: 'Training' },
    newclient: {
      ADDCLIENTEXT:
        'Du kannst gleich mit dem Planen beginnen. Wenn es so weit ist, wähle in deiner Liste „In die App einladen“.',
      ADDED: 'Du hast __name__ hinzugefügt!',
      CHECK: 'Stimmt alles?',
      CONTINUE: 'Weiter',
      DIRECT: 'Daten selbst eingeben',
      DIRECTNOTE:
        'Du kannst sofort planen. Eine E-Mail geht erst raus, wenn du deinen Kunden in die App einlädst.',
      DONE: 'Fertig',
      GENDER: 'Geschlecht',
      HEIGHT: 'Größe',
      HOW: 'Wie möchtest du anfangen?',
      INVITATIONSEND: 'Einladung gesendet',
      INVITE: 'Per E-Mail einladen',
      INVITEAPPTEXT: '__name__ bekommt von uns einen Link, um ein Passwort zu wählen und loszulegen.',
      INVITENOTE: 'Dein Kunde bekommt einen Link, registriert sich und beantwortet deine ersten Fragen.',
      LINK: 'Link teilen',
      LINKCOPY: 'Link kopiert',
      LINKNOTE: 'Teile ihn, wo du willst. Wer sich darüber registriert, wird Kunde.',
      LINKREADY: 'Dein Link ist fertig. Beliebig viele Personen können sich damit registrieren.',
      MORE: 'Weitere Angaben',
      NAME: 'Vorname',
      NOPLANS: 'Es gibt noch kein Abo im Angebot. Abos werden unter Zahlungen angelegt.',
      OPTIONAL: 'Optional',
      SIGNUPLINK: 'Registrierungslink',
      SURNAME: 'Nachname',
      TAGAUTOMATIONS: 'Automatisierungen starten, sobald ein Kunde dieses Label bekommt: __tags__.',
      TAGAUTOMATIONS_plural:
        'Automatisierungen starten, sobald ein Kunde eines dieser Labels bekommt: __tags__.',
      TAGLINK: 'Alle, die sich über den Link registrieren, bekommen dieses Label.',
      TEXT: 'Der Link ist per E-Mail unterwegs. Du kannst ihn auch selbst weitergeben:',
      WARNING: 'Schließen, ohne jemanden hinzuzufügen?',
      WARNINGTEXT: 'Deine Eingaben gehen verloren.',
      WEIGHT: 'Gewicht',
      WITHPLAN: 'Zu einem Abo einladen',
      WITHPLANNOTE:
        'Dein Kunde bekommt einen Link per E-Mail, registriert sich und bezahlt das Abo mit Karte.',
    },
  },
  rovorizovide: { RETURN: 'Zurück' },
  sessionTypes: { GOT_IT: 'Verstanden' },
} satisfies Texts<typeof en>
