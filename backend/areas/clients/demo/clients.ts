/*
 * Fills the demo with the clients of two teams and tells the sales which of them pay for a plan.
 * Each row gives what matters to the story, and the rest is computed from the client's place, a
 * number that must be the same in fillClients and payingClients. Clients are entered without a
 * paid plan at first. payingClients looks them up by name, so fillClients has to run before it.
 */
import { formatDiacriticString, withoutPlan, type ClientSubscriptionData } from '@/records'
import type { PlanStory } from '@backend/areas/checkout/demo/stories'
import type { Demo } from '@backend/demo'

/** Those who have no plan. The others get theirs by the demo's sales. */
const guests = {
  guest: {},
  choosesPlan: { waitingForOfferedPlan: true },
  notOpened: { plan_name: withoutPlan.added, pendingInvitation: true },
} satisfies Record<string, Partial<ClientSubscriptionData>>

type Row = [
  name: string,
  surname: string,
  gender: 'female' | 'male',
  situation: keyof typeof guests | PlanStory,
  /** Letters of the team members who look after the client: c(oach), t(rainer), n(utritionist). */
  assigned?: string,
  ...tags: string[],
]

/**
 * The position in this list is the client's place, from which age, phone and dates follow, so a
 * row put in the middle changes everyone after it. Eva has to stay first, because the first row
 * gets the fixed email. Places up to 49 are free for this list, as the archived begin at 50.
 */
const active: Row[] = [
  ['Eva', 'Romero', 'female', 'running', 'ct', 'fuerza', 'vip'],
  ['José', 'Navarro', 'male', 'running', 't', 'running'],
  ['Lucía', 'Fernández', 'female', 'endedYesterday', 'c', 'online'],
  ['Emma', 'Clarke', 'female', 'endsTomorrow', 'c', 'online', 'running'],
  ['Jonas', 'Weber', 'male', 'paymentFailed', 't', 'fuerza'],
  ['Carmen', 'Ortega', 'female', 'running', 'n', 'espalda sana'],
  ['Oliver', 'Hughes', 'male', 'trial', 't', 'online'],
  ['Núria', 'Puig', 'female', 'running', 'cn', 'postparto'],
  ['Álvaro', 'Castillo', 'male', 'choosesPlan'],
  ['Hannah', 'Schröder', 'female', 'notOpened'],
  ['Pablo', 'Medina', 'male', 'running', 't', 'fuerza', 'reto 90 días'],
  ['Charlotte', 'Bennett', 'female', 'running', 'c', 'vip'],
  ['Iker', 'Etxeberria', 'male', 'notStarted'],
  ['Marlene', 'König', 'female', 'running', 'n', 'grupo mañanas'],
  ['Sergio', 'Molina', 'male', 'guest', '', 'grupo mañanas'],
  ['Ainhoa', 'Garmendia', 'female', 'running', 't', 'running', 'reto 90 días'],
  ['George', 'Whitfield', 'male', 'paymentIncomplete'],
  ['Paula', 'Serrano', 'female', 'running', 'c', 'postparto', 'espalda sana'],
  ['Felix', 'Hoffmann', 'male', 'running', 't', 'fuerza', 'online'],
  ['Rocío', 'Delgado', 'female', 'notOpened', 'n'],
  ['Hugo', 'Peña', 'male', 'running', 'c', 'fuerza'],
  ['Sophie', 'Turner', 'female', 'running', 'n', 'online'],
  ['Matthias', 'Bauer', 'male', 'endedLongAgo'],
  ['Irene', 'Vidal', 'female', 'running', 'ct', 'reto 90 días'],
  ['Adrián', 'Cano', 'male', 'trial', 't', 'running'],
  ['Leonie', 'Fischer', 'female', 'running', 'c', 'grupo mañanas'],
  ['Tomás', 'Guerrero', 'male', 'running', 'n', 'espalda sana'],
  ['Amelia', 'Foster', 'female', 'paymentExpired'],
  ['Marcos', 'Ibáñez', 'male', 'running', 't', 'fuerza'],
  ['Greta', 'Lindner', 'female', 'running', 'c', 'vip', 'online'],
  ['Javier', 'Prieto', 'male', 'guest'],
  ['Begoña', 'Arce', 'female', 'running', 'n', 'grupo mañanas', 'espalda sana'],
  ['Thomas', 'Reed', 'male', 'running', 't', 'running'],
  ['Alba', 'Rivas', 'female', 'notStarted', 'c', 'postparto'],
  ['Moritz', 'Krüger', 'male', 'running', 't', 'fuerza', 'reto 90 días'],
  ['Noelia', 'Santana', 'female', 'choosesPlan', 'c'],
  ['Raúl', 'Esteban', 'male', 'running', 'c', 'grupo mañanas'],
  ['Isabel', 'Quintana', 'female', 'running', 'n'],
  ['Ben', 'Atkinson', 'male', 'running', 't', 'online'],
  ['Claudia', 'Neumann', 'female', 'running', 'c', 'running', 'vip'],
  ['Íñigo', 'Zabala', 'male', 'running', '', 'fuerza'],
]
const archived: Row[] = [
  ['Mónica', 'Lozano', 'female', 'endedLongAgo', 'c', 'online'],
  ['Stefan', 'Vogel', 'male', 'endedLongAgo', 't'],
  ['Grace', 'Morrison', 'female', 'endedLongAgo'],
  ['Rubén', 'Campos', 'male', 'guest', 'n', 'running'],
  ['Katharina', 'Busch', 'female', 'endedLongAgo', 'c'],
]
const leads: Row[] = [
  ['Olga', 'Benítez', 'female', 'notOpened'],
  ['Dennis', 'Hartmann', 'male', 'notOpened'],
  ['Victoria', 'Sanz', 'female', 'notOpened'],
]

