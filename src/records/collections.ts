/*
 * Holds one table that declares each collection with its indexes and the fields to be treated
 * specially, and derives the rest from it. The keys of the table give the type of valid names and
 * the list to loop over, and `Shapes` adds the type of the records where there is one.
 * `createCollections` walks that list once and asks a store for each collection under its wire
 * name, while the code goes on using the key. A new collection therefore starts with an entry in
 * the table, and gets a line in `Shapes` if its records have a type.
 */
import type { Collection, Doc, Layout, Plain, Reader, Store } from '@/store'
import type {
  ActivityEntry,
  Appointment,
  LiveSession,
  Meeting,
  PrivateEvent,
  Reminder,
  SessionType,
} from './agenda'
import type { ReferalCampaign, ReferredClient } from './campaigns'
import type { Campaign } from './campaigns/announcements'
import type { ChatMessage, StoredConversation } from './chat'
import type { RecentTask } from './dashboard'
import type { Form, LibraryDocument } from './forms'
import type { CommunityGroup, GroupPublication } from './groups'
import type { ItemToValidate } from './library'
import type { Food, NutritionPlan, NutritionPlanGroup, Recipe } from './nutrition'
import type { CardioActivity } from './training/cardio'
import type { Exercise } from './training/exercise'
import type { VideoSession } from './training/videoSessions'
import type { Achievement } from './evolution/achievements'
import type { StoredFile } from './links/files'
import type { CalendarEvent, NutritionCalendarEvent } from './planning'
import type { Program } from './programs'
import type { Receipt } from './receipts'
import type { Addon, SubscriptionPlan } from './sales'
import type { Lead } from './signUp'
import type { Note } from './clients/notes'
import type { RemovedClient } from './clients/removed'
import type { Workout } from './training/workouts'
import type { Account, Client, ClientTag, Guest, Professional } from './people'

/**
 * What `Layout` adds goes to the store together with these two fields, as `createCollections`
 * hands over the whole declaration.
 */
interface Declaration extends Layout {
  /** The name on the connection and in the database, where it is not simply the name in small. */
  name?: string
  /** Fields that publications send but never read: a change in them alone runs no publication again. */
  passive?: string[]
}

/**
 * Two indexes of one field each, not one index of both. The collections that use it share this
 * very array, so it must not be changed in place.
 */
const team = ['team', 'owner']
/**
 * One index over two fields: `byDate('clientId')` gives `['clientId', 'date']`. Because of `as
 * const` it stays a pair of fixed length in the types instead of widening to `string[]`.
 */
const byDate = (key: string) => [key, 'date'] as const
/**
 * Spread into the declarations of dated entries, which add fields of their own: `CalEventsProf`
 * ends up with team and date, owner and date, and `repeatEvent`.
 */
const agenda = [byDate('team'), byDate('owner')]

/** Every collection there is, by the name that the code calls it. */
const declarations = {
  Users: { indexes: ['emails.address'] },
  Clients: {
    indexes: [
      'subscriptionData.professionalId',
      'subscriptionData.collaboratorId',
      'subscriptionData.stripeSubscription',
      'userId',
      'personalData.email',
    ],
    bulky: [
      'personalData.forms',
      'subscriptionData.sessionVouchers',
      'evolution.checks',
      'evolution.photos',
      'nutrition.plan',
    ],
    passive: ['notifications'],
  },
  Professionals: {
    indexes: [
      'userId',
      'subscriptionData.teamProfessional',
      'personalData.subdomain',
      'personalData.referralCode',
      'referredBy',
    ],
    passive: ['notifications'],
  },
  appEvents: { indexes: ['userId'] },
  Images: { name: 'Images', indexes: ['owner'] },
  Documents: { name: 'Documents', indexes: ['team'] },
  VoiceNotes: { name: 'VoiceNotes' },
  Achievements: {},
  Activity: { indexes: [['userId', 'createdAt']] },
  ActivityHistory: { indexes: [['professionalId', 'createdAt'], 'ownerId', 'clientId'] },
  Addons: { indexes: team },
  Appointments: { indexes: team },
  AppsConfig: {},
  CalEvents: {
    indexes: [byDate('clientId'), byDate('professionalId'), 'payload._id', 'calEventCommunityOrigin'],
    bulky: ['workout.exercises', 'asked', 'heldFor'],
  },
  CalEventsCommunity: {
    indexes: [['groupId', 'createdAt'], ['calEventsCommunityParentId', 'createdAt'], 'owner', 'content'],
    bulky: ['workout.exercises'],
  },
  CalEventsNutrition: { indexes: [byDate('clientId')], bulky: ['result'] },
  CalEventsProf: { indexes: [...agenda, 'repeatEvent'] },
  Campaigns: {},
  Cardio: { indexes: team },
  ClientAppDownload: {},
  CommunityGroups: { indexes: team, passive: ['lastMessageDate'] },
  ConsentsLog: {},
  Conversations: { indexes: ['managerId', 'unreadBy'] },
  EmailRegister: {},
  Exercises: { name: 'exercisesGlobal', indexes: team },
  FilesForClients: { indexes: team },
  Food: { name: 'foodBedca', indexes: team },
  Forms: { indexes: team },
  GroupsPlanNutri: { indexes: team },
  Guests: { indexes: ['professionalId'] },
  QuelvoNews: {},
  ItemsToValidate: { indexes: team },
  Leads: { indexes: ['professionalId'] },
  LiveSessions: { indexes: [...agenda, 'repeatSession', 'participants', 'clientsQueue'] },
  LogSupport: {},
  Messages: { indexes: [['conversationId', 'createdAt']] },
  Notes: { indexes: ['clientId'] },
  Notifications: {},
  NutritionPlans: { indexes: team },
  PrivateEvents: { indexes: [...agenda, 'repeatPrivateEvent'] },
  ProfClientHistory: {},
  Programs: { indexes: team, bulky: ['program'] },
  ProgramsNutrition: { indexes: team },
  Receipts: { indexes: ['clientId', byDate('owner')] },
  Recipes: { indexes: team },
  ReferalCampaigns: { indexes: ['team'] },
  ReferredClients: { indexes: ['team', 'embassadorId', 'referedClientId'] },
  Reminders: { indexes: [...agenda, 'repeatReminder', 'participants', 'payload._id'] },
  RemovedClients: {
    indexes: ['subscriptionData.professionalId', 'personalData.email'],
    bulky: ['planned'],
  },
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
  recentTasks: { indexes: [['professionalId', 'createdAt'], 'calEventId', 'clientId'] },
} satisfies Record<string, Declaration>

