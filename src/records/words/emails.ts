const word = "[a-z0-9!#$%&'*+/=?^_`{|}~-]+"
const label = '[a-z0-9]+(?:-+[a-z0-9]+)*'
const address = new RegExp(`^${word}(?:\\.${word})*@(?:${label}\\.)+${label}$`)

/** Addresses are kept in small letters, so one with a capital is not accepted. */
export function validFormatEmail({ _email }: { _email: string }): boolean {
  return address.test(_email)
}
