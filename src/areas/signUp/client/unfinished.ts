import { StorageSerializers, useSessionStorage } from '@vueuse/core'
import type { Answers, Units } from './answers'
import type { StepName } from './askedSteps'

export interface Unfinished {
  professionalId: string
  step: StepName
  answers: Partial<Answers>
  /** The units in which weight and height were typed: the professional may have changed his since. */
  units?: Units
  /** The payment was sent, and no answer has come yet. */
  isPaying?: boolean
}

/**
 * A visitor's answers, without the password, until the account exists. They survive a reload or a look at another
 * page, but not the closing of the tab, since the next visitor may use the same device.
 */
export const unfinished = useSessionStorage<Unfinished | null>('signUp', null, {
  serializer: StorageSerializers.object,
})

/**
 * The answers for this professional. They are not used if the link was mailed to another address than the one in
 * them.
 */
export function unfinishedFor(professionalId: string, email?: string): Unfinished | undefined {
  const { value: left } = unfinished
  if (left?.professionalId !== professionalId || (email && email !== left.answers.email)) return undefined
  return left
}
