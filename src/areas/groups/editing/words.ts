/*
 * Gives the permission values of a group their wording in the current language, one at a time or
 * as value and label pairs for a choice.
 */
import { CONTENT_OWNERS, type ContentOwner } from '@/records/groups'
import { t } from '@/shell/language'

/**
 * Holds keys, not texts, so translation waits until a label is asked for. The Record type demands
 * an entry for each ContentOwner.
 */
const publishers: Record<ContentOwner, string> = {
  professional: 'modals.createcommunitygroups.JUSTYOU',
  cols: 'modals.createcommunitygroups.YOUANDCOL',
  clients: 'modals.createcommunitygroups.YOUANDCLI',
  all: 'modals.createcommunitygroups.PTSANDCLIENTS',
}

export const permissionPublish = (value: ContentOwner) => t(publishers[value])

/**
 * Undefined counts as not allowed.
 */
export const permissionClient = (allowed?: boolean) =>
  allowed ? t('modals.createcommunitygroups.ITSOK') : t('modals.createcommunitygroups.ITSNTOK')

export const publisherOptions = () =>
  CONTENT_OWNERS.map((value) => ({ value, label: permissionPublish(value) }))

export const allowedOptions = () => [true, false].map((value) => ({ value, label: permissionClient(value) }))
