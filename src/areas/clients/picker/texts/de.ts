/**
 * German wording for the client picker. `__count__` in AND_MORE is replaced by a number and must
 * keep its spelling; the keys match those of the other languages.
 */
export default {
  usersSelectorComponent: {
    ADD: 'Hinzufügen',
    REMOVE: 'Entfernen',
    CHOOSE_BY: 'Art der Auswahl',
    NO_MATCH: 'Hier heißt niemand so.',
    AND_MORE: 'Und __count__ weitere. Du findest sie über die Suche.',
    NO_TEAM_TAGS: 'Dein Team hat noch keine Labels für Kunden.',
    TAGSINVITEDCLIENTS: 'Kunden mit einem dieser Labels',
  },
  modals: {
    asignworkout: {
      BYNAME: 'Nach Name',
      BYTAG: 'Nach Label',
    },
    unassignworkout: {
      ADDALL: 'Alle hinzufügen',
      REMOVEALL: 'Alle entfernen',
    },
  },
}
