import type { Question } from '@/records/forms'
import { defineDrafts } from '@/shell/kit'
import { merged, same } from '@/store'

/** By the place of the question, and not a list: two equal answers are two. */
type Answers = Record<number, string>

export const answersOf = (questions: Question[] = []): Answers => ({
  ...questions.map(({ answer = '' }) => answer),
})

export const answerDrafts = defineDrafts<Answers, ReturnType<typeof placeOf>>('answersByPlace')

/** Under which the answers are kept. The initial questionnaire has no id. */
export const placeOf = (id: string | undefined, questions: Question[] = []) => ({
  id,
  asked: questions.map(({ question }) => question),
})

/**
 * Whether the client has entered more than these answers, which she has sent. Other answers that she began here before
 * she sent these from another device don't count.
 */
export function hasMoreToSend(id: string | undefined, questions: Question[] | undefined): boolean {
  const draft = answerDrafts.latest((place) => same(place, placeOf(id, questions)))
  if (!draft) return false
  const sent = answersOf(questions)
  const { value, clashes } = merged(draft.base ?? sent, draft.value, sent)
  return clashes.length === 0 && !same(value, sent)
}
