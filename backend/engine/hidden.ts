import type { BegunSignUp } from '@/records'
import type { LiveSession } from '@/records/agenda'
import type { Collection, Doc, Store } from '@/store'
import type { StoredDispatch } from '@backend/outside/dispatches'
import { createBooks, type Books } from '@backend/outside/payments/local/books'
import type { Mail } from './mails'

/** How an account proves who it is. Secrets are kept as hashes only. */
export interface Login extends Doc {
  /** Salted scrypt hash of the password; absent until the first one is set. */
  password?: string
  /** While it has none, that of this account opens it: a sample client's is his professional's. */
  passwordOf?: string
  /**
   * `usedAt` is the last visit after the one that began with it. `playerId` names the phone that holds the token: notices
   * are pushed to it as long as that login lasts.
   */
  tokens: { hash: string; createdAt: Date; usedAt?: Date; playerId?: string }[]
  /** Hashes of the secrets that tell the devices on which the owner has signed in; the newest is last. */
  devices?: string[]
  /** The mailed links that set a password. Any stranger can ask for another one, so a new link leaves the others valid. */
  links?: PasswordLink[]
  /** Where older folders kept the only link. */
  reset?: PasswordLink
  /** The address that somebody else has entered for it, and the link that was mailed there to confirm it. */
  move?: { hash: string; until: Date; address: string }
  /** False locks the account out. */
  valid: boolean
}

export interface PasswordLink {
  hash: string
  until: Date
  /** From an invitation: the client's record that following the link accepts. */
  accepts?: string
  /** What whoever asked for the link had begun under the address. */
  begun?: BegunSignUp
}

/** What a call that changed something has answered, so that asking again does not do it again. */
export interface KeptAnswer extends Doc {
  /** Empty for visitors. */
  userId: string
  result?: unknown
  /** How long the result is. */
  letters?: number
  at: Date
}

export interface StoredJob extends Doc {
  name: string
  args: unknown[]
  at: Date
  state: 'waiting' | 'failed'
  failures: number
}

/** How far a signed-out page has come with joining a professional, under the id of its connection or the hash of a mailed key. */
export interface SignUp extends Doc {
  professionalId?: string
  /** For the login that is made next. */
  begun?: BegunSignUp
  /** The account whose password it has shown. */
  userId?: string
  /** The address to which its key was mailed. */
  email?: string
  /** The client whose invitation it has completed. */
  clientId?: string
}

/** Under the id of his record, by which the team's notes, library and payments still name him. */
export interface FormerMember extends Doc {
  team: string
  email: string
  /** In capitals. */
  name: string
  /** Who looks after his clients since. */
  heir?: string
}

export interface KnownSession extends LiveSession {
  since: Date
  /** At any time since then. */
  wasFull: boolean
  /** As its owner has left it himself, or his client has: of that he needs no word. */
  ownerKnows?: Pick<LiveSession, 'owner' | 'date' | 'removed'>
}

export interface BackendRecords extends Books {
  Logins: Collection<Login>
  /** Those that are still to be sent: they hold links that open accounts. */
  Mails: Collection<Doc & Mail & { createdAt: Date }>
  Dispatches: Collection<Doc & StoredDispatch>
  KeptAnswers: Collection<KeptAnswer>
  /** By account: the newest answer that had to go before its time. */
  ForgottenAnswers: Collection<Doc & { until: Date }>
  Jobs: Collection<StoredJob>
  Rations: Collection<Doc & { used: number; until: Date }>
  SignUps: Collection<SignUp>
  FormerMembers: Collection<FormerMember>
  /** Sessions that have just changed, as those whom they concern still know them. */
  KnownSessions: Collection<KnownSession>
  /** By professional: what the payment provider has to bring back when he has opened his account. */
  ConnectStates: Collection<Doc & { hash: string; until: Date }>
  /** By professional: the key of his CRM account, encrypted. */
  CrmKeys: Collection<Doc & { sealed: string }>
  ClockMoves: Collection<Doc & { aheadMs: number }>
}

export function createHidden(store: Store): BackendRecords {
  return {
    Logins: store.collection('logins', {
      indexes: ['tokens.hash', 'tokens.playerId', 'links.hash', 'move.hash', 'move.address', 'passwordOf'],
    }),
    Mails: store.collection('mails'),
    Dispatches: store.collection('dispatches'),
    KeptAnswers: store.collection('keptAnswers', { indexes: [['userId', 'at']] }),
    ForgottenAnswers: store.collection('forgottenAnswers'),
    Jobs: store.collection('jobs', { indexes: [['state', 'at']] }),
    Rations: store.collection('rations'),
    SignUps: store.collection('signUps'),
    FormerMembers: store.collection('formerMembers', { indexes: ['email'] }),
    KnownSessions: store.collection('knownSessions', { indexes: ['team'] }),
    ConnectStates: store.collection('connectStates'),
    CrmKeys: store.collection('crmKeys'),
    ClockMoves: store.collection('clockMoves'),
    ...createBooks(store),
  }
}
