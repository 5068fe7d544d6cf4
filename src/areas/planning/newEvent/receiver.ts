import { inject, provide, type InjectionKey } from 'vue'
import type { Form } from '@/records/forms'
import type { VoiceNoteContent } from '@/records/planning'
import type { Workout } from '@/records/training'
import type { CardioActivity } from '@/records/training/cardio'
import type { VideoSession } from '@/records/training/videoSessions'
import type { EnteredSession } from '../session/useSessionForm'

/**
 * Turns what is entered in the cards of the dialog for a new task into tasks, and closes the dialog. One
 * implementation adds them to a client's calendar, the other to a day of a program.
 */
export interface TaskReceiver {
  /** The client to whom voice notes are sent. Without one (in a program), a message can only be a text. */
  clientId?: string
  /** The preset hour for messages, "HH:00". It depends on the chosen day. */
  usualHour(): string
  workout(workout: Workout): unknown
  /** Opens the workout editor, on a new workout or on a copy of a library one. */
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
