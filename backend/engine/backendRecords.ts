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
  /**
   * Only for logins without a password: the account whose password also opens this one. A sample client is opened
   * with the professional's.
   */
  passwordOf?: string
  /**
   * `usedAt` is the last visit after the one that began with the login. `playerId` names the phone that holds the
   * token: push notices go to it as long as that login lasts.
   */
  tokens: { hash: string; createdAt: Date; usedAt?: Date; playerId?: string }[]
  /** Hashes of the secrets that tell the devices on which the owner has signed in; the newest is last. */
  devices?: string[]
  /**
   * The mailed links that set a password. Any stranger can ask for another one, so a new link leaves the others
   * valid.
   */
  links?: PasswordLink[]
  /** Data folders of older versions keep an account's only link here. */
  reset?: PasswordLink
  /**
   * A new address that somebody else has entered for the account, and the link that was mailed there to confirm it. Both
   * stay once that is done, because the link also logs in.
   */
  move?: { hash: string; until: Date; address: string }
  /** False locks the account out. */
  valid: boolean
}

export interface PasswordLink {
  hash: string
  until: Date
  /** From an invitation: the client's record that following the link accepts. */
  accepts?: string
  /** The unfinished sign-up of the person who asked for the link, which can then be continued. */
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

/**
 * How far a signed-out page has come with joining a professional. The id is that of its connection, or the hash of a
 * mailed key.
 */
export interface SignUp extends Doc {
  professionalId?: string
  /** The unfinished sign-up, which is stored with the account that is made next. */
  begun?: BegunSignUp
  /** The account whose password was entered on the page. */
  userId?: string
  /** The address to which its key was mailed. */
  email?: string
  /** The client whose invitation it has completed. */
  clientId?: string
}

/**
 * Somebody who has left a team. The id is that of the former member's record: the team's notes, library and payments
 * still refer to it.
 */
export interface FormerMember extends Doc {
  team: string
  email: string
  /** In capitals. */
  name: string
  /** The member who has taken over the clients. */
  heir?: string
}

export interface KnownSession extends LiveSession {
  since: Date
  /** Whether the session was full at any time since then. */
  wasFull: boolean
  /**
   * What the session's owner already knows: the owner has made the change, or is told at once when a client makes it.
   */
  ownerKnows?: Pick<LiveSession, 'owner' | 'date' | 'removed'>
}

export interface BackendRecords extends Books {
  Logins: Collection<Login>
  /**
   * Only mails that are still to be sent. They are deleted afterwards, because they hold links that open accounts.
   */
  Mails: Collection<Doc & Mail & { createdAt: Date }>
  Dispatches: Collection<Doc & StoredDispatch>
  KeptAnswers: Collection<KeptAnswer>
  /**
   * By account: the time of the newest answer that was deleted early to save space. Whether a call from before that
   * time was carried out can't be told any more.
   */
  ForgottenAnswers: Collection<Doc & { until: Date }>
  Jobs: Collection<StoredJob>
  DailyUses: Collection<Doc & { used: number; until: Date }>
  SignUps: Collection<SignUp>
  FormerMembers: Collection<FormerMember>
  /** Sessions that have just changed, in the state that the people concerned still know. */
  KnownSessions: Collection<KnownSession>
  /**
   * By professional: the secret that has to come back from the payment provider when the professional has opened an
   * account there.
   */
  ConnectStates: Collection<Doc & { hash: string; until: Date }>
  /** By professional: the key of the professional's CRM account, encrypted. */
  CrmKeys: Collection<Doc & { sealed: string }>
  ClockMoves: Collection<Doc & { aheadMs: number }>
}

export function createBackendRecords(store: Store): BackendRecords {
  return {
    Logins: store.collection('logins', {
      indexes: ['tokens.hash', 'tokens.playerId', 'links.hash', 'move.hash', 'move.address', 'passwordOf'],
    }),
    Mails: store.collection('mails'),
    Dispatches: store.collection('dispatches'),
    KeptAnswers: store.collection('keptAnswers', { indexes: [['userId', 'at']] }),
    ForgottenAnswers: store.collection('forgottenAnswers'),
    Jobs: store.collection('jobs', { indexes: [['state', 'at']] }),
    DailyUses: store.collection('rations'),
    SignUps: store.collection('signUps'),
    FormerMembers: store.collection('formerMembers', { indexes: ['email'] }),
    KnownSessions: store.collection('knownSessions', { indexes: ['team'] }),
    ConnectStates: store.collection('connectStates'),
    CrmKeys: store.collection('crmKeys'),
    ClockMoves: store.collection('clockMoves'),
    ...createBooks(store),
  }
}
