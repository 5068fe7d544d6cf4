import type { Collections, Role } from '@/records'
import { seededIds } from '@/store'
import { hashPassword } from '@backend/areas/accounts/passwords'
import type { Hidden } from '@backend/engine/hidden'
import { fillCampaigns } from '@backend/areas/campaigns/demo'
import { fillClients } from '@backend/areas/clients/demo/clients'
import { fillEvolution } from '@backend/areas/clients/demo/evolution'
import { fillInvitations } from '@backend/areas/clients/demo/invitations'
import { drawPictures } from './pictures'
import { fillNotes } from '@backend/areas/clients/demo/notes'
import { fillTags } from '@backend/areas/clients/demo/tags'
import { fillTeams, type Teams } from './teams'

interface DemoContext {
  store: Collections
  hidden: Hidden
  now: Date
  rootUrl: string
}

export interface DemoStart extends DemoContext {
  /** The same ids in every new demo, so that a link to a record still leads there after a fresh start. */
  newId(): string
  /** That many days from today, at noon unless an hour is given. */
  day(offset: number, hour?: number): Date
  /** Opens an account with the demo's password; the answer is its id. */
  account(person: { name: string; surname: string; email: string }, role: Role): string
}

/** What an area's part of the demo works with. */
export interface Demo extends DemoStart {
  teams: Teams
}

/** Each area adds what its screens have to show; later ones can build on the earlier. */
const areas: ((demo: Demo) => void)[] = [
  fillTags,
  fillClients,
  fillEvolution,
  fillInvitations,
  fillNotes,
  fillCampaigns,
]

/**
 * Two teams and their clients, to try the application with. What takes time comes first; the answer fills an empty
 * store, as one transaction.
 */
export async function fillDemo(password: string, dataDir: string): Promise<(context: DemoContext) => void> {
  const hash = await hashPassword(password)
  const fillPictures = await drawPictures(dataDir)
  return (context) => {
    const { store, hidden, now } = context
    const newId = seededIds('demo')
    const start: DemoStart = {
      ...context,
      newId,
      day: (offset, hour = 12) => new Date(now.getFullYear(), now.getMonth(), now.getDate() + offset, hour),
      account({ name, surname, email }, role) {
        const _id = store.Users.insert({
          _id: newId(),
          emails: [{ address: email, verified: true }],
          roles: [role],
          profile: { name: `${name} ${surname}` },
          createdAt: now,
        })
        hidden.Logins.insert({ _id, password: hash, tokens: [], valid: true })
        return _id
      },
    }
    const demo = { ...start, teams: fillTeams(start) }
    for (const fill of [...areas, fillPictures]) fill(demo)
  }
}
