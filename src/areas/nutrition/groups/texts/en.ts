/**
 * Holds the English texts for groups of nutrition plans, found by their path through the nested
 * keys. A new key is needed in German and Spanish too. NOTRETURN promises that deleting a group
 * leaves its plans in the library and with clients, so it must change if deletion ever does more.
 */
export default {
  errors: {
    'group-without-plans': 'This group has no plans left.',
  },
  landingpage: {
    SELECTPLAN: 'Choose a plan',
  },
  library: {
    nutrition: {
      groupplans: {
        DESCRIPTION: 'Plans that belong together, to assign to a client in one step.',
        FIRST: 'Choose “New plan group” on the nutrition plans page, and tick the ones that belong together.',
        NOGROUPPLANS: 'No plan groups here',
        PLANS: 'Plans',
        SEARCH: 'Search groups',
        DUPLICATEOK: 'Copied',
        GROUPSUCCESS: 'The copy of the group is in your library.',
        NOTRETURN: 'The group will be gone for good. Its plans stay in your library and with your clients.',
        DELETEOK: 'The group has been deleted.',
      },
    },
  },
  modals: {
    viewgroupnutri: {
      TITLE: 'Plan group',
      GROUPNAME: 'Group name',
      SELECTPLAN: 'Choose a plan to add',
      NOADD: 'Nothing was added',
      TITLECLIENT: 'Name your client sees',
      UPDATEGROUP: 'The group has been saved.',
    },
  },
}
