import { cachedPerObject } from '@/store'
import { deviceTimeZone } from '../figures/timeZones'
import type { Professional } from '../people'
import type { AppFooter } from './footer'

export const TMB_FORMULA_NAMES = {
  MIFFLIN: 'MIFFLIN',
  HARRIS: 'HARRIS',
  OWEN: 'OWEN',
  MEDIAN: 'MEDIAN',
} as const

/** A way to work out the basal metabolic rate. */
export type TmbFormulaName = keyof typeof TMB_FORMULA_NAMES

/** Whose library items a collaborator sees: his own, also the leader's, or the whole team's. */
export const CONTENT_VISIBILITIES = ['own_content', 'half_content', 'all_content'] as const

export const PHONE_QUESTIONS = ['noPhone', 'optional', 'required'] as const

/** What a professional lets his collaborators do. Ask the functions of `./rights.ts`, not these fields. */
export interface CollaboratorRights {
  user_info: boolean
  visibility: (typeof CONTENT_VISIBILITIES)[number]
  editUserInfo: boolean
  addForms: boolean
  accessSessions: boolean
  validateContent: boolean
  accessPlanAndProducts: boolean
  fileClient: boolean
  calendarCols: boolean
  addNewClientsCol: boolean
}

/** What somebody is asked who signs up as a client. */
export interface SignUpQuestions {
  objective1: string
  objective2: string
  objective3: string
  desc1: string
  desc2: string
  desc3: string
  askObjective: boolean
  askWeight: boolean
  askHeight: boolean
  askGender: boolean
  /** The girths are asked whenever a client's measures are taken. */
  askMetricsDefault: boolean
  includePARQ: boolean
  askClientPhone: (typeof PHONE_QUESTIONS)[number]
}

export interface WelcomeEmail {
  title: string
  content: string
}

/** How a professional works. His record holds only what he has chosen: read it through `preferencesOf`. */
export interface Preferences {
  /** The zone is there once he has picked one: read it by `chosenTimeZone`. */
  settings: { language?: string; timeZone?: string; isManual: boolean }
  metrics: { imperialSystem: boolean }
  nutrition: {
    formulaTBM: TmbFormulaName
    /** The total energy expenditure includes the thermic effect of food. */
    includeGET: boolean
    macrosConfig: 'percentage' | 'grams'
  }
  chat: {
    /** With "no" he writes only to the clients assigned to him. */
    withAll: 'yes' | 'no'
    /** How many messages a client may send; -1 for as many as he likes. */
    preferencesLimitChat: { limitChat: 'true' | 'false'; limitNumChat: number }
    /** What a client says of a finished task is also posted to the chat. */
    calEventFeedBackMsg: boolean
    sendAudioClient: boolean
    welcomeMsg: string | false
  }
  clients: { archiveClients: boolean }
  /** What clients may print. */
  print: { workout: boolean; nutriPlan: boolean }
  /** What he is told of: a client's finished task, a renewed plan. */
  notify: { calEvent: boolean; renewal: boolean }
  /** How many days ahead clients see their tasks; 0 for all. */
  program: { visibleDays: number }
  workout: { modeDefault: 'standard' | 'simple' }
  library: {
    /** The service's own content stands in his library. */
    rudeZirContent: boolean
    /** Clients may play a recorded session outside the application. */
    btnViewSessionExternal: boolean
  }
  /** Addresses of his own; where they are empty, the service's pages hold. */
  terms: { terms: string; privacy_policy: string; app_saas?: boolean; customDomain?: string }
  colab: CollaboratorRights
  /** Without `modifyTax` every plan and receipt takes the first of his taxes. */
  payments: { currency: string; modifyTax: boolean }
  signUpQuestions: SignUpQuestions
  /** The sections in the bar of the clients' application, and those that it leaves out altogether. */
  appFooter: AppFooter
  dashboard: { quickAccess: string[] }
  /** How the application of his own brand welcomes a client. */
  customization: {
    activeSetting?: { email?: WelcomeEmail; videoId?: string; closeAlert?: boolean; updatedAt?: Date }
    draftSetting?: { email?: WelcomeEmail }
  }
}

export type StoredPreferences = { [Group in keyof Preferences]?: Partial<Preferences[Group]> }

