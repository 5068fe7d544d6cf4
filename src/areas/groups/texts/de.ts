/*
 * German wording for the groups area: the list of groups, the dialogs for creating and editing
 * one, assigning and cancelling programmes, and shared workout results. The nested object is plain
 * data, reached by dotted paths such as `modals.newitemcommunity.PUBLICPROGRAM`, which the warning
 * before publishing a programme uses for its confirm button. Both imports are types, so they
 * disappear at run time and the English texts aren't loaded by way of this module. The English
 * object matters only to the type check at the end, which compares the shape of this one with it,
 * not the wording.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Some entries are pieces of one sentence, so they must be translated together. `ADD`,
 * `COLLABORATORS` and `TOGROUP` split the verb "aufnehmen": with 2 they read "Du nimmst 2
 * Teammitglieder in die Gruppe auf". `SOME` and `editclient.ALL` are datives, because they fit
 * between "Kunden mit" and "dieser Labels". The `_plural` forms change the verb as well as the
 * noun: "läuft 1 Programm", but "laufen 3 Programme". `ALREADYASSIGN` ends in "ab dem" and
 * `DATEPLANED` in "für den", so a date has to read well after an article. The quotation marks
 * around names are part of the texts.
 */
export default {
  errors: {
    'group-without-name': 'Gib der Gruppe einen Namen.',
    'program-already-linked': 'Dieses Programm läuft in der Gruppe schon ab diesem Tag.',
    'too-many-linked-programs':
      'In der Gruppe können nicht noch mehr Programme laufen. Beende zuerst ein altes.',
  },
  clients: {
    editclient: {
      ALL: 'jedem',
    },
    groups: {
      INFORMATION: 'Bring deine Kunden in Gruppen zusammen und teile Neuigkeiten, Workouts und Ergebnisse.',
      NEWGROUP: 'Neue Gruppe',
      SEARCHGROUP: 'Gruppen suchen',
      SELECTGROUP: 'Wähle eine Gruppe, um zu sehen, was dort los ist.',
      NOGROUPS: 'Du hast noch keine Gruppen',
      HERE: 'Lege hier deine erste an',
      NOGROUPSCOL: 'Du bist noch in keiner Gruppe',
      NEWS: 'Es gibt Neues',
      PEOPLE: 'Personen',
      EMPTY_PEOPLE: 'Zu dieser Gruppe gehört noch kein Kunde.',
      EDITGROUP: 'Gruppe bearbeiten',
      DELETEGROUP: 'Gruppe löschen',
      GROUPINFO: 'Über die Gruppe',
      EDITPEOPLE: 'Personen bearbeiten',
      EDITPERMISSIONS: 'Rechte bearbeiten',
      PERMISSIONS: 'Rechte',
      LINKED: '__count__ Programm',
      LINKED_plural: '__count__ Programme',
      REMEMBERGROUP: 'In dieser Gruppe läuft __count__ Programm, das die Kunden Tag für Tag bekommen.',
      REMEMBERGROUP_plural:
        'In dieser Gruppe laufen __count__ Programme, die die Kunden Tag für Tag bekommen.',
      REMEMBERGROUPDEACTIVATE:
        'In dieser Gruppe läuft __count__ Programm, das die Kunden vollständig sehen können.',
      REMEMBERGROUPDEACTIVATE_plural:
        'In dieser Gruppe laufen __count__ Programme, die die Kunden vollständig sehen können.',
      MANAGEPROGRAMS: 'Programme verwalten',
      FOLD: 'Hinweis ausblenden',
      FOLLOWEDBY: 'danach __name__',
      CANCELGROUP: 'Programm beendet',
      CONFIRMCANCEL: 'Die anderen Programme der Gruppe laufen weiter.',
      NOPROGRAMS: 'In der Gruppe läuft jetzt kein Programm mehr.',
    },
  },
  dashboard: {
    swal: {
      DELETEGROUPTEXT:
        'Die Gruppe und alle ihre Beiträge werden endgültig gelöscht. Deine Kunden behalten ihre Workouts und Ergebnisse.',
      DELETEGROUPSUCCESS: 'Die Gruppe wurde gelöscht.',
      CANCELPROGRAM: 'Programm beenden',
      CANCELWORKOUTGROUP:
        '„__name__“ wird in dieser Gruppe nicht mehr veröffentlicht. Was in den Kalendern deiner Kunden steht, bleibt dort.',
      PROGRAMCANCELED: 'Programm beendet',
      ANYPROGRAMASIGNED: 'In „__name__“ läuft jetzt kein Programm mehr.',
    },
  },
  modals: {
    createcommunitygroups: {
      NAME: 'Name der Gruppe',
      GROUPNAMESELECT: 'Gib der Gruppe einen Namen.',
      DESCRIPTION: 'Beschreibung',
      PICTURE: 'Bild',
      BYTAGS: 'Nach Labels',
      LOGIC: 'Ein Kunde gehört zur Gruppe mit',
      ANYTAG: 'Einem dieser Labels',
      EVERYTAG: 'Allen diesen Labels',
      ONEPERSON: '1 Person',
      ADD: 'Du nimmst',
      COLLABORATORS: '__count__ Teammitglied',
      COLLABORATORS_plural: '__count__ Teammitglieder',
      TOGROUP: 'in die Gruppe auf',
      NOCOL: 'Niemand in deinem Team heißt so.',
      WHOCAN: 'Wer darf Beiträge schreiben?',
      JUSTYOU: 'Nur du',
      YOUANDCOL: 'Du und dein Team',
      YOUANDCLI: 'Du und deine Kunden',
      PTSANDCLIENTS: 'Dein Team und deine Kunden',
      SHARERESULTS: 'Kunden teilen ihre Ergebnisse mit der Gruppe',
      PREVIEWPROGRAM: 'Kunden sehen die Programme der Gruppe vollständig',
      ITSOK: 'Erlaubt',
      ITSNTOK: 'Nicht erlaubt',
      FINISH: 'Gruppe erstellen',
      CONFIRMCREATE: 'Deine neue Gruppe ist da:',
      NOBODY: 'Noch gehört niemand dazu. Füge unter „Gruppe bearbeiten“ Personen hinzu.',
      ACCESS: 'Ihre Mitglieder können sie ab jetzt öffnen.',
      HIDDEN:
        'Deine Kunden sehen sie noch nicht: Du blendest „Community“ unter „Meine Plattformen“ für sie aus.',
      EXITTEXT: 'Deine Eingaben gehen verloren.',
      CONFIRMDELETEGROUPPROGRAM:
        '„__program__“ wird in „__group__“ nicht mehr veröffentlicht. Was in den Kalendern deiner Kunden steht, bleibt dort.',
    },
    infocommunitygroup: {
      GROUPINFO: 'Informationen',
      VISIBLE: 'Das sehen alle in der Gruppe.',
      PEOPLE: 'Personen',
      JUSTFORYOU: 'Das siehst nur du.',
      ONECLIENTWITH: 'Kunde mit',
      CLIENTSWITH: 'Kunden mit',
      SOME: 'einem oder mehreren',
      TAGS: 'dieser Labels',
      YOU: 'Du',
      UPDATEGROUP: 'Die Gruppe wurde gespeichert.',
    },
    infoprogramassigntogroup: {
      ASIGNPROGRAM: 'Programme der Gruppe',
      CALENDAR: 'In den Kalendern der Kunden',
      EDITCONTENT:
        'Um zu ändern, was noch kommt, bearbeite das Programm in deiner Bibliothek. Dort kannst du es auch aus den Kalendern deiner Kunden nehmen.',
    },
    newevent: {
      ASIGNPROGRAM: 'Programm zuweisen',
    },
    newitemcommunity: {
      EDITGROUPINFO: 'Worum es in dieser Gruppe geht.',
      PUBLICPROGRAM: 'Programm veröffentlichen',
      PROGRAMDAY: 'Wann beginnt das Programm?',
      ALERTASSIGN: 'Workouts und Cardio des Programms erscheinen in der Gruppe, jeweils an ihrem Tag.',
      ADDCALENDAR: 'In die Kalender der Mitglieder eintragen',
      PUBLISHPROGRAMINFO:
        'Im Kalender bekommen alle, die jetzt in der Gruppe sind, das ganze Programm mit Nachrichten, Fragebögen und Mahlzeiten.',
      VIEWPROGRAM: 'Ob Kunden die Programme vollständig sehen, legst du in den Rechten der Gruppe fest.',
    },
    programasigngroups: {
      ASIGNPROGRAM: 'Gruppen zuweisen',
      SELECT: 'Wähle die Gruppen, in denen dieses Programm laufen soll.',
      SELECTALL: 'Alle auswählen',
      SELECTTO: 'Du hast __count__ Gruppe gewählt.',
      SELECTTO_plural: 'Du hast __count__ Gruppen gewählt.',
      PROGRAMSASSIGN: '__count__ laufendes Programm',
      PROGRAMSASSIGN_plural: '__count__ laufende Programme',
      ALREADYASSIGN: 'In __count__ Gruppe läuft dieses Programm schon ab dem __day__',
      ALREADYASSIGN_plural: 'In __count__ Gruppen läuft dieses Programm schon ab dem __day__',
      ASSIGN: 'Wenn du fortfährst, wird diese Gruppe ausgelassen:',
      ASSIGN_plural: 'Wenn du fortfährst, werden diese Gruppen ausgelassen:',
      NOTHINGLEFT: 'Es gibt nichts mehr zuzuweisen. Wähle einen anderen Tag für:',
    },
    viewresultgroupworkout: {
      DATEPLANED: 'Geplant für den',
      GROUPAVG: 'Durchschnitt der Gruppe',
      NORESULTSYET: 'Noch keine Ergebnisse',
      NOSHARED: 'Nicht mit der Gruppe geteilt',
      SEERESULTS: 'Ergebnis ansehen',
    },
  },
} satisfies Texts<typeof en>
