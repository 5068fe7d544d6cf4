/**
 * Holds the German wording of the first steps that guide a new professional through the
 * application. Under `verticals`, a text is found by profession, then by step, then by TITLE, TEXT
 * or BUTTON; `steppermodal` has the words around the steps. Blocks that several professions share
 * are constants, placed in the export by reference, so one edit shows up everywhere they are used.
 * This one serves the physiotherapists directly and the Pilates and yoga instructors through
 * `instructors`. It has to stand above `instructors`, which reads it as soon as the module loads.
 */
const vouchers = {
  TITLE: 'Vergib eine Mehrfachkarte',
  TEXT: 'Lege sie auf der Seite eines Kunden an; jede Buchung verbraucht dann eine Einheit.',
  BUTTON: 'Zu den Kunden',
}

/**
 * Shared by `ptindividual` and `pt_nutri`, so a wording meant for one of them needs an object of
 * its own. The keys are step names that code compares: `stepActions.ts` looks for `clientPlanCard`
 * to open a client's planning directly, and marks `agendaCard` and `createShop` as done once their
 * page is opened. Translate the values and leave the keys alone.
 */
const trainers = {
  clientPlanCard: {
    TITLE: 'Plane die Woche eines Kunden',
    TEXT: 'Wähle einen Tag im Kalender und trage ein Workout, Cardio oder einen Fragebogen ein.',
    BUTTON: 'Jetzt planen',
  },
  agendaCard: {
    TITLE: 'Lerne deinen Kalender kennen',
    TEXT: 'Einheiten, Besprechungen und Erinnerungen an einem Ort.',
    BUTTON: 'Kalender öffnen',
  },
  createShop: {
    TITLE: 'Biete deine Leistungen an',
    TEXT: 'Öffne die Seite eines Kunden und biete ein Abo, ein Produkt oder eine Mehrfachkarte an.',
    BUTTON: 'Zu den Kunden',
  },
}

/**
 * Used for Pilates and yoga alike, which is why the texts speak of a class and a studio without
 * naming either discipline.
 */
const instructors = {
  sessionsCard: {
    TITLE: 'Plane einen Kurs',
    TEXT: 'Online oder im Studio, einmal oder jede Woche.',
    BUTTON: 'Kalender öffnen',
  },
  addContentCard: {
    TITLE: 'Füge eine Aufzeichnung hinzu',
    TEXT: 'Deine Kunden machen mit, wann es ihnen passt.',
    BUTTON: 'Zu den Videos',
  },
  sessionbonusBookingsCard: vouchers,
}

/**
 * PASSWORD doesn't contain a password but says which one applies; "dasselbe" is neuter to agree
 * with "Passwort". TEXT2 ends in a colon because the login details follow it. The people served
 * are named by profession: "Athleten" in cross training, "Mitglieder" in a fitness centre, and
 * mostly "Patienten" in physiotherapy, where the shared voucher block still says "Kunden". A
 * voucher is a "Mehrfachkarte" throughout, so that the steps which mention it are understood to
 * mean the same thing.
 */
