import { Refusal } from '@/records'
import { toJson } from '@/store'
import type { Entries, Entry } from '@backend/engine/entries'
import type { Service } from '@backend/engine/service'
import { Asking, type Spy, type Way } from './asking'
import { draftsOf } from './drafts'
import { Holdings } from './holdings'
import { Judge, type Harm } from './judge'
import { openEntries } from './onPurpose'
import { Stranger } from './stranger'
import { Supply, Trials } from './trials'

/**
 * The people who try to reach records of others. Those with most records of their own come first, since their calls
 * get furthest.
 */
const strangers = {
  'the coach': 'coach@demo.test',
  'her client Eva': 'eva@demo.test',
  'a collaborator without Eva': 'nutrition@demo.test',
  'another client of the team': 'jose.navarro@demo.test',
  "the other team's professional": 'rival@demo.test',
  "the other team's client": 'rivalclient@demo.test',
  'somebody signed out': undefined,
}

/** Runs entries as each of these people, on the service's demo data. Returns a line for each leak that it finds. */
export function strangersOf(
  service: Service,
  people: Record<string, string | undefined> = strangers,
): (entries: Entries) => Promise<string[]> {
  const { records } = service
  const holdings = new Holdings(service)
  const asking = new Asking(service, holdings)
  const asked = Object.entries(people).map(([name, email]) => {
    const userId = email && records.Users.findOne({ 'emails.address': email })!._id
    const stranger = new Stranger(name, userId, holdings, records)
    return { stranger, supply: new Supply(stranger, holdings) }
  })

  async function holesIn(name: string, entry: Entry, way: Way): Promise<string[]> {
    const drafts = draftsOf(entry.args)
    /** One example of each sort of leak is enough to fix it. */
    const holes = new Map<string, string>()
    let isFirst = true
    for (const { stranger, supply } of asked) {
      const ask = (args: unknown[], spy?: Spy) => asking.ask(entry, way, stranger, args, spy)
      const judge = new Judge(stranger, holdings, asking, ask)
      const trials = new Trials(entry, stranger, supply, asking, async (args, spy) => {
        const outcome = await ask(args, spy)
        for (const harm of await judge.harmOf(args, outcome)) {
          const sort = `${harm.kind} ${harm.place}`
          if (holes.has(sort) || isOnPurpose(name, harm)) continue
          holes.set(
            sort,
            `${name}, ${way} by ${stranger.name} with ${toJson(args)}, ${harm.kind}: ${harm.what}`,
          )
        }
        return outcome
      })
      if (!isLetIn(entry, stranger)) continue
      await trials.withForeignValues(drafts)
      await trials.withMalformedArguments()
      if (isFirst) await trials.withOddValues(drafts)
      isFirst = false
    }
    return [...holes.values()]
  }

  /** Whether `who` accepts this person. If not, the entry's body never runs, whatever he sends. */
  function isLetIn({ who }: Entry, stranger: Stranger): boolean {
    try {
      who(asking.contextOf(stranger))
      return true
    } catch (error) {
      return !(error instanceof Refusal)
    }
  }

  return async (entries) => {
    const holes: string[] = []
    for (const [name, entry] of Object.entries(entries)) {
      if (entry.call) holes.push(...(await holesIn(name, entry, 'called')))
      if (entry.follow) holes.push(...(await holesIn(name, entry, 'followed')))
    }
    return holes
  }
}

function isOnPurpose(name: string, { kind, place }: Harm): boolean {
  return (
    kind !== 'throws' && openEntries.some((row) => row.entries.includes(name) && row[kind]?.includes(place!))
  )
}
