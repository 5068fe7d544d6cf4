import { StorageSerializers, useSessionStorage } from '@vueuse/core'
import type { Answers, Units } from './answers'
import type { StepName } from './askedSteps'

export interface Unfinished {
  professionalId: string
  step: StepName
  answers: Partial<Answers>
  /** In which his weight and height were typed: the professional may work in others by now. */
  units?: Units
  /** His payment was sent, and no answer has come yet. */
  isPaying?: boolean
}

/**
 * What a visitor has answered, without his password, until his account stands: a reload or a look at another page
 * costs him nothing. It ends with the tab, for the next visitor may use the same device.
 */
export const unfinished = useSessionStorage<Unfinished | null>('signUp', null, {
  serializer: StorageSerializers.object,
})

/** A link that was mailed to somebody else begins anew. */
export function unfinishedFor(professionalId: string, email?: string): Unfinished | undefined {
  const { value: left } = unfinished
  if (left?.professionalId !== professionalId || (email && email !== left.answers.email)) return undefined
  return left
}
