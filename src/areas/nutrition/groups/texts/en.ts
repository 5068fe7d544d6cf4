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
        DESCRIPTION: 'Plans that belong together, to give to a client in one step.',
        FIRST: 'Choose “Group plans” among your nutrition plans, and tick those that belong together.',
        NOGROUPPLANS: 'No groups of plans here',
        PLANS: 'Plans',
        SEARCH: 'Search groups',
        DUPLICATEOK: 'Copied',
        GROUPSUCCESS: 'The copy of the group is in your library.',
        NOTRETURN: 'The group will be gone for good. Its plans stay, also with your clients.',
        DELETEOK: 'The group has been deleted.',
      },
    },
  },
  modals: {
    viewgroupnutri: {
      TITLE: 'Group of plans',
      GROUPNAME: 'Name of the group',
      SELECTPLAN: 'Choose a plan to add',
      NOADD: 'Nothing was added',
      TITLECLIENT: 'Name that the client sees',
      UPDATEGROUP: 'The group has been saved.',
    },
  },
}
