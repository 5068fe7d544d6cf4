/** Which of a client's questionnaires to list. Days are "YYYY-MM-DD", and belong to their range. */
export interface ClientFormsFilter {
  completed: boolean
  pending: boolean
  sendInitial: string | null
  sendEnd: string | null
  answerInitial: string | null
  answerEnd: string | null
}

interface SentForm {
  createdAt?: Date
  formCompleted?: boolean
  formCompletedDate?: Date
}

/** With both ranges set, lying in one of them is enough. `dayOf` tells a moment's day where the list is read. */
export function passesFormsFilter(
  form: SentForm,
  filter: ClientFormsFilter,
  dayOf: (moment: Date) => string,
): boolean {
  const { completed, pending, sendInitial, sendEnd, answerInitial, answerEnd } = filter
  if ((completed || pending) && !(form.formCompleted ? completed : pending)) return false
  if (!(sendInitial || sendEnd || answerInitial || answerEnd)) return true
  const within = (moment: Date | undefined, first: string | null, last: string | null) => {
    if (!moment || !(first || last)) return false
    const day = dayOf(moment)
    return day >= (first ?? day) && day <= (last ?? day)
  }
  const answeredAt = form.formCompleted ? form.formCompletedDate : undefined
  return within(form.createdAt, sendInitial, sendEnd) || within(answeredAt, answerInitial, answerEnd)
}

/** How many of the three groups are in use: state, sent and answered. */
export function formsFilterCount(filter: ClientFormsFilter): number {
  const { completed, pending, sendInitial, sendEnd, answerInitial, answerEnd } = filter
  return [completed || pending, sendInitial || sendEnd, answerInitial || answerEnd].filter(Boolean).length
}
