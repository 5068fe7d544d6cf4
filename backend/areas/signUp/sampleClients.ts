/*
 * Gives a professional three made-up clients with past and coming tasks, and tells him which one
 * he can sign in as. `demoClients` adds each client first, since `plan` needs the client's id to
 * give him a nutrition plan, tasks and activity that suit the leader's services. The first
 * client's id is kept in `demoSteps` of the professional's record, where it both stops a second
 * run and leads `getIfHasClientDemoReal` to the client.
 */
import { comesFor, isActiveClient, withoutPlan, type Professional } from '@/records'
import { usualServices } from '@/records/clients/profile'
import type { SampleClient } from '@/records/dashboard'
import { taskDate, zoneOf, type NewTask, type TaskType } from '@/records/planning'
import { addExercise, type WorkoutItem } from '@/records/training'
import { languageOf, wordsIn } from '@/texts'
import { ownProfile, teamLeader } from '@backend/access'
import { addClient } from '@backend/areas/clients/joining/newClients'
import { reportTask } from '@backend/areas/dashboard/recentActivity/entries'
import { givePlan } from '@backend/areas/nutrition/clientPlans/giving'
import { addTasks, noteActivity } from '@backend/areas/planning/writing'
import { dayMs, method, query, type Context } from '@backend/engine'
import { samplePlan } from './samplePlan'

/**
 * Paired by position with `exercises` of each language in `words`: 'push-up' is at 1, as is
 * 'Flexiones'. A change of order here has to be made there too.
 */
const exercises = ['back-squat', 'push-up', 'glute-bridge'] as const

const words = {
  en: {
    workout: 'Full body',
    cardio: 'Easy run',
    objective: '30 minutes, at a pace at which you can talk.',
    exercises: ['Back squat', 'Push-up', 'Glute bridge'],
    check: 'Progress check',
    walk: 'Brisk walk',
    meals: 'A balanced day',
  },
  es: {
    workout: 'Cuerpo completo',
    cardio: 'Carrera suave',
    objective: '30 minutos, a un ritmo que te deje hablar.',
    exercises: ['Sentadilla trasera', 'Flexiones', 'Puente de glúteos'],
    check: 'Control de progreso',
    walk: 'Paseo a buen ritmo',
    meals: 'Un día equilibrado',
  },
  de: {
    workout: 'Ganzkörper',
    cardio: 'Lockerer Lauf',
    objective: '30 Minuten, in einem Tempo, bei dem du reden kannst.',
    exercises: ['Kniebeugen', 'Liegestütze', 'Beckenheben'],
    check: 'Fortschrittscheck',
    walk: 'Flotter Spaziergang',
    meals: 'Ein ausgewogener Tag',
  },
}

/** The sample clients, with their tasks in days from today. Together they fill every list of the home page. */
const samples = [
  { name: 'Alex', surname: 'Rivera', coming: [0, 2, 5], done: [-3, -1], missed: [-5] },
  { name: 'Nora', surname: 'Lind', coming: [1, 4], done: [-2], missed: [-6, -4] },
  { name: 'Sam', surname: 'Okafor', coming: [], done: [-4], missed: [-9] },
]

export const sampleClients = {
  /** Creates the sample clients once. If the professional deletes them, they don't come back. */
  demoClients: method({
    who: teamLeader,
    args: [ownProfile],
    run(context, professional) {
      if (professional.demoSteps?.sampleClientId) return
      const sampleClientId = addSampleClients(context, professional)
      context.store.Professionals.update(professional._id, { 'demoSteps.sampleClientId': sampleClientId })
    },
  }),

  /** The sample client as whom the professional can sign in. */
  getIfHasClientDemoReal: query({
    who: teamLeader,
    args: [ownProfile],
    run({ store }, { demoSteps }): SampleClient | null {
      const client = store.Clients.get(demoSteps?.sampleClientId)
      if (!client || !isActiveClient(client)) return null
      return { _id: client._id, personalData: { email: client.personalData.email } }
    },
  }),
}

/** Returns the id of the first sample client, whose login has the professional's password. */
function addSampleClients(context: Context, leader: Professional): string {
  const { store, backendOnly: hidden, newId } = context
  const ids = samples.map((sample) => {
    // Every professional gets an Alex, a Nora and a Sam, so part of a new id keeps their addresses
    // apart. The domain ending `.invalid` is reserved, so no real mailbox can have such an
    // address.
    const email = `${sample.name}.${newId().slice(0, 6)}@demo.invalid`.toLowerCase()
    const clientId = addClient(context, leader, {
      personalData: {
        name: sample.name,
        surname: `${sample.surname} [demo]`,
        email,
        services: usualServices(leader.personalData),
        demo: true,
      },
      subscriptionData: { plan_name: withoutPlan.guest, collaboratorId: [leader._id] },
      tags: [],
      lang: leader.preferences.settings?.language,
    })
    plan(context, leader, clientId, sample)
    return clientId
  })
  // The login refers to the leader's user by id. Only the first sample gets this, so the order of
  // `samples` decides whom he can sign in as.
  hidden.Logins.update(store.Clients.get(ids[0])!.userId!, { passwordOf: leader.userId })
  return ids[0]!
}

function plan(context: Context, leader: Professional, clientId: string, days: (typeof samples)[number]) {
  const language = languageOf(leader.preferences.settings?.language ?? context.language) ?? 'en'
  const said = wordsIn(language, words)
  const services = usualServices(leader.personalData)
  const trains = services.includes(comesFor.training)
  if (services.includes(comesFor.nutrition))
    givePlan(context, clientId, { ...samplePlan(said.meals, language), _id: context.newId() })
  // Day 0 is now and -3 is three times `dayMs` earlier. `taskDate` makes the date from that
  // moment, the leader's time zone and the type of task.
  const on = (day: number, type: TaskType = 'workout') => ({
    clientId,
    professionalId: leader._id,
    date: taskDate(zoneOf(leader), type, context.now.getTime() + day * dayMs),
  })
  const items = exercises
    .reduce<WorkoutItem[]>(
      (items, _id, at) => addExercise(items, { _id, name: said.exercises[at]! }, '60'),
      [],
    )
    .map((item) => ({ ...item, sets: 3, target: '10' }))
  const workout = (day: number): NewTask => ({
    ...on(day),
    type: 'workout',
    title: said.workout,
    workout: { name: said.workout, description: '', exercises: items },
  })
  const check = (day: number): NewTask => ({ ...on(day, 'bodyStats'), type: 'bodyStats', title: said.check })
  // Serves missed and done days alike, and only a day in `done` is completed and has a result. For
  // Alex, -3 and -1 are completed while -5 stays open.
  const run = (day: number): NewTask => ({
    ...on(day),
    type: 'cardio',
    title: trains ? said.cardio : said.walk,
    cardioText: said.objective,
    ...(days.done.includes(day) && {
      completed: true,
      resultCardio: { rpe: '5', target: { distance: '4.5' } },
    }),
  })
  // Alex gets six tasks: three coming ones on days 0, 2 and 5, and three runs on days -5, -3 and
  // -1. If the leader offers no training, the coming ones are progress checks instead of workouts.
  const tasks = addTasks(context, [
    ...days.coming.map(trains ? workout : check),
    ...[...days.missed, ...days.done].map(run),
  ])
  for (const task of tasks.filter(({ completed }) => completed)) {
    // Each completed task is reported with its own date as `now`. With the real time, a run of
    // three days ago would be noted as today's activity.
    const then = { ...context, now: task.date }
    noteActivity(then, clientId)
    reportTask(then, task)
  }
}
