import { formOfTask, formsOf, type SentForm } from '@/records/forms'
import type { TaskOf } from '@/records/planning'
import type { Context } from '@backend/engine'

type FormTask = TaskOf<'programForm'>

const copyFor = ({ store }: Context, task: FormTask) => formOfTask(store.Clients.get(task.clientId), task._id)

/** Puts the copy with this `id` among the client's or, without a `copy`, takes it out. */
export function keepCopy({ store }: Context, clientId: string, id: string, copy?: SentForm): void {
  const others = formsOf(store.Clients.get(clientId)).filter((other) => other.id !== id)
  store.Clients.update(clientId, { 'personalData.forms': copy ? [...others, copy] : others })
}

/**
 * Gives the client the task's questionnaire, once, however often it is called. If the task had another questionnaire
 * before, its unanswered copy is replaced.
 */
export function deliverForm(context: Context, task: FormTask): SentForm | undefined {
  const before = copyFor(context, task)
  if (before?.formCompleted || before?._id === task.formId) return before
  const form = context.store.Forms.get(task.formId)
  if (!form || task.completed) return undefined
  const { _id, name, automatic = false, questions } = form
  const copy = {
    id: context.newId(),
    _id,
    name,
    automatic,
    questions,
    createdAt: context.now,
    formCompleted: false,
    calEvId: task._id,
  }
  keepCopy(context, task.clientId, before?.id ?? copy.id, copy)
  return copy
}

/** A questionnaire that the client has answered stays. */
export function takeFormBack(context: Context, task: FormTask): void {
  const copy = copyFor(context, task)
  if (copy && !copy.formCompleted) keepCopy(context, task.clientId, copy.id)
}
