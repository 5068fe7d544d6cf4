export default {
  errors: { 'group-without-name': 'Gib der Gruppe einen Namen.' },
}
