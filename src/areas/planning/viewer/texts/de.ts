/**
 * Supplies the German wording of the task viewer as a tree; the nested keys joined with dots form
 * the name passed to the lookup, as in 'clients.clientside.STEPS'. Words between double
 * underscores are placeholders filled by the caller, so they must keep their names in translation.
 * FOUND, WITHNAME and AFTER are joined with spaces into one running text, which is why the last
 * two begin in lower case. The branch under verticals.generic repeats paths from modals for
 * wording about a "Routine". It needs its own JUSTHIS and THISANDPOST because "Workout" is neuter
 * and "Routine" feminine.
 */
export default {
  clients: {
    clientside: {
      DISTANCEKM: 'Strecke (__unit__)',
      SAVE: 'Speichern',
      STEPS: 'Schritte',
      events: {
        TIME: 'Zeit',
      },
      nutrition: {
        SEND: 'Gesendet',
      },
      planification: {
        NOPERMISION:
          'Diese Aufgabe hat jemand geplant, der nicht zu deinem Team gehört. Du kannst sie deshalb nicht ändern.',
      },
      swal: {
        ELIMINATE: 'Löschen',
      },
    },
  },
  dashboard: {
    professionalplan: {
      DESCRIPTION: 'Hinweise',
      DESCRIPTIONTEXT: 'Worauf soll dein Kunde achten?',
      NOCARDIO: 'Nichts gefunden',
      NOTOBJETIVE: 'Kein Ziel festgelegt',
      NOVIDEOS: 'Keine weiteren Videos gefunden.',
      SELECT: 'Wähle ein Video',
      SELECTCARDIO: 'Wähle eine Aktivität',
    },
  },
  errors: {
    'next-program-gone': 'Es gibt kein nächstes Programm mehr.',
    'not-your-task': 'Diese Aufgabe hat jemand geplant, der nicht zu deinem Team gehört.',
    'task-done': 'Diese Aufgabe ist schon erledigt.',
  },
  generalwords: {
    HIDE_INSTRUCTIONS: 'Hinweise ausblenden',
    SEE_INSTRUCTIONS: 'Hinweise ansehen',
  },
  library: {
    activity: {
      cardios: {
        CARDIO_DATE: 'Die Aktivität wurde verschoben.',
      },
      workouts: {
        CONTENT: 'Fotos und Videos',
        AS_TASK: 'Als Aufgabe ansehen',
      },
    },
  },
  modals: {
    addsessionvoucher: {
      COMPLETED: 'Erledigt',
    },
    editmsg: {
      HOUR: 'Sendezeit',
      PLACEHOLDER: 'Schreib deine Nachricht',
    },
    newitemcommunity: {
      MESSAGE: 'Nachricht',
    },
    viewevent: {
      BY_MAIL: 'Per E-Mail senden',
      CHANGEDATE: 'Datum geändert',
      CLIENTCOMMENTS: 'Kommentar deines Kunden',
      CLIENTCOMPLETE: 'Erledigt am',
      CLIENTEMAIL: 'Dein Kunde bekommt die Hinweise und alle Übungen an seine E-Mail-Adresse.',
      EDITDATE: 'Datum ändern',
      EDITEVENT: 'Das Trainingsdatum ist gespeichert.',
      EDITSESSION: 'Das neue Datum ist gespeichert.',
      ENLARGE: 'Foto vergrößern',
      EXECUTIONDDATE: 'Trainingsdatum',
      GONE: 'Diese Aufgabe steht nicht mehr im Kalender',
      GROUP: 'Gruppe',
      NOCOMPLETED: 'Nicht erledigt',
      NOPHOTOS: 'Es wurden noch keine Fotos hochgeladen.',
      PLAY: 'Video abspielen',
      PRINTRUTINE: 'Per E-Mail senden?',
      PROGRAMMEDDATE: 'Geplant für',
      SAVEDATE: 'Datum speichern',
      SEENEXTPROGRAM: 'Nächstes Programm',
      SELECTHOUR: 'Wähle die Uhrzeit',
      SENDWORKOUT: 'Das Workout ist unterwegs.',
      TO_LIBRARY: 'In der Bibliothek speichern',
      UPDATEVENT: 'Die Aufgabe wurde aktualisiert.',
      WITHOUTDESCRIPTION: 'Keine Hinweise',
    },
    viewresultgroupworkout: {
      EFFORT: 'Anstrengung',
    },
    viewworkout: {
      AFTER:
        'nach __day__. Änderst du auch die späteren, geht verloren, was du für einzelne Tage angepasst hast, zum Beispiel wegen einer Verletzung.',
      EDITPERIOD: 'Dieses Workout wiederholt sich',
      FOUND: 'Es gibt noch __count__ Workout',
      FOUND_plural: 'Es gibt noch __count__ Workouts',
      JUSTHIS: 'Nur dieses',
      THISANDPOST: 'Dieses und spätere (__all__)',
      UPDATEWORKOUTS: 'Die Workouts wurden aktualisiert.',
      WITHNAME: 'mit dem Namen „__name__“',
    },
    workoutModal: {
      INVALIDDATE: 'Gib ein gültiges Datum ein.',
    },
  },
  payments: {
    resume: {
      EDIT: 'Bearbeiten',
    },
  },
  profileprof: {
    complete: {
      VALORATION: 'Bewertung',
    },
  },
  verticals: {
    generic: {
      modals: {
        viewevent: {
          SENDWORKOUT: 'Die Routine ist unterwegs.',
        },
        viewworkout: {
          EDITPERIOD: 'Diese Routine wiederholt sich',
          FOUND: 'Es gibt noch __count__ Routine',
          FOUND_plural: 'Es gibt noch __count__ Routinen',
          JUSTHIS: 'Nur diese',
          THISANDPOST: 'Diese und spätere (__all__)',
          UPDATEWORKOUTS: 'Die Routinen wurden aktualisiert.',
        },
      },
    },
  },
}
