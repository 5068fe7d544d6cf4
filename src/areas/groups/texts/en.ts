export default {
  errors: { 'group-without-name': 'Give the group a name.' },
}
