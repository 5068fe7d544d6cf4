/*
 * Holds the German wording of the library area: its lists, the tag picker, the review queue, and
 * the questions and messages around saving, approving and deleting. The code reaches a text by its
 * dotted path, so moving or renaming a key breaks its readers. `deletionWords` takes
 * `APPROVED_RETURNS` for the question and `CHANGE_DISCARDED` for the message afterwards, which is
 * why the two say the same thing before and after the fact. `useLibraryEditor` also reads from the
 * `clients` branch: the button that declines an approval is
 * `clients.clientside.nutrition.NOCANCEL`. The English texts serve only as a type, against which
 * this object is checked.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * In `uses`, the counted entries are worded to stand after the colon in `STAYS`, `GOES` and
 * `ALSO`: three programs give "Hier bleibt es erhalten: 3 Programme." They come in pairs, the
 * `_plural` one for counts other than 1; `professionals` has no count and so no twin. The approval
 * texts `VALIDATEYES` and `VALIDATEOK` exist under two paths each, and the editor reads those
 * under `programs` and `nutrition.nutrition`, so change both copies together. The keys of `errors`
 * are codes and not words: `submitLibraryItem` refuses with 'approved-meanwhile', and the key must
 * stay identical to it. Their hyphens are why they are quoted.
 */
