import { reactive, ref, watch } from 'vue'
import { preferencesOf, type Professional } from '@/records'
import type { Offer, Prefilled } from '@/records/signUp'
import { currentUser } from '@/shell/live'
import { keptSignUp } from '../newAccount'
import { answersOf, unitsOf, type Answers } from './answers'
import { stepAfterReturn, type StepName } from './askedSteps'
import type { SignUpLink } from './link'
import { unfinished, unfinishedFor, type Unfinished } from './unfinished'

export interface Opening {
  professional: Professional
  link: SignUpLink
  plan?: Offer
  addon?: Offer
  prefilled?: Prefilled
}

/** The visitor's answers and current step, restored if he has begun this form before. */
export function useAnswers({ professional, link, prefilled }: Opening) {
  const { _id } = professional
  const { metrics, signUpQuestions } = preferencesOf(professional)
  /** Set if the visitor already has a login, but no record yet: he is asked for neither an address nor a password. */
  const newcomer = currentUser()
  const hisAddress = newcomer?.emails[0]?.address
  // The answers stored on this device may be another person's. Those of this login are kept by the backend.
  if (hisAddress && unfinished.value?.answers.email !== hisAddress)
    unfinished.value = keptSignUp<Unfinished>() ?? null
  let left = unfinishedFor(_id, link.email)
  const units = left?.units ?? unitsOf(metrics.imperialSystem)
  const mayHavePaid = left?.isPaying
  const step = ref<StepName>('account')
  const goOn = () => {
    if (left && left.step !== 'password') step.value = stepAfterReturn(left.step, signUpQuestions)
  }
  if (newcomer) goOn()
  const answers = reactive<Answers>({
    name: link.name,
    surname: link.surname,
    email: link.email ?? '',
    terms: false,
    password: '',
    birthdate: '',
    parQ: [],
    ...(prefilled && answersOf(prefilled, units)),
    ...left?.answers,
    ...(hisAddress && { email: hisAddress }),
  })

  /** Stores nothing until the visitor has accepted the terms. */
  watch([answers, step], () => {
    const { password: _, ...kept } = answers
    const isBegun = step.value !== 'account' && step.value !== 'password'
    const reached = isBegun ? step.value : (left?.step ?? 'password')
    unfinished.value = answers.terms ? { professionalId: _id, step: reached, answers: kept, units } : null
  })

  /**
   * The password is not stored, so a returning visitor enters it again, and then goes on at the step where he left.
   */
  watch(step, (now, before) => {
    if (!left || before !== 'password' || now === 'account') return
    goOn()
    left = undefined
  })

  return { units, newcomer, answers, step, mayHavePaid }
}
