import type { Doc } from '@/store'

/** Who may publish besides the professional: nobody, the collaborators, the clients, or both. */
export const CONTENT_OWNERS = ['professional', 'cols', 'clients', 'all'] as const

export type ContentOwner = (typeof CONTENT_OWNERS)[number]

export const GROUP_LIMITS = { name: 100, description: 1000, links: 100 }

/** Which of a team's clients belong to a group. */
export interface GroupAudience {
  /** Ids of the team's tags, where clients carry their names. An empty list reaches nobody. */
  tags: 'all' | string[]
  tagsLogic: 'and' | 'or'
}

export interface ProgramLink {
  programId: string
  /** "YYYY-MM-DD" */
  startDate: string
  addToCalendar?: boolean
  viewProgram: boolean
}

/** Clients get it without the fields of its audience. */
export interface CommunityGroup extends Doc, GroupAudience {
  /** Both are the id of the team's leader: nobody else makes groups. */
  owner: string
  team: string
  name: string
  description: string
  imgId?: string
  /** The members of the team who take part. */
  collaboratorId: string[]
  permissions: {
    contentOwner: ContentOwner
    /** Clients may show the group their results. */
    clientPublications: boolean
  }
  /** Clients may look through the linked programs. */
  viewPrograms?: boolean
  /** Older groups hold a single link: read it by `linksOf`. */
  program?: ProgramLink | ProgramLink[]
  /** Lists put the latest first; a group without publications counts from when it was made. */
  lastMessageDate: Date
  createdAt: Date
}

export const latestGroupsFirst = { sort: { lastMessageDate: -1 } } as const

/** The earliest first. */
export function linksOf({ program = [] }: Pick<CommunityGroup, 'program'>): ProgramLink[] {
  return [program].flat().sort((a, b) => a.startDate.localeCompare(b.startDate))
}

/** A group follows a program once from any one day. */
export function hasLink(group: Pick<CommunityGroup, 'program'>, programId: string, day: string): boolean {
  return linksOf(group).some((link) => link.programId === programId && link.startDate === day)
}

/** Whether others than the professional may publish, so that there is activity to follow. */
export const hasConversation = ({ permissions }: CommunityGroup) =>
  permissions.contentOwner !== 'professional'
