/*
 * Provides the German wording for a client's progress: measurements, photos, goals and
 * achievements, with the forms and errors that belong to them. Other modules reach the texts by
 * path: deletions.ts takes its questions and confirmations from clients.clientside.evolution, and
 * saveStats and savePhotos end with modals.newstats.NEWREGISTER and newphotos.UPLOADOK. Some paths
 * are not written out where they are used. girthMeasures takes the keys for names and hints from
 * ANTHROPOMETRIC_MEASURES, and sideName appends the side to newphotos.sides, so a text can be in
 * use although a search for its full key finds nothing.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Several entries are parts of a sentence and must fit together. kindOfAchievement returns
 * TROPHIE, MILESTONE or COMPLI, which are written with article and in the accusative to suit
 * NEWACHIEVEMENT: "Du bekommst einen neuen Pokal." ROUTINES is placed after a number by
 * achievementName, as in "10 Routinen". The keys front, side and back have to equal the values of
 * PhotoSide. The limit of 10 MB is stated in both UPLOAD_ERROR_SIZE and ADVICE, so a new limit
 * means changing both. Placeholders such as __date__ and __metricName__ keep their spelling, since
 * values are filled in by that name.
 */
export default {
  clients: {
    clientside: {
      evolution: {
        BODYEVOLUTION: 'Messungen',
        PHOTOS: 'Fortschrittsfotos',
        PHOTOSTAB: 'Fotos',
        PHOTOSPRIVATE: 'Nur für deinen Kunden und seine Coaches sichtbar.',
        ACHIEVEMENTS: 'Erfolge',
        GENERALGOAL: 'Hauptziel',
        EDITGENERALGOAL: 'Hauptziel ändern',
        GOAL_UPDATED: 'Das Hauptziel wurde aktualisiert.',
        METRIC: 'Messgröße',
        METRICDATA: 'Verlauf',
        ADDMETRIC: 'Messgröße hinzufügen',
        REGISTERMEASURE: 'Messung eintragen',
        NOCHECKS: 'Noch nichts gemessen',
        NOCHECKSTEXT: 'Trag die erste Messung ein und verfolge, wie es weitergeht.',
        NOVALUES: 'Das Diagramm beginnt mit dem ersten Wert.',
        INITIAL: 'Zu Beginn',
        CURRENT: 'Aktuell',
        EDIT_GOAL: 'Ziel ändern',
        NEWOBJ: 'Neues Ziel',
        UPDATEOBJ: 'Das Ziel ist gespeichert.',
        NEWMETRIC: 'Neue Messgröße',
        UPDATEMETRIC: 'Du kannst ab jetzt Werte dafür eintragen.',
        METRIC_OLD_REMOVED:
          'Diese Messgröße wurde in den Einstellungen gelöscht. Die bisherigen Werte sind noch da.',
        METRIC_HIDDEN:
          'Diese Messgröße ist ausgeblendet: Sie steht nicht im Verlauf und wird nicht abgefragt.',
        HIDE: 'Ausblenden',
        SHOW: 'Einblenden',
        TOOLTIP_HIDE: 'Bei diesem Kunden nicht mehr abfragen. Die Werte bleiben erhalten.',
        TOOLTIP_SHOW: 'Bei diesem Kunden wieder abfragen.',
        TOOLTIP_DELETE: 'Diese Messgröße bei diesem Kunden löschen.',
        HIDE_METRIC: '„__metricName__“ wird bei diesem Kunden ausgeblendet. Die Werte bleiben erhalten.',
        SHOW_METRIC: '„__metricName__“ wird bei diesem Kunden wieder angezeigt.',
        DELETE: 'Löschen',
        DELETECHECK: 'Messung vom __date__ löschen',
        DELETEPHOTOS: 'Fotos vom __date__ löschen',
        NOTRETURN: 'Die Messgröße und ihr Diagramm lassen sich nicht wiederherstellen.',
        NOTRETURNREVIEW: 'Diese Messung lässt sich nicht wiederherstellen.',
        NOTRETURNPHOTOS: 'Diese Fotos lassen sich nicht wiederherstellen.',
        DELETEFINALREVIEW: 'Die Messung wurde gelöscht.',
        DELETEFINALPHOTOS: 'Die Fotos wurden gelöscht.',
        NOPHOTOS: 'Noch keine Fotos',
        ASKCLIENT:
          'Bitte deinen Kunden um die ersten Fotos oder füge selbst welche hinzu. Sie zeigen, was die Waage nicht sieht.',
        NOACHIEVEMENTS: 'Noch keine Erfolge',
        NOACHIEVEMENTSTEXT:
          'Erfolge kommen automatisch: mit dem ersten Training, der ersten Messung oder den ersten Fotos.',
        NEXTACHIEVEMENT: 'Noch nicht erreicht',
        achievementTypes: {
          workout: 'Training',
          bodyStats: 'Messungen',
          bodyPhoto: 'Fotos',
        },
        ACHIEVEMENTDONE: 'Erfolg erreicht',
        CLIENTVIEW: 'Eine Karte, auf die dein Kunde stolz sein kann.',
        CONGRA: 'Herzlichen Glückwunsch, __name__!',
        NEWACHIEVEMENT: 'Du bekommst __kind__.',
        TROPHIE: 'einen neuen Pokal',
        MILESTONE: 'einen neuen Meilenstein',
        COMPLI: 'ein neues Abzeichen',
        EMAILACHIEVEMENT: 'Die gute Nachricht ist unterwegs zu deinem Kunden.',
        NECK: 'Hals',
        SHOULDERS: 'Schultern',
        CHEST: 'Brust',
        LEFTBICEPS: 'Bizeps links',
        RIGHTBICEPS: 'Bizeps rechts',
        FOREARMLEFT: 'Unterarm links',
        FOREARMRIGHT: 'Unterarm rechts',
        WAIST: 'Taille',
        HIPS: 'Hüfte',
        LEFTHIGH: 'Oberschenkel links',
        RIGHTHIGH: 'Oberschenkel rechts',
        LEFTCALF: 'Wade links',
        RIGHTCALF: 'Wade rechts',
        NECKDESC: 'Knapp unter dem Kehlkopf, Blick geradeaus.',
        SHOULDERSDESC: 'Um die breiteste Stelle, die Arme hängen locker.',
        CHESTDESC: 'Um die stärkste Stelle, nach dem Ausatmen.',
        BICEPSDESC: 'Mittig zwischen Schulter und Ellbogen, entspannt.',
        FOREARMDESC: 'An der dicksten Stelle unter dem Ellbogen.',
        WAISTDESC: 'An der schmalsten Stelle, ohne den Bauch einzuziehen.',
        HIPSDESC: 'Um die breiteste Stelle des Gesäßes, Füße geschlossen.',
        HIGHDESC: 'Knapp unter dem Gesäß, auf beiden Beinen stehend.',
        CALFDESC: 'An der dicksten Stelle, im Stehen.',
      },
      swal: {
        CONGRAT: 'Glückwunsch!',
        UPLOAD_ERROR: 'Das konnten wir nicht hochladen',
        UPLOAD_ERROR_SIZE: 'Ein Foto darf bis zu 10 MB groß sein. Bitte wähle ein kleineres.',
      },
    },
  },
  modals: {
    newstats: {
      REGISTER: 'Messung eintragen',
      NEWREGISTER: 'Die Messung ist gespeichert.',
      GIRTHS: 'Umfänge',
      SIDE: 'Arme und Beine',
      LEFT: 'Linke Seite',
      RIGHT: 'Rechte Seite',
    },
    newmetric: {
      TITLE: 'Neue Messgröße für __name__',
      NAME: 'Name',
      UNIT: 'Einheit',
      OTHER: 'Andere',
      OTHERUNIT: 'Deine Einheit',
      CURRENT: 'Aktueller Wert',
      INSTRUCTIONS: 'So wird gemessen',
    },
    newevent: {
      ADDPHOTO: 'Foto wählen',
    },
  },
  landingpage: {
    ADDPHOTOSVERB: 'Fotos hinzufügen',
  },
  newphotos: {
    sides: {
      front: 'Vorn',
      side: 'Seitlich',
      back: 'Hinten',
    },
    ADVICE:
      'Am gleichen Ort, mit gleichem Licht und gleicher Kleidung sieht man Veränderungen am besten. Bis 10 MB pro Foto.',
    JUSTONE: 'Füge mindestens ein Foto hinzu.',
    UPLOADOK: 'Die Fotos sind gespeichert.',
  },
  payments: {
    resume: {
      DATE: 'Datum',
    },
  },
  profileprof: {
    edit: {
      metrics: {
        YES_HIDE: 'Ja, ausblenden',
      },
    },
  },
  dashboard: {
    swal: {
      SENDBYMAIL: 'Per E-Mail senden',
    },
  },
  verticals: {
    generic: {
      achivements: {
        ROUTINES: 'Routinen',
      },
    },
  },
  errors: {
    'date-in-future': 'Dieser Tag liegt in der Zukunft. Wähle heute oder einen früheren.',
    'progress-hidden': 'Dein Coach nimmt hier gerade keine Messungen und Fotos an.',
    'too-many-entries': 'Für diesen Kunden ist kein Platz für weitere Einträge.',
  },
} satisfies Texts<typeof en>
