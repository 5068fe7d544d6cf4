import type { Professional } from '../people'
import { hasRole, teamOf, type Caller } from '../people/rights'
import { preferencesOf } from '../settings'
import { isQueueEntry, PLATFORM, type LibraryItem } from './kinds'

type Owned = Pick<LibraryItem, 'owner' | 'team' | 'public'>

/** Who may do something with an item. `leader` leads the caller's team. */
export type ItemRight = (caller: Caller, item: Owned, leader: Professional | undefined) => boolean

const leads = ({ user }: Caller) => hasRole(user, 'professional')
const isOwn = ({ professional }: Caller, { owner }: Owned) => owner === professional?._id

/** The members of the team whose items the caller sees; `undefined` if the caller sees everybody's. */
export function ownersSeenBy(caller: Caller, leader: Professional | undefined): string[] | undefined {
  if (leads(caller)) return undefined
  if (!caller.professional || !leader) return []
  const { visibility } = preferencesOf(leader).colab
  if (visibility === 'own_content') return [caller.professional._id]
  if (visibility === 'half_content') return [caller.professional._id, leader._id]
  return undefined
}

/** Whether the team's lists show the platform's items: the professional can leave them out. */
export function listsPlatformItems(leader: Professional | undefined): boolean {
  return preferencesOf(leader).library.rudeZirContent
}

export const maySeeItem: ItemRight = (caller, item, leader) => {
  if (item.team === PLATFORM) return teamOf(caller) !== undefined
  return item.team === teamOf(caller) && (ownersSeenBy(caller, leader)?.includes(item.owner) ?? true)
}

/**
 * The professional may change all items of the team, a collaborator only the own ones. Everybody who sees an entry of
 * the review queue may correct it.
 */
export const mayEditItem: ItemRight = (caller, item, leader) => {
  if (isQueueEntry(item)) return maySeeItem(caller, item, leader)
  return item.team === teamOf(caller) && (leads(caller) || (isOwn(caller, item) && !item.public))
}

/** For an entry of the queue: who may reject it, or take it back. */
export const mayDeleteItem: ItemRight = (caller, item) =>
  item.team === teamOf(caller) && (leads(caller) || (isOwn(caller, item) && !item.public))

export const mayValidateItem: ItemRight = (caller, item) =>
  isQueueEntry(item) && leads(caller) && item.team === teamOf(caller)

/** Whether what somebody adds or changes waits in the queue first. */
export function mustBeReviewed({ user }: Caller, leader: Professional | undefined): boolean {
  return hasRole(user, 'collaborator') && preferencesOf(leader).colab.validateContent
}

export type WayToSave = 'add' | 'addToValidate' | 'update' | 'returnValidation' | 'updateToValidate'

/** Where a save goes, by what the editor was opened on: nothing, an item, or an entry of the queue. */
export function wayToSave(opened: object | undefined, isReviewed: boolean): WayToSave {
  if (isQueueEntry(opened)) return 'updateToValidate'
  if (!opened) return isReviewed ? 'addToValidate' : 'add'
  return isReviewed ? 'returnValidation' : 'update'
}
