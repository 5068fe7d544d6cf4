/*
 * Joins the groups of methods that create and change agenda items into one.
 */
import { together } from '@backend/engine'
import { editedSessions } from './editedSessions'
import { newSessions } from './newSessions'
import { otherKinds } from './otherKinds'
import { questions } from './questions'

export const writing = together(editedSessions, newSessions, otherKinds, questions)
