import type { Readers } from '@/records'
import type { Page } from '@/shell/pages/routes'

const eva = ({ Clients }: Readers) => Clients.findOne({ 'personalData.email': 'eva@demo.test' })!
const coach = ({ Professionals }: Readers) =>
  Professionals.findOne({ 'personalData.email': 'coach@demo.test' })!
const nextWorkout = (demo: Readers) =>
  demo.CalEvents.findOne({ clientId: eva(demo)._id, type: 'workout', completed: false })?._id
const taskOf = (type: string) => (demo: Readers) =>
  demo.CalEvents.findOne({ clientId: eva(demo)._id, type })?._id

/**
 * The values for the parameters of addresses, taken from demo records that the coach, his trainer and Eva may all
 * see. A key is `:parameter` for all pages, `page:parameter` for one page, or `page?name` for a value that the page
 * needs in its query.
 */
const values: Record<string, (demo: Readers) => string | undefined> = {
  ':clientId': (demo) => eva(demo)._id,
  'completeWorkoutProfessional:calEventId': nextWorkout,
  'workoutView?task': nextWorkout,
  'cardioView?task': taskOf('cardio'),
  'videoSessionView?task': taskOf('videoSession'),
  'viewCustomEventClient:calEventId': taskOf('registerActivity'),
  'viewPhotoFull?fullImg': (demo) => eva(demo).evolution?.photos?.[0]?.front,
  ':videoSessionId': (demo) => demo.VideoSessions.findOne({ team: coach(demo)._id, visibility: -1 })?._id,
  ':docId': (demo) => demo.FilesForClients.findOne({ owner: coach(demo)._id })?._id,
  'completeOtherForm?id': (demo) => eva(demo).personalData.forms?.find((form) => !form.formCompleted)?.id,
  ':programId': (demo) => demo.Programs.findOne({ name: 'Primeros pasos' })?._id,
  ':groupId': (demo) => demo.CommunityGroups.findOne({ name: 'Club de fuerza' })?._id,
  ':workoutId': (demo) => demo.Workouts.findOne({ owner: coach(demo)._id })?._id,
  'invitationCollaborators:id': (demo) =>
    demo.Guests.findOne({ type: 'collaborator', enrolledAt: null })?._id,
  'openReceipt:id': (demo) => demo.Receipts.findOne({ owner: coach(demo)._id })?._id,
  'createEvent:type': () => 'session',
  'checkoutPay?product': (demo) => demo.SubscriptionPlans.findOne({ team: coach(demo)._id })?._id,
  'checkoutPayAddon?addon': (demo) => demo.Addons.findOne({ team: coach(demo)._id })?._id,
  ':refCode': (demo) => coach(demo).personalData.referralCode,
  'pexoAcademyDetail?courseId': () => 'zTtZmKWQCwQBnxTA1',
  ':subdomain': (demo) => coach(demo).personalData.subdomain,
}

/** A parameter without a value stays as it is written. */
export function addressOf({ name, path }: Page, demo: Readers): string {
  const filled = path.replace(
    /(:\w+)\??/g,
    (_, key: string) => (values[name + key] ?? values[key])?.(demo) ?? key,
  )
  const query = Object.entries(values)
    .filter(([key]) => key.startsWith(`${name}?`))
    .map(([key, value]) => `${key.slice(name.length + 1)}=${encodeURIComponent(value(demo) ?? '')}`)
  return query.length > 0 ? `${filled}?${query.join('&')}` : filled
}
