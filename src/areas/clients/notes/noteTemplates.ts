import { notesTypes, type NoteType } from '@/records'
import { t } from '@/shell/language'

/** What the text of a new note starts with; a free note starts empty. */
export function templateOf(type: NoteType): string {
  if (type === notesTypes.HISTORY) return t('modals.clientnotes.HISTORY_TEMPLATE')
  if (type === notesTypes.MONITORING) return t('modals.clientnotes.MONITORING_TEMPLATE')
  return ''
}

/** False while the text is empty or a template that nobody has filled in. */
export function isOwnText(text: string): boolean {
  return !Object.values(notesTypes).some((type) => plain(templateOf(type)) === plain(text))
}

const plain = (text: string) => text.replace(/[\r\n]/g, '').trim()

export function typeLabel(type: NoteType): string {
  const name = Object.entries(notesTypes).find(([, value]) => value === type)![0]
  return t(`modals.clientnotes.types.${name}`)
}
