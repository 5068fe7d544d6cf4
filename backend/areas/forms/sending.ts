/*
 * Puts questionnaires before clients as planning tasks and takes them back. The paths that hand
 * one over end in deliverForm, and the task they pass has first gone through formTaskOf, which
 * refuses a wrong type or client. The two edit methods change no date or questionnaire of a task:
 * they act on the stored task, so the change has to be stored before they are called.
 */
import { refuse, type Client } from '@/records'
import { formOfTask, formsOf, taskIdOf, type Form } from '@/records/forms'
import { formTaskTitle } from '@/records/forms/taskTitle'
import { dayIn, dayMeant, taskDate, type CalendarEvent, type TaskOf } from '@/records/planning'
import { libraryItem, ownClient, staff } from '@backend/access'
import { ownTask, sentTask } from '@backend/areas/planning/access'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import { deliverForm, keepCopy, takeFormBack } from '@backend/areas/planning/formCopies'
import { addTask, removeTasks } from '@backend/areas/planning/writing'
import { is, method, type Context } from '@backend/engine'

/**
 * Client and task arrive as separate arguments, so the pair is compared here; the result also has
 * the narrower type that deliverForm is given.
 */
function formTaskOf(client: Client, task: CalendarEvent): TaskOf<'programForm'> {
  return task.type === 'programForm' && task.clientId === client._id ? task : refuse('invalid-argument')
}

/** Sends a questionnaire to a client at once, as a task of today. */
export function sendForm(context: Context, client: Client, form: Form, professionalId: string): void {
  const task = addTask(context, {
    type: 'programForm',
    clientId: client._id,
    professionalId,
    formId: form._id,
    title: formTaskTitle(context.language),
    date: taskDate(zoneOfClient(context.store, client._id), 'programForm', context.now),
  })
  deliverForm(context, formTaskOf(client, task))
}

export function sendAutomaticForms(context: Context, client: Client): void {
  // The team's id serves as the professional of the new tasks too, whoever caused the call.
  const team = client.subscriptionData.professionalId
  const automatic = context.store.Forms.find({ team, removed: false, automatic: true })
  for (const form of automatic) sendForm(context, client, form, team)
}

export const sending = {
  sendInitialForm: method({
    who: staff,
    args: [ownClient, is.object({ _id: libraryItem('Forms'), calEvId: is.optional(ownTask) })],
    run(context, client, { _id: form, calEvId: placed }) {
      if (!placed) return sendForm(context, client, form, context.professional._id)
      const task = formTaskOf(client, placed)
      // The questionnaire sent along must be the one that the stored task names, or nothing is
      // delivered.
      if (task.formId !== form._id) refuse('invalid-argument')
      deliverForm(context, task)
    },
  }),

  /** Called after a task has got another questionnaire. */
  editFormFromCalEvent: method({
    who: staff,
    args: [ownClient, is.ignored<object>(), ownTask],
    run(context, client, _sent, task) {
      // Without a copy for this task the client has nothing to replace, so nothing is delivered
      // yet.
      if (formOfTask(client, task._id)) deliverForm(context, formTaskOf(client, task))
    },
  }),

  /** Called after a task was moved. Its stored date decides whether the client has the questionnaire already. */
  editFormFromCalEventDate: method({
    who: staff,
    args: [ownClient, sentTask, is.ignored<true | null>()],
    run(context, client, moved) {
      const task = formTaskOf(client, moved)
      const zone = zoneOfClient(context.store, client._id)
      // Days are compared, not times: a task meant for today is delivered even if its hour is
      // still to come, and one for tomorrow is taken back.
      if (dayMeant(zone, task.date) > dayIn(zone, context.now)) takeFormBack(context, task)
      else deliverForm(context, task)
    },
  }),

  /**
   * Deletes a client's questionnaire. If he has not answered it, its task is removed too, since he could no longer
   * complete it.
   */
  deleteClientForm: method({
    who: staff,
    args: [is.object({ id: is.id, clientId: ownClient })],
    run(context, { id, clientId: client }) {
      const copy = formsOf(client).find((form) => form.id === id) ?? refuse('not-found')
      keepCopy(context, client._id, id)
      // The task may be gone already; a completed one stays as it is.
      const task = context.store.CalEvents.get(taskIdOf(copy))
      if (task && !task.completed) removeTasks(context, [task])
    },
  }),
}
