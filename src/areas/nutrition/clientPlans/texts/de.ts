export default {
  errors: { 'group-without-plans': 'Alle Pläne dieser Gruppe wurden gelöscht.' },
  modals: { groupnutritionplans: { ADDPLAN: 'Der Plan wurde zugewiesen.' } },
}
