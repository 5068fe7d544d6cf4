import { mustBeReviewed, type ItemRight, type LibraryItem } from '@/records/library'
import { ownProfessional } from '@/shell/account/account'
import { caller } from '@/shell/live'

/** Whether the signed-in user has a right of `records/library`: `allowed(mayEditItem, workout)`. */
export const allowed = (right: ItemRight, item: LibraryItem) => right(caller(), item, ownProfessional())

/** Whether what the caller adds or changes goes to the review queue. */
export const isReviewed = () => mustBeReviewed(caller(), ownProfessional())