/** What holds as long as he has not chosen. */
export const DEFAULT_PREFERENCES: Preferences = {
  settings: { isManual: false },
  metrics: { imperialSystem: false },
  nutrition: { formulaTBM: 'MIFFLIN', includeGET: true, macrosConfig: 'percentage' },
  chat: {
    withAll: 'yes',
    preferencesLimitChat: { limitChat: 'false', limitNumChat: -1 },
    calEventFeedBackMsg: false,
    sendAudioClient: true,
    welcomeMsg: '',
  },
  clients: { archiveClients: false },
  print: { workout: false, nutriPlan: false },
  notify: { calEvent: true, renewal: true },
  program: { visibleDays: 0 },
  workout: { modeDefault: 'standard' },
  library: { rudeZirContent: true, btnViewSessionExternal: false },
  terms: { terms: '', privacy_policy: '' },
  colab: {
    user_info: false,
    visibility: 'all_content',
    editUserInfo: true,
    addForms: false,
    accessSessions: false,
    validateContent: false,
    accessPlanAndProducts: true,
    fileClient: true,
    calendarCols: false,
    addNewClientsCol: false,
  },
  payments: { currency: 'eur', modifyTax: false },
  signUpQuestions: {
    objective1: '',
    objective2: '',
    objective3: '',
    desc1: '',
    desc2: '',
    desc3: '',
    askObjective: false,
    askWeight: false,
    askHeight: false,
    askGender: false,
    askMetricsDefault: true,
    includePARQ: false,
    askClientPhone: 'noPhone',
  },
  appFooter: { footerConfiguration: [], removeFeaturesConfiguration: [] },
  dashboard: { quickAccess: [] },
  customization: {},
}

/** None where the professional's screen follows the device. Some profiles still hold the zone of the computer on which they were saved. */
export function chosenTimeZone(
  professional: Pick<Professional, 'preferences'> | undefined,
): string | undefined {
  const { timeZone, isManual } = professional?.preferences.settings ?? {}
  return isManual === false ? undefined : timeZone
}

/**
 * The home zone of a studio, by which its days are reckoned and its hours are told: the one that its leader has chosen, or
 * else the one in which the studio was opened. Nobody's journey changes it. Unknown until somebody has opened the studio.
 */
export const homeZone = (leader: Professional | undefined) => chosenTimeZone(leader) || leader?.homeTimeZone

export const zoneOf = (leader: Professional | undefined) => homeZone(leader) || deviceTimeZone()

/** When clients may book, and until when they may cancel. */
export interface BookingPreferences {
  /** Appointments can be booked for any day of an offer, or only for the week ahead. */
  bookSince: 'week' | 'day'
  limitTimeToSchedule: boolean
  limitTimeToCancel: boolean
  /** How long before the start each limit lies. Where booking has one, the team is warned by that for cancelling. */
  minutesLimitSchedule: number | null
  minutesLimitCancel: number | null
  /** Clients see until when they may book. */
  seeLimitForBook: boolean
  seeSessionAttendees: boolean
  startSessionNotify: boolean
  bookSessionNotify: boolean
  cancelSessionNotify: boolean
}

export const DEFAULT_BOOKING_PREFERENCES: BookingPreferences = {
  bookSince: 'day',
  limitTimeToSchedule: false,
  limitTimeToCancel: false,
  minutesLimitSchedule: null,
  minutesLimitCancel: null,
  seeLimitForBook: false,
  seeSessionAttendees: false,
  startSessionNotify: true,
  bookSessionNotify: true,
  cancelSessionNotify: true,
}

/** Once, however many rows of a list ask. */
const filledUp = cachedPerObject((stored: StoredPreferences): Preferences => {
  const groups = Object.entries(DEFAULT_PREFERENCES).map(([group, defaults]) => [
    group,
    withDefaults(defaults, stored[group as keyof Preferences]),
  ])
  return Object.fromEntries(groups)
})

/** Every preference of a professional. What holds for a team and its clients is that of its leader. */
export function preferencesOf(professional: Pick<Professional, 'preferences'> | undefined): Preferences {
  const stored = professional?.preferences
  return stored ? filledUp(stored) : DEFAULT_PREFERENCES
}

export function bookingPreferencesOf(professional: Professional | undefined): BookingPreferences {
  return withDefaults(DEFAULT_BOOKING_PREFERENCES, professional?.bookingPreferences)
}

function withDefaults<Group extends object>(defaults: Group, chosen: Partial<Group> | undefined): Group {
  const given = Object.entries(chosen ?? {}).filter(([, value]) => value !== undefined && value !== null)
  return { ...defaults, ...Object.fromEntries(given) }
}
