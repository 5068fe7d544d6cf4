/*
 * Builds the choices for filtering exercises by creator: one fixed chip for the platform, then a
 * chip with a photo for each team member whose exercises the user can see. The chip ids are the
 * values that `ExerciseFilter.creators` holds.
 */
import { fullName, initials } from '@/records'
import { ownersSeenBy, PLATFORM } from '@/records/library'
import { ownProfessional } from '@/shell/account/account'
import { imageLink } from '@/shell/account/pictures'
import { teamMembers } from '@/shell/account/team'
import type { Chip } from '@/shell/kit'
import { caller } from '@/shell/live'
import { PLATFORM_CREATOR } from './filter'

/**
 * Everybody whose exercises the user can see: first the platform, then the team's leader and the user, then the
 * colleagues.
 */
export function creatorChips(): Chip[] {
  const leader = ownProfessional()
  const seen = ownersSeenBy(caller(), leader)
  // `Number` gives 1 for the leader and the user and 0 for everybody else, so `b - a` sorts them
  // to the front: with a colleague as `a` and the leader as `b` it is 1 - 0 = 1, and `b` goes
  // first. Ties keep the order of `teamMembers`, because the sort is stable.
  const isFirst = (id: string) => Number(id === leader?._id || id === caller().professional?._id)
  // Without a list in `seen`, nobody is left out. `filter` returns a new array, so sorting it in
  // place leaves the array from `teamMembers` as it was.
  const people = teamMembers()
    .filter(({ _id }) => seen?.includes(_id) ?? true)
    .sort((a, b) => isFirst(b._id) - isFirst(a._id))
  return [
    { id: PLATFORM_CREATOR, name: PLATFORM, leftElement: { type: 'icon', value: 'dumbbell' } },
    ...people.map((person): Chip => {
      const { name, surname, images } = person.personalData
      const value = imageLink(images?.profileId, 'thumbnail')
      return {
        id: person._id,
        name: fullName(person),
        leftElement: { type: 'photo', value, initials: initials(name, surname) },
      }
    }),
  ]
}
