/**
 * English wording for the client picker. A key added here is needed in German and Spanish too,
 * since no type in these objects compares them.
 */
export default {
  usersSelectorComponent: {
    ADD: 'Add',
    REMOVE: 'Remove',
    CHOOSE_BY: 'How to choose',
    NO_MATCH: 'Nobody here by that name.',
    AND_MORE: 'And __count__ more. Search by name to find them.',
    NO_TEAM_TAGS: 'Your team has no client tags yet.',
    TAGSINVITEDCLIENTS: 'Clients with any of these tags',
  },
  modals: {
    asignworkout: {
      BYNAME: 'By name',
      BYTAG: 'By tag',
    },
    unassignworkout: {
      ADDALL: 'Add all',
      REMOVEALL: 'Remove all',
    },
  },
}
