import type { SignUpQuestions } from '@/records'
import type { LeadType } from '@/records/signUp'

interface SignUpStep {
  name: string
  title: string
  /** What is noted in the visitor's lead once he has reached this step. */
  lead: LeadType
  /** The professional's preference that turns the step on. Without one, it is always part of the form. */
  when?: keyof SignUpQuestions
}

const steps = [
  { name: 'account', title: 'singupform.ACCOUNT', lead: 'email' },
  { name: 'password', title: 'singupform.MULTI_ACCOUNT.PASSWORD', lead: 'email' },
  { name: 'gender', title: 'singupform.GENDER', lead: 'gender', when: 'askGender' },
  { name: 'objective', title: 'singupform.OBJECTIVE', lead: 'goal', when: 'askObjective' },
  { name: 'age', title: 'singupform.AGE', lead: 'birthday' },
  { name: 'weight', title: 'singupform.WEIGHT', lead: 'weight', when: 'askWeight' },
  { name: 'height', title: 'singupform.HEIGHT', lead: 'height', when: 'askHeight' },
  { name: 'q1', title: 'singupform.PAR-Q1', lead: 'PAR-Q', when: 'includePARQ' },
  { name: 'q2', title: 'singupform.PAR-Q2', lead: 'PAR-Q', when: 'includePARQ' },
  { name: 'q3', title: 'singupform.PAR-Q3', lead: 'PAR-Q', when: 'includePARQ' },
] as const satisfies SignUpStep[]

export type StepName = (typeof steps)[number]['name']

/** The step at which a returning visitor goes on. The one at which he left may have been turned off since. */
export function stepAfterReturn(left: StepName, questions: Partial<SignUpQuestions>): StepName {
  const asked = askedSteps(questions)
  const passed = steps.slice(
    0,
    steps.findIndex(({ name }) => name === left),
  )
  return (asked.find((step) => !passed.includes(step)) ?? asked.at(-1)!).name
}

export function askedSteps(questions: Partial<SignUpQuestions>) {
  // The step with the objectives has no button to go on, only the choices, so it needs at least one.
  const hasObjectives = Boolean(questions.objective1 || questions.objective2 || questions.objective3)
  const asks = { ...questions, askObjective: questions.askObjective && hasObjectives }
  return steps.filter(({ when }: SignUpStep) => !when || asks[when])
}
