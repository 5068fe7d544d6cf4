export default {
  errors: { 'group-without-plans': 'Todos los planes de este grupo se han eliminado.' },
  modals: { groupnutritionplans: { ADDPLAN: 'El cliente ya tiene el plan.' } },
}
