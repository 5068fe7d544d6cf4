/*
 * Answers what staff ask about programs: pages of the library, single programs, the number of
 * clients who follow one, and names that belong to plans and videos. Ids are turned into records
 * and checked for access while the arguments are read, so some `run` functions only hand on what
 * they receive. Publications describe which records and fields to send, while queries return a
 * value.
 */
import { isActiveClient, teamOf } from '@/records'
import { maySeeItem, PLATFORM } from '@/records/library'
import { programFields, type Program } from '@/records/programs'
import { inLibrary, leaderOfStaff, libraryItem, pageFields, pageOf, searchText, staff } from '@backend/access'
import { followersOf } from '@backend/areas/assigning/followers'
import { is, publication, query } from '@backend/engine'

const columns = ['createdAt', 'name', 'description', 'weeksCounter', 'updatedAt', 'automation', 'ownerName']
/**
 * Maps each sortable column to the list of fields that it orders by, so `name` becomes `['name']`.
 */
const orders = Object.fromEntries(columns.map((column) => [column, [column]]))

export const reading = {
  programsPaginatedWithSkip: publication({
    who: staff,
    args: [
      is.object({
        search: searchText,
        toSkip: is.optional(is.whole(), 0),
        limit: pageFields.limit,
        refresh: is.ignored<number>(),
        sort: is.optional(is.dictionary(is.oneOf([1, -1]), 1), { createdAt: -1 }),
      }),
    ],
    run: (context, { search, toSkip, limit, sort }) => [
      {
        from: 'Programs',
        where: inLibrary(context, 'Programs', { search }),
        ...pageOf({ limit, skip: toSkip, sort }, orders),
        fields: programFields.LibraryFields,
        count: 'programsAllCount',
      },
    ],
  }),

  /** The programs to choose from: one page that grows on request, and in addition the one that is chosen now. */
  programsPaginatedLight: publication({
    who: staff,
    args: [
      is.whole(),
      searchText,
      is.ignored<string | null>(),
      is.ignored<Date | null>(),
      is.ignored<Date | null>(),
      is.optional(is.id, ''),
    ],
    // The second selection finds the chosen program by its id, so it arrives even if the search or
    // the limit leaves it out of the first. As that id comes from the caller, the team is part of
    // the condition. A request for 800 programs gets at most 500.
    run: (context, limit, search, _client, _from, _to, linkedId) => [
      {
        from: 'Programs',
        where: inLibrary(context, 'Programs', { search }),
        sort: { createdAt: -1 },
        limit: Math.min(limit, 500),
        fields: programFields.PublicFields,
        count: 'programsAllCount',
      },
      {
        from: 'Programs',
        where: { _id: linkedId, team: teamOf(context)! },
        fields: programFields.PublicFields,
      },
    ],
  }),

  findProgramById: query({
    who: staff,
    args: [is.object({ programId: libraryItem('Programs') })],
    run: (_, { programId: program }): Program => program,
  }),

  /** Also returns a program that was deleted from the library, since calendars still show its tasks. */
  'programs.getById': query({
    who: staff,
    args: [is.record('Programs', (context, program) => maySeeItem(context, program, leaderOfStaff(context)))],
    run: (_, program): Program => program,
  }),

  countClientsAssignedByProgram: query({
    who: staff,
    args: [libraryItem('Programs')],
    // Followers who are not active clients are left out, so the number can be lower than that of
    // all who have the program.
    run: (context, program) => followersOf(context, program).filter(isActiveClient).length,
  }),

  nutritionPlansOfProgram: publication({
    who: staff,
    args: [is.object({ _planIds: is.list(is.id, 5000) })],
    // One plan can stand on many days, so repeated ids are dropped: a, a, b asks for two plans.
    // Plans of the platform count too, since programs may use them. An id from another team gives
    // no error, its plan is just not among the results.
    run: (context, { _planIds }) => [
      {
        from: 'NutritionPlans',
        where: { _id: { $in: [...new Set(_planIds)] }, team: { $in: [teamOf(context)!, PLATFORM] } },
        fields: ['name'],
      },
    ],
  }),

  /** Finds a video by its address, since a live session only stores the address of the recording that it plays. */
  getNameVideoSession: query({
    who: staff,
    args: [is.text(2000)],
    run(context, url): { _id: string; name: string } | null {
      // The address must match exactly. If several videos of the team share it, the answer names
      // one of them.
      const video = context.store.VideoSessions.findOne({ team: teamOf(context)!, url })
      return video ? { _id: video._id, name: video.name } : null
    },
  }),
}
