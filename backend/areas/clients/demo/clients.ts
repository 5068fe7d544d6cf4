import { formatDiacriticString, type ClientSubscriptionData } from '@/records'
import type { Demo } from '@backend/demo'

const plans = ['Entrenamiento online', 'Entrenamiento personal', 'Nutrición y hábitos', 'Grupo reducido']

type Situation = (demo: Demo) => Partial<ClientSubscriptionData>

/** Where a client can stand with his plan. */
const situations = {
  running: ({ day }) => ({ status: 'active', planActive: true, current_period_end: day(17) }),
  trial: ({ day }) => ({ status: 'trialing', planActive: true, current_period_end: day(6) }),
  notStarted: ({ day }) => ({ status: 'active', current_period_end: day(25) }),
  endsTomorrow: ({ day }) => ({
    status: 'active',
    planActive: true,
    cancel_at_period_end: true,
    current_period_end: day(1),
  }),
  endedYesterday: ({ day }) => ({
    status: 'canceled',
    cancel_at_period_end: true,
    current_period_end: day(-1),
    ended_at: day(-1),
  }),
  endedLongAgo: ({ day }) => ({ status: 'canceled', current_period_end: day(-64), ended_at: day(-64) }),
  paymentFailed: ({ day }) => ({ status: 'past_due', planActive: true, current_period_end: day(-3) }),
  paymentIncomplete: () => ({ status: 'incomplete' }),
  paymentExpired: () => ({ status: 'incomplete_expired' }),
  guest: () => ({ status: 'activeGuest', plan_name: 'Invitado' }),
  choosesPlan: () => ({ status: 'activeGuest', plan_name: 'Invitado', waitingForOfferedPlan: true }),
  notOpened: () => ({ status: 'activeGuest', plan_name: 'Añadido', pendingInvitation: true }),
} satisfies Record<string, Situation>

type Row = [
  name: string,
  surname: string,
  gender: 'female' | 'male',
  situation: keyof typeof situations,
  /** Letters of the team members who look after the client: c(oach), t(rainer), n(utritionist). */
  assigned?: string,
  ...tags: string[],
]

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

export function fillClients(demo: Demo): void {
  const { coach, trainer, nutritionist, rival } = demo.teams
  const north = { c: coach._id, t: trainer._id, n: nutritionist._id }
  const [eva, ...others] = active
  add(demo, north, 0, eva!, { email: 'eva@demo.test' })
  others.forEach((row, i) => add(demo, north, 1 + i, row))
  archived.forEach((row, i) => add(demo, north, 50 + i, row, { archivedAt: demo.day(-20 - 9 * i) }))
  leads.forEach((row, i) => add(demo, north, 60 + i, row, { status: 'lead' }))

  const harbour = { c: rival._id }
  add(demo, harbour, 70, ['Grace', 'Osei', 'female', 'running', '', 'powerlifting'], {
    email: 'rivalclient@demo.test',
  })
  add(demo, harbour, 71, ['Liam', 'Doyle', 'male', 'running'])
  add(demo, harbour, 72, ['Priya', 'Nair', 'female', 'trial'])
}

/** The ids of a team's members by their letters. */
type Team = { c: string } & Record<string, string>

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
  const plan = situations[situation](demo)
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
      plan_name: plans[place % plans.length],
      ...plan,
      ...(plan.status !== 'activeGuest' && {
        stripeSubscription: `sub_demo${place}`,
        stripeCustomer: `cus_demo${place}`,
      }),
      ...(place % 17 === 7 && { unreadPurchases: true }),
      ...(archivedAt && { archived: true, archivedAt }),
    },
  })
}