/**
 * The types of the records. Those of a collection that isn't listed here can be stored and sent, but have no type of
 * their own.
 */
interface Shapes {
  /**
   * A key has to be spelled as in `declarations`. The compiler reports no misspelt one here: the
   * real collection would just fall back to the general type in `Records`.
   */
  Users: Account
  Professionals: Professional
  Clients: Client
  /**
   * This type is inferred from what `traceOf` returns, so a field added or dropped there changes
   * the type of the collection as well.
   */
  RemovedClients: RemovedClient
  Guests: Guest
  Leads: Lead
  SubscriptionPlans: SubscriptionPlan
  Addons: Addon
  Receipts: Receipt
  ReferalCampaigns: ReferalCampaign
  ReferredClients: ReferredClient
  Tags: ClientTag
  Notes: Note
  CalEvents: CalendarEvent
  CalEventsNutrition: NutritionCalendarEvent
  LiveSessions: LiveSession
  CalEventsProf: Meeting
  Reminders: Reminder
  PrivateEvents: PrivateEvent
  SessionTypes: SessionType
  Appointments: Appointment
  ActivityHistory: ActivityEntry
  Conversations: StoredConversation
  Messages: ChatMessage
  CommunityGroups: CommunityGroup
  CalEventsCommunity: GroupPublication
  Achievements: Achievement
  Workouts: Workout
  Programs: Program
  ProgramsNutrition: Program
  Exercises: Exercise
  Images: StoredFile
  Documents: StoredFile
  VoiceNotes: StoredFile
  Campaigns: Campaign
  ItemsToValidate: ItemToValidate
  Cardio: CardioActivity
  Forms: Form
  FilesForClients: LibraryDocument
  Food: Food
  Recipes: Recipe
  NutritionPlans: NutritionPlan
  GroupsPlanNutri: NutritionPlanGroup
  VideoSessions: VideoSession
  recentTasks: RecentTask
  appEvents: Doc & { userId?: string; event: string; payload?: unknown; updatedAt: Date }
}

/**
 * The union of the literal keys. It exists because the table is checked with `satisfies`;
 * annotated as a `Record<string, Declaration>`, it would make every string a valid name.
 */
export type CollectionName = keyof typeof declarations

/**
 * Joins the listed types with `Doc & Plain` for all other names, so `Users` holds `Account` and
 * `LogSupport` the general type. `Exclude` keeps the two halves apart; an interface can't inherit
 * one property with two different types.
 */
export interface Records extends Shapes, Record<Exclude<CollectionName, keyof Shapes>, Doc & Plain> {}

/**
 * Ties each name to its own record, so that `Collections['Notes']` is a `Collection<Note>` and not
 * a union of everything.
 */
export type Collections = { [Name in CollectionName]: Collection<Records[Name]> }

export type Readers = { [Name in CollectionName]: Reader<Records[Name]> }

/**
 * `Object.keys` is typed as `string[]`; the cast holds as long as nothing is added to the table at
 * run time. The order is that of the declarations.
 */
export const collectionNames = Object.keys(declarations) as CollectionName[]

/**
 * `CalEventsNutrition` becomes `calEventsNutrition`, `Exercises` becomes `exercisesGlobal` by its
 * own name, and `Images` keeps its capital only because it declares it. Renaming a key without a
 * declared name thus also changes the name in the database.
 */
export function wireName(name: CollectionName): string {
  // The annotation widens the entry, since those without a `name` have no such property to take
  // out.
  const { name: own }: Declaration = declarations[name]
  return own ?? name.charAt(0).toLowerCase() + name.slice(1)
}

/**
 * `undefined`, not an empty list, for a collection that declares none.
 */
export const passiveFieldsOf = (name: CollectionName) => (declarations[name] as Declaration).passive

/**
 * The result is keyed by the name in the code, the store by the wire name: `Food` in the result
 * stands for `foodBedca` in the store. No two declarations may therefore come to the same wire
 * name.
 */
export function createCollections(store: Store): Collections {
  const made = collectionNames.map((name) => [
    name,
    store.collection(wireName(name), declarations[name] as Declaration),
  ])
  // `Object.fromEntries` loses which name belongs to which type, and the cast restores it. Nothing
  // checks at run time that stored records have these shapes.
  return Object.fromEntries(made) as Collections
}
