import { listOfLink, mayAddClients, signatureOfLink, type ClientTag, type Professional } from '@/records'
import { wireName, type CollectionName } from '@/records/collections'
import { signUpApps } from '@/records/signUp'
import { staffWho, tagNames } from '@backend/access'
import { usesOf } from '@backend/areas/library/uses'
import { query, type ReadContext } from '@backend/engine'
import { isSignatureOf, signatureOf } from '@backend/engine/secrets'

/**
 * Tags open groups, documents and sessions and bring programs, but anybody can write a tag into a link. So the links
 * that the team passes on are signed. A link without a valid signature gives only tags that do nothing, and the one
 * that everybody gets in the professional's own app.
 */
export const signedLinks = {
  signTags: query({
    who: staffWho(mayAddClients),
    args: [tagNames],
    run: (context, tags) => tagSignature(context, context.team, tags),
  }),
}

const signedParts = (team: string, tags: string[]) => ['tags', team, ...plain(tags)]

export const tagSignature = ({ settings }: Pick<ReadContext, 'settings'>, team: string, tags: string[]) =>
  tags.length > 0 ? signatureOf(signedParts(team, tags), settings) : undefined

/** Those of the `given` tags that a person who signs up really gets by the link he has followed. */
export function tagsOfLink(
  context: Pick<ReadContext, 'store' | 'settings' | 'now'>,
  { _id: team, personalData: { subdomain } }: Professional,
  given: string[],
  link: string | undefined,
): string[] {
  const { store, settings } = context
  const offered = listOfLink('tags', link)
  const isSigned = isSignatureOf(signedParts(team, offered), signatureOfLink(link), settings)
  const ofApp = signUpApps({ subdomain: settings.signUpSubdomain }).find((app) => app.subdomain === subdomain)
  const signed = [...(isSigned ? plain(offered) : []), ...(subdomain && ofApp ? [ofApp.tag] : [])]
  return plain(given).filter((name) => {
    const tag = store.Tags.findOne({ team, type: 'client', name })
    return tag && (signed.includes(name) || !doesSomething(context, tag))
  })
}

const plain = (names: string[]) => [...new Set(names.map((name) => name.trim().toLowerCase()))].toSorted()

const opened: CollectionName[] = [
  'CommunityGroups',
  'FilesForClients',
  'VideoSessions',
  'Appointments',
  'LiveSessions',
]
const openedTypes = opened.map(wireName)

const doesSomething = (context: Pick<ReadContext, 'store' | 'now'>, { _id, automations }: ClientTag) =>
  automations.length > 0 || usesOf(context, 'Tags', _id).some(({ type }) => openedTypes.includes(type))
