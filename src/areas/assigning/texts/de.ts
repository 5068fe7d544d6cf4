/*
 * German texts for assigning items to clients and for taking them back. They are partly fragments:
 * the code appends one to another without adding a space, so the spaces and commas at their ends
 * belong to the sentence. The English texts are imported as a type only, to check the shape of
 * these, and so add nothing at run time.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Names between double underscores are placeholders and must stay as they are. A key with
 * `_plural` is used when `count` calls for the plural. Singular and plural read the same here
 * because "Kunden" fits one client as well as several after "an", "bei" and "für", but both keys
 * are still needed. `__name__` and `__event__` stand without an article, since the gender depends
 * on the word put in. `CONFIRMSUBTITLE` ends with a comma and a space because "für diese Kunden:"
 * or a text about tags follows. `AND_MORE` starts with a space as it follows the last name: 12
 * clients give " und 3 weitere".
 */
export default {
  errors: {
    'nobody-chosen': 'Deine Auswahl enthält keinen Kunden.',
  },
  assigning: {
    ARCHIVES:
      'Am __day__ archiviert das Programm alle, die dann weder ein Abo noch eine offene Zahlung, ungenutzte Einheiten, Buchungen oder ein anderes laufendes Programm haben.',
    PAST_DAYS: 'Nachrichten und Fragebögen für bereits vergangene Tage werden nicht verschickt.',
    SESSIONS_CLASH:
      'Jede Einheit des Programms wird für jeden Kunden einzeln gebucht, aber zur selben Zeit und beim selben Coach.',
    CHECK_PLANS:
      'Falls du einen Ernährungsplan für einzelne Kunden angepasst hast, prüfe danach, welche Pläne sie sehen.',
    COPIES_STAY:
      'Kunden behalten den Plan, wenn für sie Lebensmittel herausgenommen wurden, zum Beispiel wegen einer Allergie. Bei ihnen kannst du ihn einzeln entfernen.',
    PLANS_STAY: 'Die Ernährungspläne daraus behalten die Kunden. Du kannst sie einzeln entfernen.',
    AND_MORE: ' und __number__ weitere',
    CLIENTS: 'Deine Kunden',
    ALL_CLIENTS: 'Alle Kunden',
    NO_CLIENTS: 'Keine Kunden zur Auswahl.',
    NOBODY_YET: 'Noch niemand. Tippe auf einen Kunden, um ihn zu wählen.',
    WHO_HAS: 'Kunden mit',
    ANY_TAG: 'einem dieser Labels',
    ALL_TAGS: 'all diesen Labels',
    WITHOUT_DAY: 'Ohne Datum erscheint der Plan nur unter den Plänen der Kunden, nicht im Kalender.',
    LEFT_OUT: 'Nicht zugewiesen, da nicht mehr unter deinen aktiven Kunden: __names__.',
    LATER_TOO: 'Auch alle späteren Zuweisungen werden aufgehoben, selbst die aus Programmen.',
    HOLDERS: 'Kunden mit dieser Zuweisung',
    NO_HOLDERS: 'Keine weiteren Kunden mit dieser Zuweisung.',
    UNTICK: 'Entferne den Haken bei einem Label, um die Zuweisung seiner Kunden aufzuheben.',
  },
  library: {
    nutrition: {
      programs: {
        ASSIGN_SWAL_TITLE: 'Programm zugewiesen',
      },
    },
  },
  modals: {
    asignworkout: {
      TITLE: '__name__ zuweisen: __title__',
      SELECT: '__name__ zuweisen: Wähle die Kunden.',
      ASIGN: '__name__ zuweisen',
    },
    unassignworkout: {
      TITLE: '__name__ bei Kunden entfernen: __title__',
      SELECT: '__name__ entfernen: Wähle die Kunden. Erledigtes bleibt erhalten.',
      UNASSIGN: '__name__ entfernen',
      UNASSIGNED: 'Die Zuweisung wurde aufgehoben.',
      TAGSWORKOUT: 'Bleibt bei Kunden mit nur diesen Labels',
    },
    multipleAsign: {
      STARTDATE: 'Startdatum',
      ASIGNTODATE: 'Für diesen Tag zuweisen',
      INFOALERT: '__name__ geht an __number__ Kunden.',
      INFOALERT_plural: '__name__ geht an __number__ Kunden.',
      SELECTED: 'Ausgewählt',
      NOTEXISTS: 'Kein Label gefunden',
      NOCLIENTS: 'Kein Kunde gewählt',
      NOCLIENTSTEXT: 'Deine Auswahl muss mindestens einen Kunden umfassen.',
      CONFIRMTITLE: '__event__ zuweisen?',
      CONFIRMSUBTITLE: '__event__ <b>__name__</b> wird zum <b>__date__</b> zugewiesen, ',
      CONFIRMWITHOUTDATE: '__event__ <b>__name__</b> wird ohne Datum zugewiesen, ',
      CLIENTTEXT: 'für diese Kunden:',
      TAGSTEXTSOME: 'für __number__ Kunden mit einem dieser Labels:',
      TAGSTEXTSOME_plural: 'für __number__ Kunden mit einem dieser Labels:',
      TAGSTEXTALL: 'für __number__ Kunden mit all diesen Labels:',
      TAGSTEXTALL_plural: 'für __number__ Kunden mit all diesen Labels:',
      WARNINGASSINGNUTRITIONTITLE: 'Ein Plan für alle',
      WARNINGASSINGNUTRITION:
        'Der Plan wird nicht an Bedarf oder Allergien der einzelnen Kunden angepasst. Wer ihn schon hat, behält seine eigene Kopie. Eine ausgeblendete Kopie bleibt ausgeblendet, bis du sie unter „Ernährung“ sichtbar machst.',
      NEWPROGRAMTITLE: '__event__ zugewiesen',
    },
    multipleUnAssign: {
      EVENTDATE: '__name__ entfernen ab',
      EMPTYSTATE: '__name__ entfernen: Wähle ein Datum, um die Kunden zu sehen.',
      INFOALERT: '__name__ wird bei __number__ Kunden entfernt.',
      INFOALERT_plural: '__name__ wird bei __number__ Kunden entfernt.',
      CONFIRMTITLE: '__event__ bei Kunden entfernen?',
      CONFIRMSUBTITLE: '__event__ <b>__name__</b> wird ab <b>__date__</b> entfernt, ',
      ANDMORE: ' und weitere',
    },
  },
} satisfies Texts<typeof en>
