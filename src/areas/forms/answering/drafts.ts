import type { Question } from '@/records/forms'
import { defineDrafts } from '@/shell/kit'
import { same } from '@/store'

/** By the place of the question, and not a list: two equal answers are two. */
type Answers = Record<number, string>

export const answersOf = (questions: Question[] = []): Answers => ({
  ...questions.map(({ answer = '' }) => answer),
})

export const answerDrafts = defineDrafts<Answers, { id?: string; asked: string[] }>('answersByPlace')

/**
 * Whether the client has entered more after sending these answers. Answers that she began here and has sent from another
 * device don't count.
 */
export function hasMoreToSend(id: string | undefined, questions: Question[] | undefined): boolean {
  const draft = answerDrafts.latest((place) => place.id === id)
  return same(draft?.base, answersOf(questions))
}
