import type { Client } from '@/records'
import type { AssignedItem, AssignedType } from '@/records/assigning'
import { clientSees } from '@/records/forms'
import { formTaskTitle } from '@/records/forms/taskTitle'
import { plansOf } from '@/records/nutrition'
import {
  dayIn,
  dayMeant,
  daysOn,
  readIn,
  type AnyTask,
  type NutritionCalendarEvent,
  type PlannedContent,
} from '@/records/planning'
import { inLanguage } from '@/records/library'
import type { Selector } from '@/store'
import { languageOf } from '@/texts'
import { giveDocument, takeDocument } from '@backend/areas/forms/documentAccess'
import { takePlan } from '@backend/areas/nutrition/clientPlans/giving'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import { addNutritionDays } from '@backend/areas/planning/nutritionDays'
import { addTasks } from '@backend/areas/planning/writing'
import type { Context, ReadContext } from '@backend/engine'
import { assignmentFrom, endAssignments, placeProgram, runningAssignments } from './programs'
import { archivingsAhead, dayOfPlan, standingTasks, takeAway } from './tasks'

/** How something from the library is assigned to clients. */
export interface Order {
  zone: string
  /** The days, each as its noon: one, those of a series, or none. */
  dates: Date[]
  /** The member of the team who assigns it, and his language. */
  by: string
  language?: string
  series?: Pick<NutritionCalendarEvent, 'repeatNutrition' | 'daysRepeat'>
}

/** The day from which something is taken off the calendars, by its midnight and its noon. */
export interface From {
  midnight: Date
  noon: Date
}

export interface Handling<Item = AssignedItem> {
  give(context: Context, item: Item, clients: Client[], order: Order): void
  /** Whether there is anything to take back. */
  holds(context: ReadContext, item: Item, client: Client, from: From): boolean
  take(context: Context, item: Item, client: Client, from: From): void
}

/**
 * The client's open tasks from a day on. The professional may have planned a task in another time zone, so for tasks
 * near that midnight `readIn` works out on which day they are for the client.
 */
function openTasks(context: ReadContext, client: Client, { midnight }: From, which: Selector) {
  const zone = zoneOfClient(context.store, client._id)
  const open = { clientId: client._id, date: { $gte: daysOn(midnight, -1) }, completed: false, ...which }
  return standingTasks(context, open).filter(
    (task) => task.date >= daysOn(midnight, 1) || readIn(zone, task).date >= midnight,
  )
}

const eachDay = (clients: Client[], { dates, by }: Order) =>
  clients.flatMap(({ _id }) => dates.map((date) => ({ clientId: _id, professionalId: by, date })))

/** For a kind of which each client gets one task a day. `field` is the task's field that holds the item's id. */
function asTask<Item extends { _id: string }>(
  field: string,
  contentOf: (item: Item, order: Order, now: Date) => PlannedContent,
): Handling<Item> {
  return {
    give(context, item, clients, order) {
      const content = contentOf(item, order, context.now)
      addTasks(
        context,
        eachDay(clients, order).map((day) => ({ ...day, ...content })),
      )
    },
    holds: (context, { _id }, client, from) => openTasks(context, client, from, { [field]: _id }).length > 0,
    take: (context, { _id }, client, from) =>
      takeAway(context, openTasks(context, client, from, { [field]: _id })),
  }
}

const handling: { [Type in AssignedType]: Handling<AssignedItem<Type>> } = {
  workout: asTask('workout._id', (workout) => ({ type: 'workout', title: workout.name, workout })),

  cardio: asTask('cardioLibraryId', ({ _id, name, image }, { language }) => ({
    type: 'cardio',
    title: inLanguage(name, languageOf(language) ?? 'en'),
    cardioLibraryId: _id,
    cardioText: '',
    image,
  })),

  programForm: asTask('formId', ({ _id }, { language, zone, dates }, now) => ({
    type: 'programForm',
    title: formTaskTitle(language),
    formId: _id,
    ...(dayMeant(zone, dates[0]!) === dayIn(zone, now) && { insertToday: true }),
  })),

  program: {
    give(context, { _id }, clients, { zone, dates, by }) {
      placeProgram(
        context,
        _id,
        clients.map((client) => client._id),
        dayIn(zone, dates[0]!),
        by,
      )
    },
    holds: (context, { _id }, client, from) =>
      runningAssignments(client, _id, from.noon).length > 0 ||
      archivingsAhead(context, client._id, _id).length > 0 ||
      openTasks(context, client, from, { programOrigin: _id }).length > 0,
    /**
     * If an assignment begins on that day, only that one is meant: the client may be in the middle of another. Otherwise
     * all assignments end on that day.
     */
    take(context, { _id }, client, from) {
      const zone = zoneOfClient(context.store, client._id)
      const only = assignmentFrom(zone, client, _id, dayIn(zone, from.noon))
      const isMeant = (task: AnyTask) => !only || task.idClientProgram === only.idClientProgram
      takeAway(context, openTasks(context, client, from, { programOrigin: _id }).filter(isMeant))
      takeAway(context, archivingsAhead(context, client._id, _id).filter(isMeant))
      endAssignments(context, client, only ? [only] : runningAssignments(client, _id, from.noon), from.noon)
    },
  },

  nutritionPlan: {
    give(context, plan, clients, order) {
      for (const client of clients) {
        const content = { ...dayOfPlan(context, client._id, plan), ...order.series }
        addNutritionDays(
          context,
          eachDay([client], order).map((day) => ({ ...day, ...content })),
        )
      }
    },
    /** A copy that lacks food stays: the next one would bring that food back. */
    holds: (_context, { _id }, client) => plansOf(client).some((plan) => plan._id === _id && !plan.lacksFood),
    take: (context, { _id }, client) => takePlan(context, client._id, _id),
  },

  document: {
    give(context, document, clients) {
      for (const client of clients) giveDocument(context, document, client)
    },
    holds: (_context, document, client) => clientSees(client, document),
    take: (context, document, client) => takeDocument(context, document, client),
  },
}

export const handlingOf = (type: AssignedType) => handling[type] as Handling