export default {
  steppermodal: {
    COMPLETED: 'erledigt',
    DONE: 'Erledigt',
    HELLO: 'Hallo,',
    LEARN: 'Diese Schritte zeigen dir, wie Quelvo dir die Arbeit erleichtert.',
    INVITE: 'Empfiehl uns weiter und sichere dir eine Prämie',
    SEETUTORIALS: 'Alle Anleitungen ansehen',
  },
  verticals: {
    generic: {
      addClientCard: {
        TITLE: 'Füge deinen ersten Kunden hinzu',
        TEXT: 'Trage Name und E-Mail-Adresse ein oder schicke deinen Einladungslink.',
        BUTTON: 'Zu den Kunden',
      },
      inviteDemoClient: {
        TITLE: 'Sieh die App mit den Augen deiner Kunden',
        TEXT: 'Wir haben einen Beispielkunden für dich angelegt, mit ein paar geplanten Tagen.',
        BUTTON: 'Als Kunde ausprobieren',
        TEXT2: 'Melde dich damit an, in der Kunden-App oder in einem privaten Fenster:',
        PASSWORD: 'dasselbe wie bei deinem Konto',
      },
      downloadApp: {
        TITLE: 'Hol dir die App fürs Handy',
        TEXT: 'Dieser Schritt ist erledigt, sobald du deine Startseite in Quelvo Manager öffnest.',
        BUTTON: 'App holen',
      },
      paymentsCard: {
        TITLE: 'Erhalte dein Geld automatisch',
        TEXT: 'Verbinde ein Zahlungskonto, und deine Abos werden automatisch abgebucht.',
        BUTTON: 'Zahlungen ansehen',
      },
    },
    ptindividual: trainers,
    pt_nutri: trainers,
    nutritionist: {
      clientNutriCard: {
        TITLE: 'Erstelle einen Ernährungsplan',
        TEXT: 'Stelle Mahlzeiten aus Lebensmitteln und Rezepten zusammen; die Makros werden automatisch berechnet.',
        BUTTON: 'Plan erstellen',
      },
      clientGoalCard: {
        TITLE: 'Setze einem Kunden ein Ziel',
        TEXT: 'Lege unter „Entwicklung“ ein Ziel für das Gewicht oder einen anderen Wert fest.',
        BUTTON: 'Zu den Kunden',
      },
      recipesCard: {
        TITLE: 'Schreibe ein Rezept',
        TEXT: 'Einmal gespeichert, passt es in jeden Plan.',
        BUTTON: 'Zu den Rezepten',
      },
    },
    crosstraining: {
      workoutCard: {
        TITLE: 'Stelle ein Workout zusammen',
        TEXT: 'Kombiniere Übungen, Supersätze und Blöcke und speichere alles in deiner Bibliothek.',
        BUTTON: 'Zu den Workouts',
      },
      startCommunity: {
        TITLE: 'Starte deine Community',
        TEXT: 'Gründe eine Gruppe, in der deine Athleten Workouts und Ergebnisse teilen.',
        BUTTON: 'Zu den Gruppen',
      },
      sessionbonusCard: {
        TITLE: 'Fülle deine Kurse mit Mehrfachkarten',
        TEXT: 'Plane buchbare Kurse und gib einem Kunden eine Mehrfachkarte dafür.',
        BUTTON: 'Kalender öffnen',
      },
    },
    pilatesinstructor: instructors,
    yogainstructor: instructors,
    physiotherapist: {
      sessionsCardPhysio: {
        TITLE: 'Plane eine Behandlung',
        TEXT: 'Trage einen Termin vor Ort ein und buche einen Patienten dafür ein.',
        BUTTON: 'Kalender öffnen',
      },
      appointmentsCard: {
        TITLE: 'Lass Patienten Termine buchen',
        TEXT: 'Gib an, wann du Zeit hast, und sie wählen ihren Termin selbst.',
        BUTTON: 'Zu den Terminangeboten',
      },
      clientPlanningCard: {
        TITLE: 'Plane Übungen für zu Hause',
        TEXT: 'Trage eine Routine in den Kalender eines Patienten ein und sieh, wann sie erledigt ist.',
        BUTTON: 'Zu den Kunden',
      },
      sessionbonusBookingsCard: vouchers,
    },
    fitnesscenter: {
      sessionsCardCenters: {
        TITLE: 'Plane deine Gruppenkurse',
        TEXT: 'Lege Plätze und Wochenzeiten fest, und deine Mitglieder buchen selbst.',
        BUTTON: 'Kalender öffnen',
      },
      addColsCard: {
        TITLE: 'Hol dein Team dazu',
        TEXT: 'Lade deine Coaches ein und bestimme, was sie sehen und tun dürfen.',
        BUTTON: 'Zum Team',
      },
      sessionMetricsCard: {
        TITLE: 'Sieh, wie voll deine Kurse sind',
        TEXT: 'Alle Einheiten in einer Liste, mit ihren Buchungen.',
        BUTTON: 'Einheiten ansehen',
      },
    },
  },
}
