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

/** What a visitor has answered and his step, as he left them if he has been here before. */
export function useAnswers({ professional, link, prefilled }: Opening) {
  const { _id } = professional
  const { metrics, signUpQuestions } = preferencesOf(professional)
  /** He has a login already, and needs neither an address nor a password. */
  const newcomer = currentUser()
  const hisAddress = newcomer?.emails[0]?.address
  // What lies on this device may be somebody else's.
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

  /** Nothing is kept of somebody who has not agreed to it. */
  watch([answers, step], () => {
    const { password: _, ...kept } = answers
    const isBegun = step.value !== 'account' && step.value !== 'password'
    const reached = isBegun ? step.value : (left?.step ?? 'password')
    unfinished.value = answers.terms ? { professionalId: _id, step: reached, answers: kept, units } : null
  })

  /** Whoever comes back gives his password, and is where he was. */
  watch(step, (now, before) => {
    if (!left || before !== 'password' || now === 'account') return
    goOn()
    left = undefined
  })

  return { units, newcomer, answers, step, mayHavePaid }
}
