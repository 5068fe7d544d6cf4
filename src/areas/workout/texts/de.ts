/**
 * Supplies the German wording for the workout area as one nested object whose texts are found by
 * dotted paths: words.ts asks for 'modals.workoutCrono.REST', which is 'Pause' here. The English
 * and Spanish objects have the same keys, so a key that is added, renamed or moved has to change
 * in all three. Names between double underscores, as in '__seconds__ Sekunden Pause', are
 * placeholders and must keep their spelling when a sentence is reworded. Keys and words can cross:
 * 'Pause' belongs to REST, while PAUSE reads 'Anhalten'. The branch verticals.generic repeats the
 * nesting of the main tree for two texts that speak of a 'Routine'.
 */
export default {
  clients: {
    clientside: {
      COMPLETED: 'Erledigt',
      INSTRUCTIONS: 'Anleitung',
      RESTDURING: '__seconds__ Sekunden Pause',
      SEEVIDEO: 'Video ansehen',
      swal: {
        CONTINUE: 'Weiter',
        EXITWORKOUT: 'Workout verlassen',
        MOMENT: 'Einen Moment',
        MOMENTTEXT:
          'Die Ergebnisse sind noch nicht gesendet. Deine Eingaben bleiben auf diesem Gerät, du kannst also später weitermachen.',
        NOCANCEL: 'Nein, abbrechen',
        PENDINGTRAIN: 'Du hast dieses Workout schon begonnen',
        STARTAGAIN: 'Neu beginnen',
        STARTDATE: 'Begonnen am __day__ __month__ um __hour__ Uhr.',
        TRAINEDITEDSUCCESSFULLY: 'Die Ergebnisse wurden aktualisiert.',
        TRAINSAVEDSUCCESSFULLY: 'Workout geschafft und gespeichert.',
        WORKOUTMAILNOTICE: 'Das Workout kommt per E-Mail, fertig zum Ausdrucken.',
      },
    },
  },
  dashboard: {
    clientstatus: {
      SEELESS: 'Weniger anzeigen',
    },
  },
  modals: {
    basicvieworkout: {
      ROUND: 'Runde',
    },
    createcommunitygroups: {
      NEXT: 'Weiter',
    },
    newevent: {
      WORKOUTCOMPLETED: 'Ich habe das Workout „__name__“ geschafft',
      WORKOUTCOMPLETEDBYPT: 'Ich habe deine Ergebnisse für „__name__“ vom __starDate__ eingetragen',
      WORKOUTEDITED: 'Ich habe meine Ergebnisse für „__name__“ vom __starDate__ geändert',
    },
    viewworkout: {
      EDITRESULTS: 'Ergebnisse ändern',
      PRINT: 'Zum Ausdrucken senden',
      TRAINNOW: 'Jetzt trainieren',
    },
    workoutCalculator: {
      REPS: 'Wdh.',
    },
    workoutCrono: {
      CANCEL: 'Abbrechen',
      CHRONOMETER: 'Stoppuhr',
      FINALIZED: 'Geschafft!',
      GETREADY: 'Mach dich bereit',
      HIDE: 'Zeit ausblenden',
      INTERVALS: 'Intervalle',
      PAUSE: 'Anhalten',
      RECENT: 'Zuletzt genutzt',
      REPEAT: 'Wiederholen',
      REPEATTIMES: 'Beendete Timer bleiben gespeichert, damit du sie wiederholen kannst.',
      REST: 'Pause',
      RESTART: 'Zurücksetzen',
      RESUME: 'Fortsetzen',
      RETURN: 'Zurück',
      ROUNDS: 'Runden',
      ROUNDS_LEFT: 'Verbleibende Runden:',
      SKIP: 'Überspringen',
      START: 'Start',
      TIME: 'Timer',
      TIMER: 'Countdown',
      WORK: 'Belastung',
    },
    workoutModal: {
      COMMENT: 'Kommentar',
      EDIT_DATE: 'Datum ändern',
      EFFORT_OPEN: 'Tippe auf eine Zahl oder zieh an der Linie entlang.',
      EFFORTMSG1: 'Locker: Da war noch viel Luft.',
      EFFORTMSG2: 'Fordernd, aber gut machbar.',
      EFFORTMSG3: 'Am Limit: Mehr ging nicht.',
      FINISH: 'Abschließen',
      DELETED:
        'Dieses Workout wurde gelöscht. Deine Sätze bleiben hier, bis du die Seite verlässt, lassen sich aber nicht mehr speichern.',
      GONE: 'Dieses Workout ist nicht verfügbar.',
      HOW_WAS_IT: 'Wie war es?',
      INVALIDSHARE: 'Wähle, wer deine Ergebnisse sieht.',
      JUSTWITHPT: 'Nur mit meinem Coach',
      OFFLINE: 'Keine Verbindung. Mach weiter, nichts geht verloren.',
      REMOVE_PHOTO: 'Foto entfernen',
      REPEATTRAINING: 'Noch einmal trainieren',
      REPEATTRAININGINFO: 'Sätze, Fotos und Bewertung werden gelöscht, damit es von vorn losgehen kann.',
      SAVERESULTS: 'Ergebnisse speichern',
      SAVE_DATE: 'Datum speichern',
      SECONDS: 'Sekunden',
      SELECT: 'Auswählen …',
      SET_DONE: 'Satz erledigt',
      SHARERESULTSALL: 'Alle in der Gruppe sehen deine Ergebnisse.',
      SHARERESULTSPT: 'Die Gruppe sieht deine Ergebnisse nicht, nur dein Coach.',
      SHARERESULTSWITHGROUP: 'Ergebnisse mit der Gruppe __group__ teilen',
      WAITS_FOR_LINE:
        'Keine Verbindung. Deine Ergebnisse sind auf diesem Gerät gesichert. Lass diese Seite offen, dann gehen sie automatisch raus.',
      WITHALL: 'Mit der ganzen Gruppe',
    },
  },
  verticals: {
    generic: {
      clients: {
        clientside: {
          swal: {
            EXITWORKOUT: 'Routine verlassen',
          },
        },
      },
      modals: {
        workoutModal: {
          REPEATTRAINING: 'Routine wiederholen',
        },
      },
    },
  },
}
