import { cachedPerObject } from '@/store'
import { deviceTimeZone } from '../figures/timeZones'
import type { Professional } from '../people'
import type { AppFooter } from './footer'

/** Professionals' preferences store these codes. */
export const TMB_FORMULA_NAMES = {
  MIFFLIN: 'MIFFLIN',
  HARRIS: 'HARRIS',
  OWEN: 'OWEN',
  MEDIAN: 'MEDIAN',
} as const

/** A way to work out the basal metabolic rate. */
export type TmbFormulaName = keyof typeof TMB_FORMULA_NAMES

/** Whose library items a collaborator sees: only the collaborator's own, also the leader's, or the whole team's. */
export const CONTENT_VISIBILITIES = ['own_content', 'half_content', 'all_content'] as const

export const PHONE_QUESTIONS = ['noPhone', 'optional', 'required'] as const

/** What a professional allows collaborators to do. Ask the functions of `./rights.ts`, not these fields. */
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

/** What people are asked who sign up as clients. */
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

/**
 * How a professional works. The record holds only what the professional has chosen: read it through `preferencesOf`.
 */
export interface Preferences {
  /** `timeZone` may be one that nobody has chosen: read it by `chosenTimeZone`. */
  settings: { language?: string; timeZone?: string; isManual: boolean }
  metrics: { imperialSystem: boolean }
  nutrition: {
    formulaTBM: TmbFormulaName
    /** The total energy expenditure includes the thermic effect of food. */
    includeGET: boolean
    macrosConfig: 'percentage' | 'grams'
  }
  chat: {
    /** With "no", the owner of these preferences writes only to assigned clients. */
    withAll: 'yes' | 'no'
    /** How many messages a client may send in a month; -1 for no limit. */
    preferencesLimitChat: { limitChat: 'true' | 'false'; limitNumChat: number }
    /** What a client says of a finished task is also posted to the chat. */
    calEventFeedBackMsg: boolean
    sendAudioClient: boolean
    welcomeMsg: string | false
  }
  clients: { archiveClients: boolean }
  /** What clients may print. */
  print: { workout: boolean; nutriPlan: boolean }
  /** What the professional is told of: a client's finished task, a renewed plan. */
  notify: { calEvent: boolean; renewal: boolean }
  /** How many days ahead clients see their tasks; 0 for all. */
  program: { visibleDays: number }
  workout: { modeDefault: 'standard' | 'simple' }
  library: {
    /** The library also lists the service's own content. */
    rudeZirContent: boolean
    /** Clients may play a recorded session outside the application. */
    btnViewSessionExternal: boolean
  }
  /** The addresses of the professional's own pages; where they are empty, the service's pages apply. */
  terms: { terms: string; privacy_policy: string; app_saas?: boolean; customDomain?: string }
  colab: CollaboratorRights
  /** Without `modifyTax`, every receipt takes the professional's first tax. */
  payments: { currency: string; modifyTax: boolean }
  signUpQuestions: SignUpQuestions
  /** The sections in the bar of the clients' application, and those that it leaves out altogether. */
  appFooter: AppFooter
  dashboard: { quickAccess: string[] }
  /** How the application of the professional's own brand welcomes a client. */
  customization: {
    activeSetting?: { email?: WelcomeEmail; videoId?: string; closeAlert?: boolean; updatedAt?: Date }
    draftSetting?: { email?: WelcomeEmail }
  }
}

export type StoredPreferences = { [Group in keyof Preferences]?: Partial<Preferences[Group]> }

/** What applies until the professional chooses something else. */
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

/**
 * `undefined` if the professional's screen follows the device. Some profiles then still hold the zone of the computer
 * on which they were saved.
 */
export function chosenTimeZone(
  professional: Pick<Professional, 'preferences'> | undefined,
): string | undefined {
  const { timeZone, isManual } = professional?.preferences.settings ?? {}
  return isManual === false ? undefined : timeZone
}

/**
 * The home zone of a studio, by which its days are counted and its hours are shown: the one that its leader has
 * chosen, or else the one in which the studio was opened. It doesn't change when somebody travels, and is unknown
 * until somebody has opened the studio.
 */
export const homeZone = (leader: Professional | undefined) => chosenTimeZone(leader) || leader?.homeTimeZone

export const zoneOf = (leader: Professional | undefined) => homeZone(leader) || deviceTimeZone()

/** When clients may book, and until when they may cancel. */
export interface BookingPreferences {
  /** Appointments can be booked for any day of an offer, or only for the week ahead. */
  bookSince: 'week' | 'day'
  limitTimeToSchedule: boolean
  limitTimeToCancel: boolean
  /**
   * How many minutes before the start each deadline lies. If there is a deadline for booking, the team is warned by
   * the one for cancelling.
   */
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

/** Cached, since every row of a list asks for it. */
const filledUp = cachedPerObject((stored: StoredPreferences): Preferences => {
  const groups = Object.entries(DEFAULT_PREFERENCES).map(([group, defaults]) => [
    group,
    withDefaults(defaults, stored[group as keyof Preferences]),
  ])
  return Object.fromEntries(groups)
})

/** All preferences of a professional. For a team and its clients, those of the team's leader apply. */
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
