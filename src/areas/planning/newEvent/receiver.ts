import { inject, provide, type InjectionKey } from 'vue'
import type { Form } from '@/records/forms'
import type { VoiceNoteContent } from '@/records/planning'
import type { Workout } from '@/records/training'
import type { CardioActivity } from '@/records/training/cardio'
import type { VideoSession } from '@/records/training/videoSessions'
import type { EnteredSession } from '../session/useSessionForm'

/** Makes tasks of what is entered in the cards, and closes their dialog: for a client's calendar, or a program's day. */
export interface TaskReceiver {
  /** Whom a voice note is recorded for; without him a message is a text. */
  clientId?: string
  /** At which a message goes out unless another is chosen, "HH:00". */
  usualHour: string
  workout(workout: Workout): unknown
  /** By way of the editor, from nothing or from one of the library's. */
  writeWorkout(from?: Workout): unknown
  bodyChecks(checks: { type: 'bodyStats' | 'bodyPhoto'; title: string }[]): unknown
  cardio(activity: CardioActivity, objective: string): unknown
  writeCardio(): unknown
  video(video: VideoSession, notes: string): unknown
  session(session: EnteredSession): unknown
  message(message: { hour: string; text: string; note?: VoiceNoteContent }): unknown
  form(form: Form): unknown
}

const receiverKey: InjectionKey<TaskReceiver> = Symbol()

export const provideReceiver = (receiver: TaskReceiver) => provide(receiverKey, receiver)

export const useReceiver = () => inject(receiverKey)!
