export default {
  errors: { 'group-without-plans': 'All the plans of this group have been deleted.' },
  modals: { groupnutritionplans: { ADDPLAN: 'The client has been given the plan.' } },
}
