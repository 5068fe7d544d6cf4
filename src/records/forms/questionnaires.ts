import { mayEditItem, type ItemRight, type LibraryItem } from '../library'
import type { Client } from '../people'
import { mayAddForms } from '../settings/rights'

export const FORM_LIMITS = { name: 200, question: 2000, questions: 200, answer: 20_000 }

export interface Question {
  question: string
  /** Only in a client's copy, once the client has answered. */
  answer?: string
}

/** A questionnaire of the library. */
export interface Form extends LibraryItem {
  name: string
  questions: Question[]
  /** Goes to every new client. */
  automatic?: boolean
}

/** A client's own copy of a questionnaire, which later changes in the library leave alone. */
export interface SentForm extends Pick<Form, '_id' | 'name' | 'questions' | 'automatic'> {
  /** The id of this copy. `_id` is the questionnaire's, which a client may get many times. */
  id: string
  createdAt?: Date
  formCompleted: boolean
  formCompletedDate?: Date
  /** The task that shows it on the client's calendar. Older copies hold the task's record. */
  calEvId?: string | { _id: string }
}

/** Who may edit or delete a questionnaire. */
export const mayEditForm: ItemRight = (caller, form, leader) =>
  mayAddForms(caller, leader) && mayEditItem(caller, form, leader)

/** A question is one line. */
export const tidyQuestion = (typed: string) => typed.replace(/\s+/g, ' ').trim()

export const formsOf = (client: Client | undefined): SentForm[] => client?.personalData?.forms ?? []

export const taskIdOf = ({ calEvId }: Pick<SentForm, 'calEvId'>) =>
  typeof calEvId === 'object' ? calEvId._id : calEvId

export const formOfTask = (client: Client | undefined, taskId: string) =>
  formsOf(client).find((form) => taskIdOf(form) === taskId)

/** Answers go by position; the questions stay as they were asked. */
export function answered(asked: Question[], given: Partial<Question>[]): Question[] {
  return asked.map(({ question }, place) => ({ question, answer: given[place]?.answer ?? '' }))
}

/** Before this day the moment of sending was not kept reliably. */
const sendingKeptSince = new Date('2023-06-01T00:00Z')

export function getSendedDate({ createdAt, formCompletedDate }: SentForm): Date | undefined {
  return createdAt && createdAt < sendingKeptSince ? formCompletedDate : createdAt
}

const timeOf = (moment: Date | undefined) => moment?.getTime() ?? 0

/** With the order 1 the newest come first, the names from A to Z, and the answered before the open. */
export function sortedForms(forms: SentForm[], column: string, order: number): SentForm[] {
  if (column === 'name') return forms.toSorted((a, b) => a.name.localeCompare(b.name) * order)
  if (column === 'createdAt')
    return forms.toSorted((a, b) => (timeOf(b.createdAt) - timeOf(a.createdAt)) * order)
  return forms.toSorted(
    (a, b) =>
      (Number(b.formCompleted) - Number(a.formCompleted)) * order ||
      timeOf(b.formCompletedDate) - timeOf(a.formCompletedDate),
  )
}
