import type { Collection, Doc, Reader, Store } from '@/store'
import type { Campaign } from './campaigns'
import type { StoredFile } from './files'
import type { Note } from './notes'
import type { Account, Client, ClientTag, Guest, Professional } from './people'

/** Records whose area is not built yet: they can be kept and sent, and get their type with their area. */
export type Untyped = Doc & Record<string, unknown>

export interface Records {
  Users: Account
  Clients: Client
  Professionals: Professional
  appEvents: Doc & { userId?: string; event: string; payload?: unknown; updatedAt: Date }
  Images: StoredFile
  Documents: StoredFile
  VoiceNotes: StoredFile
  Achievements: Untyped
  Activity: Untyped
  ActivityHistory: Untyped
  Addons: Untyped
  Appointments: Untyped
  AppsConfig: Untyped
  CalEvents: Untyped
  CalEventsCommunity: Untyped
  CalEventsNutrition: Untyped
  CalEventsProf: Untyped
  Campaigns: Campaign
  Cardio: Untyped
  ClientAppDownload: Untyped
  CommunityGroups: Untyped
  ConsentsLog: Untyped
  Conversations: Untyped
  EmailRegister: Untyped
  Exercises: Untyped
  FilesForClients: Untyped
  Food: Untyped
  Forms: Untyped
  GroupsPlanNutri: Untyped
  Guests: Guest
  QuelvoNews: Untyped
  ItemsToValidate: Untyped
  Leads: Untyped
  LiveSessions: Untyped
  LogSupport: Untyped
  Messages: Untyped
  Notes: Note
  Notifications: Untyped
  NutritionPlans: Untyped
  PrivateEvents: Untyped
  ProfClientHistory: Untyped
  Programs: Untyped
  ProgramsNutrition: Untyped
  Receipts: Untyped
  Recipes: Untyped
  Reminders: Untyped
  SessionTypes: Untyped
  stripeCachedRecords: Untyped
  stripeMigrationLog: Untyped
  StripeProductsCached: Untyped
  StripeSubscriptionCached: Untyped
  SubscriptionPlans: Untyped
  SupportAccess: Untyped
  Tags: ClientTag
  VideoSessions: Untyped
  Workouts: Untyped
  recentTasks: Untyped
}

export type CollectionName = keyof Records

export type Collections = { [Name in CollectionName]: Collection<Records[Name]> }

export type Readers = { [Name in CollectionName]: Reader<Records[Name]> }

interface Declaration {
  /** The name on the connection and in the database, where it is not simply the name in small. */
  name?: string
  indexes?: string[]
}

const team = ['team', 'owner']

/** Every collection there is, by the name that the code calls it. */
export const declarations: Record<CollectionName, Declaration> = {
  Users: { indexes: ['emails.address'] },
  Clients: {
    indexes: [
      'subscriptionData.professionalId',
      'subscriptionData.collaboratorId',
      'userId',
      'personalData.email',
    ],
  },
  Professionals: { indexes: ['userId', 'subscriptionData.teamProfessional', 'personalData.subdomain'] },
  appEvents: { indexes: ['userId'] },
  Images: { name: 'Images', indexes: ['owner'] },
  Documents: { name: 'Documents', indexes: ['team'] },
  VoiceNotes: { name: 'VoiceNotes' },
  Achievements: { indexes: ['clientId'] },
  Activity: { indexes: ['userId'] },
  ActivityHistory: { indexes: ['ownerId', 'clientId'] },
  Addons: { indexes: team },
  Appointments: { indexes: team },
  AppsConfig: {},
  CalEvents: { indexes: ['clientId', 'professionalId'] },
  CalEventsCommunity: {},
  CalEventsNutrition: { indexes: ['clientId'] },
  CalEventsProf: { indexes: team },
  Campaigns: {},
  Cardio: { indexes: team },
  ClientAppDownload: {},
  CommunityGroups: { indexes: team },
  ConsentsLog: {},
  Conversations: { indexes: ['participants'] },
  EmailRegister: {},
  Exercises: { name: 'exercisesGlobal', indexes: team },
  FilesForClients: { indexes: team },
  Food: { name: 'foodBedca', indexes: team },
  Forms: { indexes: team },
  GroupsPlanNutri: { indexes: team },
  Guests: { indexes: ['professionalId'] },
  QuelvoNews: {},
  ItemsToValidate: { indexes: team },
  Leads: {},
  LiveSessions: { indexes: team },
  LogSupport: {},
  Messages: {},
  Notes: { indexes: ['clientId'] },
  Notifications: {},
  NutritionPlans: { indexes: team },
  PrivateEvents: { indexes: team },
  ProfClientHistory: {},
  Programs: { indexes: team },
  ProgramsNutrition: { indexes: team },
  Receipts: { indexes: ['clientId', 'professionalId'] },
  Recipes: { indexes: team },
  Reminders: { indexes: team },
  SessionTypes: { indexes: team },
  stripeCachedRecords: {},
  stripeMigrationLog: {},
  StripeProductsCached: { name: 'StripeProductsCached' },
  StripeSubscriptionCached: { name: 'StripeSubscriptionCached' },
  SubscriptionPlans: { indexes: team },
  SupportAccess: {},
  Tags: { indexes: ['team'] },
  VideoSessions: { indexes: team },
  Workouts: { indexes: team },
  recentTasks: { indexes: ['professionalId'] },
}

export const collectionNames = Object.keys(declarations) as CollectionName[]

export function wireName(name: CollectionName): string {
  return declarations[name].name ?? name.charAt(0).toLowerCase() + name.slice(1)
}

export function createCollections(store: Store): Collections {
  const made = collectionNames.map((name) => [
    name,
    store.collection(wireName(name), declarations[name].indexes),
  ])
  return Object.fromEntries(made) as Collections
}
