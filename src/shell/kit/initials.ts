/** The first letters of a name and surname. */
export function initials(name = '', surname = ''): string {
  return [name, surname].map((part) => part.trim().charAt(0).toUpperCase()).join('')
}
