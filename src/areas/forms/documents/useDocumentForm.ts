/*
 * Turns a stored document into editable values and back into the fields that the library's calls
 * send. The form holds the audience as a word and a separate list of tags, and visibility joins
 * the two again. Team, file and notice are no part of the fields; the calls add them where they
 * are needed.
 */
import { asStored, type LibraryCalls } from '@/areas/library'
import { fullName } from '@/records'
import type { Audience, LibraryDocument } from '@/records/forms'
import { ownProfessional } from '@/shell/account/account'
import { useDraft } from '@/shell/kit'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'

export type DocumentForm = ReturnType<typeof useDocumentForm>['form']

export function businessName(): string {
  const leader = ownProfessional()
  // An empty business name also falls back to the full name.
  return leader?.personalData.business || fullName(leader)
}

/** What the editor and the dialog of the queue have in common: their values, and the calls that store them. */
export function useDocumentForm(item: LibraryDocument | undefined) {
  const stored = asStored('FilesForClients', item)
  const form = useDraft(
    () => {
      // true becomes 'true' with no tags, ['vip'] becomes 'tags' with that list, and a new
      // document starts as 'false'.
      const { name = '', description = '', visibleAllClients: audience = false, docId } = stored.value ?? {}
      return {
        ...{ name, description, docId, notify: false },
        audience: Array.isArray(audience) ? 'tags' : String(audience),
        tags: Array.isArray(audience) ? audience : [],
      }
    },
    { isNew: !item },
  ).value

  const visibility = (): Audience => (form.audience === 'tags' ? form.tags : form.audience === 'true')
  const fields = () => ({ name: form.name, description: form.description, visibleAllClients: visibility() })
  // False unless the box is ticked and the document is for all clients; an audience of tags sends
  // no notice.
  const notice = () =>
    form.notify && visibility() === true && t('library.documents.SHARE', { name: businessName() })

  type Fields = ReturnType<typeof fields>
  const ofTeam = (sent: Fields) => ({ ...sent, team: ownProfessional()?._id })
  // The file goes along only when a document is added, and docId must be set by then.
  const withFile = (sent: Fields) => ({ ...ofTeam(sent), docId: form.docId! })

  const calls: LibraryCalls<Fields> = {
    add: (sent) => qvCall('addDocument', withFile(sent), notice()),
    addToValidate: (sent) => qvCall('addDocumentToValidate', withFile(sent)),
    update: (sent, id) => qvCall('updateDoc', ofTeam(sent), id),
    returnValidation: (sent, id) => qvCall('updateDocReturnValidation', ofTeam(sent), id),
    updateToValidate: (sent, id) => qvCall('updateDocToValidate', sent, id),
    validate: (id) => qvCall('validateDocument', id, notice()),
    remove: (id) => qvCall('removeDoc', id),
  }

  return { stored, form, fields, calls }
}