export default {
  library: {
    tags: { ADD: '„__name__“ hinzufügen', CREATE: '„__name__“ erstellen' },
    createprogram: { VALIDATE: 'Freigeben' },
    uses: {
      STAYS: 'Hier bleibt es erhalten: __places__.',
      GOES: 'Auch hier verschwindet es: __places__.',
      ALSO: 'Auch hier verwendet: __places__.',
      programs: '__count__ Programm',
      programs_plural: '__count__ Programme',
      subscriptionPlans: '__count__ Abo im Verkauf',
      subscriptionPlans_plural: '__count__ Abos im Verkauf',
      addons: '__count__ Produkt im Verkauf',
      addons_plural: '__count__ Produkte im Verkauf',
      tags: '__count__ Kunden-Label',
      tags_plural: '__count__ Kunden-Labels',
      groupsPlanNutri: '__count__ Plangruppe',
      groupsPlanNutri_plural: '__count__ Plangruppen',
      communityGroups: '__count__ Community-Gruppe',
      communityGroups_plural: '__count__ Community-Gruppen',
      filesForClients: '__count__ Dokument',
      filesForClients_plural: '__count__ Dokumente',
      videoSessions: '__count__ Video',
      videoSessions_plural: '__count__ Videos',
      appointments: '__count__ Terminangebot',
      appointments_plural: '__count__ Terminangebote',
      liveSessions: '__count__ kommende Einheit',
      liveSessions_plural: '__count__ kommende Einheiten',
      guests: '__count__ offene Einladung',
      guests_plural: '__count__ offene Einladungen',
      professionals: 'deine Website',
    },
    NOTHING_FOUND: 'Nichts gefunden',
    TRY_OTHER_WORDS: 'Versuche es mit einem anderen Namen oder weniger Filtern.',
    FILL_FIRST: 'Was du in deiner Bibliothek speicherst, kannst du hier auswählen.',
    GO_THERE: 'Zur Bibliothek',
    READ_ONLY: 'Du kannst das verwenden, ändern kann es aber nur, wer es erstellt hat.',
    APPROVED_RETURNS:
      'Die Änderung wird verworfen, und die freigegebene Fassung kehrt in die Bibliothek zurück.',
    CHANGE_DISCARDED:
      'Die Änderung wurde verworfen, und die freigegebene Fassung ist wieder in der Bibliothek.',
    GOES_TO_REVIEW:
      'Was du speicherst, erscheint in der Bibliothek, sobald deine Teamleitung es freigegeben hat.',
    documents: { UPDATEFINAL: 'Aktualisiert' },
    navbar: {
      EXERCISES: 'Übungen',
      WORKOUTS: 'Workouts',
      CARDIOS: 'Cardio',
      NUTRITIONPLANS: 'Ernährungspläne',
      RECIPES: 'Rezepte',
      FOOD: 'Lebensmittel',
      GROUPPLANS: 'Plangruppen',
    },
    nutrition: {
      valcontent: {
        DESCRIPTION:
          'Hier wartet, was dein Team anlegt oder ändert. Öffne es, korrigiere nach Bedarf und gib es für die Bibliothek frei.',
        DESCRIPTIONCOL:
          'Diese Inhalte warten auf die Freigabe durch deine Teamleitung. Bis dahin kannst du sie noch korrigieren.',
        NONE_WAITING: 'Was zu prüfen ist, erscheint hier.',
        CREATIONDATE: 'Erstellt am',
        SEARCH: 'Inhalte suchen',
        VALIDATEWORD: 'Freigegeben',
        VALIDATEYES: 'Freigeben',
        VALIDATEOK: 'Es ist jetzt in der Bibliothek.',
        VALEXERCISE: 'Diese Übung freigeben?',
        VALIDATEWORKOUT: 'Dieses Workout freigeben?',
        VALVIDEO: 'Dieses Video freigeben?',
        VALRECIPE: 'Dieses Rezept freigeben?',
        VALFOOD: 'Für die Bibliothek freigeben?',
        VALPLAN: 'Diesen Ernährungsplan freigeben?',
        VALDOCUMENT: 'Dieses Dokument freigeben?',
        VALPROGRAM: 'Dieses Programm freigeben?',
      },
      programs: { VALIDATEYES: 'Freigeben' },
      nutrition: { VALIDATEOK: 'Es ist jetzt in der Bibliothek.' },
      recipes: {
        TITLE: 'Rezept',
        NOTRETURN: 'Dieses Rezept lässt sich nicht wiederherstellen.',
        DELETEOK: 'Das Rezept wurde gelöscht.',
      },
      food: {
        NOTRETURN: 'Dieses Lebensmittel lässt sich nicht wiederherstellen.',
        DELETEOK: 'Das Lebensmittel wurde gelöscht.',
      },
      nutritionplans: {
        NOTRETURN: 'Dieser Plan lässt sich nicht wiederherstellen.',
        DELETEOK: 'Der Plan wurde gelöscht.',
      },
    },
    activity: {
      exercises: {
        TITLE: 'Übung',
        NOTRETURN: 'Diese Übung lässt sich nicht wiederherstellen.',
        DELETEOK: 'Die Übung wurde gelöscht.',
        SOMETAGS: 'Eines der Labels',
      },
      workouts: {
        NOTRETURN: 'Dieses Workout lässt sich nicht wiederherstellen.',
        DELETEOK: 'Das Workout wurde gelöscht.',
      },
      videosessions: {
        NOTRETURN: 'Dieses Video lässt sich nicht wiederherstellen.',
        DELETEOKVIDEO: 'Das Video wurde gelöscht.',
      },
    },
  },
  clients: {
    groups: { VIDEOSESS: 'Video' },
    clientside: {
      nutrition: { FOOD: 'Lebensmittel', NOCANCEL: 'Nein, abbrechen' },
      information: { CREATE: 'Erstellen' },
    },
    table: { SHOWEDSINCETOTALWORKOUTS: '__start__ bis __end__ von __total__' },
  },
  modals: {
    newevent: {
      NOTAG: 'Hier gibt es noch keine Labels.',
      NOTAGEXERCISE: 'Du hast noch keine eigenen Labels. Tippe oben eines ein, um es anzulegen.',
      NOMATCH: 'Nichts passt zu deiner Suche.',
      MATCHTAG: '„__name__“ ist unter __category__ schon ausgewählt.',
      EXISTSTAG: '„__name__“ gibt es schon unter __category__.',
    },
  },
  profileprof: { edit: { metrics: { ADD: 'Hinzufügen' } } },
  errors: {
    'approved-meanwhile':
      'Das wurde inzwischen freigegeben. Ändern kann es jetzt nur noch, wer es erstellt hat.',
    'needs-validation': 'Inhalte deines Teams werden jetzt zuerst geprüft. Bitte speichere noch einmal.',
    'in-review': 'Jemand aus deinem Team hat das gerade geändert. Die neue Fassung liegt unter „Zu prüfen“.',
    'name-taken': 'In deiner Bibliothek gibt es schon etwas mit diesem Namen.',
  },
} satisfies Texts<typeof en>
