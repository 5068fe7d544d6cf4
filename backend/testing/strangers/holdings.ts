import type { Client, Professional } from '@/records'
import { isRecord, valueAt, type Collection, type Doc, type Plain } from '@/store'
import type { Service } from '@backend/engine/service'
import type { Place } from './onPurpose'

/**
 * A record, and whose it is. The owner follows from the ids in the record, so no collection has to be described here.
 */
export interface Held {
  place: Place
  doc: Doc & Plain
  /** Never leaves the backend. */
  isHidden: boolean
  /** The records whose ids it holds. */
  links: { path: string; to: Held }[]
  /** The teams to which it belongs; none for records of the platform. */
  teams: Set<string>
  /** The professionals, collaborators and clients whom it names. */
  people: Set<Held>
  /** The one client whom it is about. */
  client?: Held
  mentions: number
}

export const isPerson = ({ place }: Held) => place === 'Professionals' || place === 'Clients'

/** All records of the backend, as they are before any entry runs. */
export class Holdings {
  readonly collections: Map<Place, Collection>
  readonly hidden: Set<string>
  readonly all: Held[] = []
  readonly byId = new Map<string, Held[]>()
  readonly byPlace = new Map<Place, Held[]>()
  readonly byWord = new Map<string, Held[]>()
  /** The fields that are known to hold ids, as "Notes.clientId". */
  readonly linking = new Set<string>()
  private readonly byAccount = new Map<string, Held[]>()

  constructor({ records, hidden }: Service) {
    this.collections = new Map(Object.entries({ ...records, ...hidden }) as unknown as [Place, Collection][])
    this.hidden = new Set(Object.keys(hidden))
    for (const [place, collection] of this.collections) {
      for (const doc of collection.all()) this.add(place, doc as Doc & Plain, place in hidden)
    }
    for (const held of this.all) this.link(held)
    for (const held of this.all) this.findOwners(held)
    // A message belongs to the owners of its conversation. This runs twice for records that belong to a message.
    for (const held of [...this.all, ...this.all]) inherit(held)
    // Records to which most others refer come first, since most could leak about them.
    for (const list of this.byPlace.values()) list.sort((a, b) => b.mentions - a.mentions)
  }

  /** The professional's or client's records behind an account. */
  peopleOf(userId: string | undefined): Held[] {
    return this.byAccount.get(userId ?? '') ?? []
  }

  private add(place: Place, doc: Doc & Plain, isHidden: boolean): void {
    const held: Held = { place, doc, isHidden, links: [], teams: new Set(), people: new Set(), mentions: 0 }
    this.all.push(held)
    file(this.byId, doc._id, held)
    file(this.byPlace, place, held)
    if (isPerson(held) && typeof doc.userId === 'string') file(this.byAccount, doc.userId, held)
    for (const word of wordsIn(doc)) file(this.byWord, word, held)
  }

  private link(held: Held): void {
    eachValue(held.doc, (value, path) => {
      const to = typeof value === 'string' && this.byId.get(value)?.[0]
      if (!to || to === held) return
      held.links.push({ path, to })
      this.linking.add(`${held.place}.${path}`)
      to.mentions++
    })
  }

  private findOwners(held: Held): void {
    const personal = isPerson(held) || held.place === 'Users'
    const named = personal ? [{ path: '_id', to: held }] : held.links
    const clients = new Set<Held>()
    for (const { path, to } of named) {
      for (const person of isPerson(to) ? [to] : this.peopleOf(to.doc._id)) {
        held.people.add(person)
        held.teams.add(teamOfPerson(person))
        // A session with only one client on its list is not his own.
        const isListed = 'team' in held.doc && typeof valueAt(held.doc, path) !== 'string'
        if (person.place === 'Clients' && !isListed) clients.add(person)
      }
    }
    if (clients.size === 1) [held.client] = clients
  }
}

function inherit(held: Held): void {
  if (isPerson(held) || 'team' in held.doc) return
  for (const { path, to } of held.links) {
    if (path.includes('.') || isPerson(to) || to.place === 'Users' || isFile(to)) continue
    if (held.people.size === 0) for (const team of to.teams) held.teams.add(team)
    held.client ??= to.client
  }
}

export const isFile = ({ doc }: Held) => 'mime' in doc

function teamOfPerson({ place, doc }: Held): string {
  if (place === 'Clients') return (doc as Doc as Client).subscriptionData.professionalId
  return (doc as Doc as Professional).subscriptionData.teamProfessional ?? doc._id
}

function file<Key, Value>(map: Map<Key, Value[]>, key: Key, value: Value): void {
  if (map.has(key)) map.get(key)!.push(value)
  else map.set(key, [value])
}

/** Every text, number and date inside, with its dotted path; places in lists are left out of it. */
export function eachValue(value: unknown, visit: (value: unknown, path: string) => void, path = ''): void {
  if (Array.isArray(value)) for (const item of value) eachValue(item, visit, path)
  else if (!isRecord(value)) visit(value, path)
  else for (const key in value) eachValue(value[key], visit, path ? `${path}.${key}` : key)
}

/** The words of a value. By them ids, names and telephone numbers are found in an answer, however it is composed. */
export function wordsIn(value: unknown): Set<string> {
  const words = new Set<string>()
  eachValue(value, (text) => {
    if (typeof text !== 'string') return
    for (const word of text.match(/[\p{L}\d]{3,}/gu) ?? []) if (!/^\d{1,6}$/.test(word)) words.add(word)
  })
  return words
}
