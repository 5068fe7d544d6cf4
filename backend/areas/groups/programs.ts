import { refuse } from '@/records'
import { canPublish, GROUP_LIMITS, hasLink, linksOf, membersOf, type ProgramLink } from '@/records/groups'
import { programFields } from '@/records/programs'
import { inLibrary, libraryItem, staff } from '@backend/access'
import { handOutProgram } from '@backend/areas/assigning/errands'
import { stopArchiving } from '@backend/areas/assigning/programs'
import { is, method, publication } from '@backend/engine'
import { groupMember, groupsOf, ownGroup } from './access'
import { followLink, leaveLink } from './programDays'

/** One group's id, or a list of records, of which only the ids are used. */
const chosenGroups = is.either([
  is.transformed(ownGroup, (group) => [group]),
  is.transformed(is.list(is.object({ _id: ownGroup }), 500), (sent) => [
    ...new Map(sent.map(({ _id: group }) => [group._id, group])).values(),
  ]),
])

export const programs = {
  /**
   * The programs of the library, without their tasks. A program that is linked to a group is included also if it was
   * deleted from the library.
   */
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

  /** The group's programs with their tasks. A client only gets those that he may look through. */
  getProgramsGroup: publication({
    who: groupMember,
    args: [ownGroup],
    run({ client }, group) {
      const open = linksOf(group).filter((link) => !client || group.viewPrograms || link.viewProgram)
      const where = { _id: { $in: open.map(({ programId }) => programId) } }
      return [{ from: 'Programs', where, fields: ['name', 'program', 'weeksCounter', 'nextProgram'] }]
    },
  }),

  /** Skips groups to which the program is linked from the same day already. */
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
   * Removes the link between a group and a program. Returns the remaining links, or 0 if there are none. In older
   * groups `program` is a single link instead of a list: there no program has to be named. The clients keep the tasks
   * on their calendars, but the program no longer archives them.
   */
  removeProgramFromGroup: method({
    who: staff,
    args: [is.object({ groupId: ownGroup, programId: is.optional(is.id), startDate: is.optional(is.day) })],
    run(context, { groupId: group, programId, startDate }) {
      const links = linksOf(group)
      const isNamed = (link: ProgramLink) =>
        programId ? link.programId === programId : !Array.isArray(group.program)
      const begins = (link: ProgramLink) => !startDate || link.startDate === startDate
      const gone = links.find((link) => isNamed(link) && begins(link)) ?? refuse('not-found')
      const left = links.filter((link) => link !== gone)
      context.store.CommunityGroups.update(group._id, { program: left.length > 0 ? left : undefined })
      leaveLink(context, group, gone)
      if (gone.addToCalendar)
        stopArchiving(context, context.store.Clients.find(membersOf(context.store, group)), gone)
      return left.length > 0 ? left : 0
    },
  }),
}
