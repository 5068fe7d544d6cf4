/*
 * Turns a group into the flat, editable form that the fields work on, and turns that form back
 * into what a save sends. A draft starts either blank or from an existing group; each area then
 * picks its own part of it. Audience and tag ids are held apart while editing and joined again by
 * tagsOf.
 */
import type { ClientTag } from '@/records'
import { tagFor, type CommunityGroup, type ContentOwner } from '@/records/groups'

/** A group as its fields hold it. Chosen tags are kept while "all clients" is tried. */
export interface GroupDraft {
  name: string
  description: string
  imgId?: string
  /**
   * Undefined until the user has chosen; tagsOf then returns the tag ids, as it does for 'tags'.
   */
  audience?: 'all' | 'tags'
  tagIds: string[]
  tagsLogic: 'and' | 'or'
  collaboratorId: string[]
  contentOwner?: ContentOwner
  clientPublications: boolean
  viewPrograms: boolean
}

/**
 * A function, so that each draft gets arrays of its own.
 */
export const emptyDraft = (): GroupDraft => ({
  name: '',
  description: '',
  tagIds: [],
  tagsLogic: 'or',
  collaboratorId: [],
  clientPublications: false,
  viewPrograms: false,
})

export function draftOf(group: CommunityGroup, teamTags: ClientTag[]): GroupDraft {
  const { name, description, imgId, tags, tagsLogic, collaboratorId, permissions, viewPrograms } = group
  // Tag entries for which tagFor finds nothing are dropped: of two entries with one match, one id
  // remains. The collaborator list is copied so that editing the draft leaves the group's array
  // alone, and a missing viewPrograms becomes false.
  return {
    name,
    description,
    imgId,
    audience: tags === 'all' ? 'all' : 'tags',
    tagIds: tags === 'all' ? [] : tags.flatMap((entry) => tagFor(entry, teamTags)?._id ?? []),
    tagsLogic,
    collaboratorId: [...collaboratorId],
    ...permissions,
    viewPrograms: viewPrograms === true,
  }
}

export const tagsOf = ({ audience, tagIds }: GroupDraft) => (audience === 'all' ? ('all' as const) : tagIds)

/** What a save of each area sends; the rest of the group may have changed meanwhile. */
export const changesOf = {
  // Without a picture the imgId key is left out altogether, not sent as undefined.
  info: ({ name, description, imgId }: GroupDraft) => ({ name, description, ...(imgId && { imgId }) }),
  people: (draft: GroupDraft) => ({
    tags: tagsOf(draft),
    tagsLogic: draft.tagsLogic,
    collaboratorId: draft.collaboratorId,
  }),
  // The exclamation mark checks nothing at run time, so an owner must be chosen before this is
  // called.
  permissions: ({ contentOwner, clientPublications, viewPrograms }: GroupDraft) => ({
    permissions: { contentOwner: contentOwner!, clientPublications },
    viewPrograms,
  }),
}

export type GroupArea = keyof typeof changesOf
