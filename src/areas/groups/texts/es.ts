export default {
  errors: { 'group-without-name': 'Ponle un nombre al grupo.' },
}
