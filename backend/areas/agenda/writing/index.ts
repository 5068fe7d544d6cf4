import { together } from '@backend/engine'
import { otherKinds } from './otherKinds'
import { questions } from './questions'

export const writing = together(otherKinds, questions)
