/*
 * Stores the answers that a client sends, either to a questionnaire or to the initial form. A
 * questionnaire's copy is looked up in the client's record or, if it isn't there, delivered now
 * from its calendar task. The answers go into that copy, the first completion is entered among the
 * recent tasks, and the calendar task is completed. The initial form has no task, so its answers
 * go straight into the client's record.
 */
import { refuse, type Client } from '@/records'
import { answered, FORM_LIMITS as most, formsOf, taskIdOf, type Question } from '@/records/forms'
import { answersTo } from '@/records/recorded'
import { ownClient, theClient } from '@backend/access'
import { insertRecentTask } from '@backend/areas/dashboard/recentActivity/entries'
import { deliverForm, keepCopy } from '@backend/areas/planning/formCopies'
import { completeTask } from '@backend/areas/planning/writing'
import { is, method, type Context } from '@backend/engine'

const answers = is.list(
  is.object({ question: is.optional(is.text(most.question)), answer: is.optional(is.text(most.answer)) }),
  most.questions,
)

const sentCopy = is.object({
  id: is.optional(is.id),
  _id: is.optional(is.id),
  calEvId: is.optional(is.either([is.id, is.object({ _id: is.id })])),
  questions: answers,
})

function formTask({ store }: Context, client: Client, id: string | undefined) {
  const task = store.CalEvents.get(id)
  // The id may come from what the client sent, so the task counts only if it is a questionnaire's,
  // belongs to him and is not removed.
  return task?.type === 'programForm' && task.clientId === client._id && !task.removed ? task : undefined
}

/**
 * The client's copy was replaced while he was writing, maybe by one with other questions. So each answer is assigned
 * to the question that the client has read.
 */
function placedAnew(asked: Question[], sent: Partial<Question>[]): Partial<Question>[] {
  const { answers, unplanned } = answersTo(asked, sent, ({ question = '' }) => [question])
  // A blank answer to a question that is gone is dropped, but one with text would be lost, so the
  // whole sending is refused.
  if (unplanned.some(({ answer }) => answer?.trim())) refuse('form-withdrawn')
  return asked.map((one) => ({ answer: answers.get(one)?.answer }))
}

export const answering = {
  sendCompletedForm: method({
    who: theClient,
    args: [ownClient, sentCopy],
    run(context, client, sent) {
      const known = formsOf(client).find(({ id }) => id === sent.id)
      const task = formTask(context, client, taskIdOf(known ?? sent))
      const copy = known ?? (task && deliverForm(context, task))
      // The task may have got another questionnaire while the client was writing.
      if (!copy || copy._id !== (sent._id ?? copy._id)) return refuse('form-withdrawn')
      if (copy.formCompleted) context.refuseIfChangedSince(client)
      // Answers to a copy that is still there are placed by position: a first answer lands under
      // the copy's first question, whatever question text was sent with it.
      const given = known ? sent.questions : placedAnew(copy.questions, sent.questions)
      keepCopy(context, client._id, copy.id, {
        ...copy,
        questions: answered(copy.questions, given),
        formCompleted: true,
        formCompletedDate: context.now,
      })
      // Told first, by the questionnaire's name: all such tasks have the same title.
      if (!copy.formCompleted)
        insertRecentTask(context, {
          clientId: client._id,
          type: 'completedForm',
          text: copy.name,
          calEventId: task?._id,
        })
      if (task) completeTask(context, task, {})
    },
  }),

  sendCompletedInitialForm: method({
    who: theClient,
    args: [ownClient, answers],
    run(context, client, given) {
      const { store, now } = context
      const { _id, personalData } = client
      if (personalData.initialFormCompleted) context.refuseIfChangedSince(client)
      // Without an initial form, `refuse` throws while the new values are put together, so nothing
      // is written.
      store.Clients.update(_id, {
        'personalData.initialForm': answered(personalData.initialForm ?? refuse('form-withdrawn'), given),
        'personalData.initialFormCompleted': true,
        'personalData.initialFormCompletedDate': now,
      })
      if (!personalData.initialFormCompleted)
        insertRecentTask(context, { clientId: _id, type: 'completedForm', text: '' })
    },
  }),
}
