import type { LibraryKind } from '@/records/library'
import { staff } from '@backend/access'
import { is, method, type Shape } from '@backend/engine'
import type { Library } from './libraryOf'

/**
 * The seven methods by which a kind is written, for its area to name:
 *
 *     const usual = libraryMethods(libraryOf('VideoSessions'), is.object({ name: is.filled(200), … }))
 *     export const videoSessions = { addVideoSessionPrivate: usual.add, validateVideoSession: usual.validate, … }
 *
 * `Third` is what the kind's editor sends after the id, and the backend has no use for.
 */
export function libraryMethods<K extends LibraryKind, Sent, Third = never>(
  library: Library<K>,
  fields: Shape<Sent, object>,
  third = is.ignored<Third>(),
) {
  return {
    /** Returns the new item's id. */
    add: method({ who: staff, args: [fields], run: (context, given) => library.add(context, given)._id }),
    update: method({
      who: staff,
      args: [fields, library.itemToEdit, third],
      run: (context, given, item) => void library.update(context, item, given),
    }),
    remove: method({ who: staff, args: [library.itemToDelete], run: library.remove }),
    addToValidate: method({ who: staff, args: [fields], run: library.addToValidate }),
    returnValidation: method({
      who: staff,
      args: [fields, library.itemToReturn, third],
      run: (context, given, item) => library.returnValidation(context, item, given),
    }),
    updateToValidate: method({
      who: staff,
      args: [fields, library.entryToEdit, third],
      run: (context, given, entry) => library.updateToValidate(context, entry, given),
    }),
    validate: method({
      who: staff,
      args: [library.entryToValidate],
      run: (context, entry) => void library.validate(context, entry),
    }),
  }
}
