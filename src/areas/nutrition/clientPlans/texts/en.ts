/**
 * Supplies the English wording for a client's nutrition plans, from the empty page to the warning
 * before a plan is unassigned. ADDPLAN occurs twice with different roles: under
 * `clients.clientside.nutrition` it offers a new plan, and under `modals.groupnutritionplans` it
 * is the message that `clientDestination` shows once a new copy has been stored. A search for the
 * bare key finds both, so check the full path before changing either.
 */
export default {
  clients: {
    clientside: {
      nutrition: {
        NOPLANS: '__name__ has no nutrition plan yet',
        ASIGNPLAN: 'Assign plan',
        ASSIGNPLAN: 'Choose the first plan',
        CHOOSEPLAN: 'Adapt a plan from your library, or start a new one.',
        NOTEMPLATES: 'Start a new plan. When you save it you can keep it in the library too.',
        ADDPLAN: 'New plan',
        ADDGROUPPLANS: 'Assign a plan group',
        USETEMPLATE: 'Use as a template',
        ERRORUPDATE: 'The visibility couldn’t be changed. Please try again.',
        EDIT: 'Edit',
        SCHEDULE: 'Schedule',
        QUIT: 'Unassign the plan',
        SENDMEALS: 'Send the meals as a list',
        MOREACTIONS: 'More actions',
      },
    },
  },
  dashboard: {
    calendar: {
      LASTUPDATE: 'Last recorded day',
    },
    swal: {
      UNASSIGNPLAN: 'The client will lose “__name__” and its upcoming days on the calendar.',
      UNASSIGNPLANS: 'The client will lose these plans and their upcoming days on the calendar.',
      CONFIRMUNASSIGN: 'Yes, unassign',
    },
  },
  library: {
    nutrition: {
      nutritionplans: {
        CREATED: 'Created',
      },
    },
  },
  modals: {
    clientinformationutri: {
      DUPLICATE: 'Save to the library',
    },
    groupnutritionplans: {
      ADDPLAN: 'The plan has been assigned.',
    },
  },
}
