/**
 * Holds the German texts for groups of nutrition plans: their list, their dialog and the messages
 * after copying, saving or deleting. The object has no type check of its own, so its keys must be
 * kept equal to the English and Spanish ones by hand. FIRST quotes „Pläne gruppieren“, which has
 * to match what the plans page says.
 */
export default {
  errors: {
    'group-without-plans': 'Diese Gruppe enthält keine Pläne mehr.',
  },
  landingpage: {
    SELECTPLAN: 'Plan wählen',
  },
  library: {
    nutrition: {
      groupplans: {
        DESCRIPTION: 'Pläne, die zusammengehören und in einem Schritt zugewiesen werden.',
        FIRST: 'Wähle bei deinen Ernährungsplänen „Pläne gruppieren“ und hake an, was zusammengehört.',
        NOGROUPPLANS: 'Hier gibt es keine Plangruppen',
        PLANS: 'Pläne',
        SEARCH: 'Gruppen suchen',
        DUPLICATEOK: 'Kopiert',
        GROUPSUCCESS: 'Die Kopie der Gruppe liegt in deiner Bibliothek.',
        NOTRETURN: 'Die Gruppe wird endgültig gelöscht. Ihre Pläne bleiben erhalten, auch bei deinen Kunden.',
        DELETEOK: 'Die Gruppe wurde gelöscht.',
      },
    },
  },
  modals: {
    viewgroupnutri: {
      TITLE: 'Plangruppe',
      GROUPNAME: 'Name der Gruppe',
      SELECTPLAN: 'Wähle einen Plan zum Hinzufügen',
      NOADD: 'Nichts hinzugefügt',
      TITLECLIENT: 'Name, den der Kunde sieht',
      UPDATEGROUP: 'Die Gruppe wurde gespeichert.',
    },
  },
}
