/*
 * Checks and tidies the arguments that describe a group, so the methods that take them need no
 * checks of their own.
 */
import { refuse, teamOf } from '@/records'
import { CONTENT_OWNERS, GROUP_LIMITS } from '@/records/groups'
import { ownPicture } from '@backend/areas/files/stored'
import { is } from '@backend/engine'

const once = (ids: string[]) => [...new Set(ids)]

const teamTag = is.record('Tags', (caller, { team, type }) => team === teamOf(caller) && type === 'client')

export const audienceTags = is.either([
  is.exactly('all'),
  is.transformed(is.list(is.idOf(teamTag), 500), once),
])

/**
 * Spaces alone trim to an empty, falsy string and are refused; “ Run ” comes out as “Run”.
 */
export const groupName = is.transformed(
  is.text(GROUP_LIMITS.name),
  (name) => name.trim() || refuse('group-without-name'),
)

export const groupDescription = is.text(GROUP_LIMITS.description)

export const groupPicture = is.idOf(ownPicture('groupProfilePhoto'))

export const contentOwner = is.oneOf(CONTENT_OWNERS)
