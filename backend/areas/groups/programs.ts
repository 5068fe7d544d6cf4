import { refuse } from '@/records'
import { canPublish, GROUP_LIMITS, hasLink, linksOf, membersOf } from '@/records/groups'
import { programFields } from '@/records/programs'
import { inLibrary, libraryItem, staff } from '@backend/access'
import { handOutProgram } from '@backend/areas/assigning/errands'
import { stopArchiving } from '@backend/areas/assigning/programs'
import { is, method, publication } from '@backend/engine'
import { groupMember, groupsOf, ownGroup } from './access'
import { followLink, leaveLink } from './programDays'

/** One id, or whole records of which only the ids are believed. */
const chosenGroups = is.either([
  is.transformed(ownGroup, (group) => [group]),
  is.transformed(is.list(is.object({ _id: ownGroup }), 500), (sent) => [
    ...new Map(sent.map(({ _id: group }) => [group._id, group])).values(),
  ]),
])

export const programs = {
  /** Without their bodies. One that a group follows is there also when it has left the library. */
  allPrograms: publication({
    who: staff,
    args: [],
    run(context) {
      const linked = groupsOf(context).flatMap(linksOf)
      const fields = programFields.PublicFields
      return [
        { from: 'Programs', where: inLibrary(context, 'Programs'), fields },
        { from: 'Programs', where: { _id: { $in: linked.map(({ programId }) => programId) } }, fields },
      ]
    },
  }),

  /** Whole; for a client only those that he may look through. */
  getProgramsGroup: publication({
    who: groupMember,
    args: [ownGroup],
    run({ client }, group) {
      const open = linksOf(group).filter((link) => !client || group.viewPrograms || link.viewProgram)
      const where = { _id: { $in: open.map(({ programId }) => programId) } }
      return [{ from: 'Programs', where, fields: ['name', 'program', 'weeksCounter', 'nextProgram'] }]
    },
  }),

  /** A group that follows the program from that day already is passed over. */
  addProgramToGroup: method({
    who: staff,
    args: [
      is.object({
        groupId: chosenGroups,
        startDate: is.day,
        addToCalendar: is.optional(is.boolean, false),
        programId: libraryItem('Programs'),
        viewProgram: is.optional(is.boolean, false),
      }),
    ],
    run(context, { groupId: chosen, programId: program, ...terms }) {
      const { store } = context
      if (!chosen.every((group) => canPublish(group, context))) refuse('not-allowed')
      const link = { programId: program._id, ...terms }
      const groups = chosen.filter((group) => !hasLink(group, program._id, link.startDate))
      if (groups.length === 0) refuse('program-already-linked')

      for (const group of groups) {
        const links = [...linksOf(group), link]
        if (links.length > GROUP_LIMITS.links) refuse('too-many-linked-programs')
        store.CommunityGroups.update(group._id, { program: links })
        followLink(context, group, link)
      }
      if (!link.addToCalendar) return
      const members = groups.flatMap((group) => store.Clients.find(membersOf(store, group)))
      handOutProgram(context, program, [...new Set(members.map(({ _id }) => _id))], link.startDate)
    },
  }),

  /**
   * Takes one link away, and answers those that are left, or 0. The group alone names the link only where it holds a
   * single one in place of a list. Calendars keep what was put on them, but the program archives nobody any more.
   */
  removeProgramFromGroup: method({
    who: staff,
    args: [is.object({ groupId: ownGroup, programId: is.optional(is.id), startDate: is.optional(is.day) })],
    run(context, { groupId: group, programId, startDate }) {
      const links = linksOf(group)
      const gone =
        links.find(
          (link) =>
            (programId ? link.programId === programId : !Array.isArray(group.program)) &&
            (!startDate || link.startDate === startDate),
        ) ?? refuse('not-found')
      const left = links.filter((link) => link !== gone)
      context.store.CommunityGroups.update(group._id, { program: left.length > 0 ? left : undefined })
      leaveLink(context, group, gone)
      if (gone.addToCalendar)
        stopArchiving(context, context.store.Clients.find(membersOf(context.store, group)), gone)
      return left.length > 0 ? left : 0
    },
  }),
}
