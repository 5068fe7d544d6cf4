import { mustBeReviewed, type ItemRight, type LibraryItem } from '@/records/library'
import { ownProfessional } from '@/shell/account/account'
import { caller } from '@/shell/live'

/** A right of `records/library`, for whoever is signed in: `allowed(mayEditItem, workout)`. */
export const allowed = (right: ItemRight, item: LibraryItem) => right(caller(), item, ownProfessional())

/** Whether what he adds or changes goes to the review queue. */
export const isReviewed = () => mustBeReviewed(caller(), ownProfessional())
