/*
 * Prepares the choices for adding something to the agenda, in a fixed order, leaving out sessions
 * for those who may not access them.
 */
import type { AgendaKind } from '@/records/agenda'
import { mayAccessSessions } from '@/records'
import { may } from '@/shell/account/preferences'
import { t } from '@/shell/language'
import { iconOfItem, nameOfKind } from '../looks'

const offered: AgendaKind[] = ['liveSession', 'calEventProf', 'reminder', 'privateEvent']

/** The kinds that the signed-in person may create. */
export function newKinds() {
  // The icon is that of a blank item, and each kind needs a text of its own under
  // `agenda.quick.hints`.
  return offered
    .filter((kind) => kind !== 'liveSession' || may(mayAccessSessions))
    .map((kind) => ({
      kind,
      name: nameOfKind(kind),
      hint: t(`agenda.quick.hints.${kind}`),
      icon: iconOfItem(kind, { title: '', owner: '' }),
    }))
}