const harbourClients: Row[] = [
  ['Grace', 'Osei', 'female', 'running', '', 'powerlifting'],
  ['Liam', 'Doyle', 'male', 'running'],
  ['Priya', 'Nair', 'female', 'trial'],
]

export function fillClients(demo: Demo): void {
  const { coach, trainer, nutritionist, rival } = demo.teams
  // The letters in a row are looked up here; one that is missing would put undefined among the
  // collaborators.
  const north = { c: coach._id, t: trainer._id, n: nutritionist._id }
  const [eva, ...others] = active
  add(demo, north, 0, eva!, { email: 'eva@demo.test' })
  others.forEach((row, i) => add(demo, north, 1 + i, row))
  // Archived at intervals of nine days, from 20 days ago for the first to 56 for the fifth. That
  // is after they came, which is at least 30 days ago by the reckoning in add and over a year for
  // these places.
  archived.forEach((row, i) => add(demo, north, 50 + i, row, { archivedAt: demo.day(-20 - 9 * i) }))
  leads.forEach((row, i) => add(demo, north, 60 + i, row, { status: 'lead' }))

  // This team has the letter c alone, so its rows name no collaborators.
  const harbour = { c: rival._id }
  harbourClients.forEach((row, i) =>
    add(demo, harbour, 70 + i, row, i === 0 ? { email: 'rivalclient@demo.test' } : {}),
  )
}

/** Who pays for a plan, and how that has gone. */
export function payingClients({ store }: Demo) {
  // The first places repeat those used in fillClients, and have to change along with them.
  const placed = (rows: Row[], first: number) => rows.map((row, i) => ({ row, place: first + i }))
  // Leads are not needed here, as their situation is one without a plan. Whatever is not a key of
  // guests must be a plan story, which makes the cast below hold. The lookup takes name and
  // surname together because there are two clients called Grace.
  return [...placed(active, 0), ...placed(archived, 50), ...placed(harbourClients, 70)]
    .filter(({ row }) => !(row[3] in guests))
    .map(({ row: [name, surname, , story], place }) => ({
      client: store.Clients.findOne({ 'personalData.name': name, 'personalData.surname': surname })!,
      story: story as PlanStory,
      place,
    }))
}

/** The ids of a team's members by their letters. */
type Team = { c: string } & Record<string, string>

/**
 * Creates the account and the client record for one row. Everything derived is plain arithmetic on
 * the place, without chance, so the same row at the same place gets the same details again.
 */
function add(
  demo: Demo,
  team: Team,
  /** What nobody has written down follows from it: age, phone, plan. */
  place: number,
  [name, surname, gender, situation, assigned = '', ...tags]: Row,
  { email, status, archivedAt }: { email?: string; status?: string; archivedAt?: Date } = {},
): void {
  const { store, newId, day, account } = demo
  const isNew = situation === 'notOpened'
  // For place 0 the birthdate is 17 May 1991: 1962 + 29, month index 4, day 1 + 16. Years run from
  // 1962 to 2003, and days stop at 28 so that they exist in every month. The phone's last six
  // digits are 200000 at place 0 and 207919 at place 1; they stay distinct and six long up to
  // place 101.
  const personalData = {
    name,
    surname,
    email: email ?? formatDiacriticString(`${name}.${surname}@demo.test`).toLowerCase(),
    gender,
    phone: `+34600${String(200_000 + 7_919 * place).slice(0, 6)}`,
    birthdate: new Date(
      Date.UTC(1962 + ((29 + place * 11) % 42), (4 + place * 5) % 12, 1 + ((16 + place * 7) % 28)),
    ),
    services: place % 3 === 0 ? ['Entrenamiento', 'Nutrición'] : ['Entrenamiento'],
  }
  // Those who haven't opened their invitation came 2 to 6 days ago, the others 30 to 729; place 0
  // gives 210. For a plan story the lookup in guests finds nothing and spreads nothing, so the
  // client stays an active guest here. Unread purchases fall to places 7 and 24, Núria and Adrián.
  store.Clients.insert({
    _id: newId(),
    userId: account(personalData, 'client'),
    createdAt: day(isNew ? -2 - (place % 5) : -30 - ((180 + place * 47) % 700)),
    ...(status && { status }),
    tags,
    personalData,
    subscriptionData: {
      professionalId: team.c,
      collaboratorId: Array.from(assigned, (letter) => team[letter]!),
      status: 'activeGuest',
      plan_name: withoutPlan.guest,
      ...guests[situation as keyof typeof guests],
      ...(place % 17 === 7 && { unreadPurchases: true }),
      ...(archivedAt && { archived: true, archivedAt }),
    },
  })
}
