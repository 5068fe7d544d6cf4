import type { Professional } from '../people'

export interface Step {
  /** Under which it is recorded as done. Steps of different professions may share it. */
  id: string
  /** Chooses its texts, its tutorial and its tour. */
  name: string
  /** Its texts are the same for all professions. */
  generic?: boolean
  /** "sendMailDemo", "goToApp", or the path of a page without its first slash. */
  buttonAction: string
}

export interface OwnStep extends Step {
  completed: boolean
  /** Only the step that leads to the sample client has these two. */
  clientMail?: string
  clientId?: string
}

export interface SampleClient {
  _id: string
  personalData: { email: string }
}

const own = (name: string, id: string, buttonAction: string): Step => ({ name, id, buttonAction })
const generic = (...step: Parameters<typeof own>): Step => ({ ...own(...step), generic: true })

const clientList = 'clientes/listado'
const payments = generic('paymentsCard', 'viewPayments', 'pagos')
const voucherBookings = own('sessionbonusBookingsCard', 'addSessionBonus', clientList)

/** Everybody begins with a client, and ends with the phone app. */
const stepsAround = (...steps: Step[]) => [
  generic('addClientCard', 'addClient', clientList),
  ...steps,
  generic('downloadApp', 'downloadApp', 'goToApp'),
]

const trainers = stepsAround(
  own('clientPlanCard', 'addClientPlan', clientList),
  own('agendaCard', 'viewAgenda', 'agenda'),
  own('createShop', 'createShop', clientList),
)
const instructors = stepsAround(
  own('sessionsCard', 'addSession', 'agenda'),
  voucherBookings,
  own('addContentCard', 'addVideo', 'libreria/sesiones-en-video'),
  payments,
)

export const verticalCards: Record<string, Step[]> = {
  ptindividual: trainers,
  pt_nutri: trainers,
  nutritionist: stepsAround(
    own('clientNutriCard', 'addNutri', 'libreria/nutricion'),
    own('clientGoalCard', 'addMetric', clientList),
    own('recipesCard', 'addRecipes', 'libreria/recetas'),
    payments,
  ),
  crosstraining: stepsAround(
    own('workoutCard', 'addWorkout', 'libreria/workouts'),
    own('startCommunity', 'addGroup', 'clientes/grupos'),
    own('sessionbonusCard', 'addSessionBonus', 'agenda'),
    payments,
  ),
  pilatesinstructor: instructors,
  yogainstructor: instructors,
  physiotherapist: stepsAround(
    own('sessionsCardPhysio', 'addSession', 'agenda'),
    own('appointmentsCard', 'addAppointment', 'appointments'),
    voucherBookings,
    own('clientPlanningCard', 'addClientPlan', clientList),
    payments,
  ),
  fitnesscenter: stepsAround(
    own('sessionsCardCenters', 'addSession', 'agenda'),
    own('addColsCard', 'addCol', 'equipo'),
    own('sessionMetricsCard', 'viewSessionMetrics', 'sessions'),
    payments,
  ),
}

/** Takes the first place while there is a sample client. */
export const inviteDemoClient = generic('inviteDemoClient', 'inviteDemo', 'sendMailDemo')

type Learner = Pick<Professional, 'demoSteps'> & { personalData: { mode?: string } }

export function verticalOf({ personalData: { mode } }: Learner): string {
  if (!mode || mode === 'Other Audience' || mode === 'Student') return 'pt_nutri'
  return mode.replace(/\s/g, '').toLowerCase()
}

export const hasDoneStep = ({ demoSteps }: Pick<Learner, 'demoSteps'> = {}, id: string) =>
  Boolean(demoSteps?.verticalSteps?.some(({ name, completed }) => name === id && completed))

/** None for a profession that has no list. */
export function stepsOf(professional: Learner, sample?: SampleClient | null): OwnStep[] {
  const vertical = verticalOf(professional)
  const steps = Object.hasOwn(verticalCards, vertical) ? verticalCards[vertical]! : []
  const first = sample && { ...inviteDemoClient, clientMail: sample.personalData.email, clientId: sample._id }
  return steps
    .map((step, place) => (place === 0 && first) || step)
    .map((step) => ({ ...step, completed: hasDoneStep(professional, step.id) }))
}
