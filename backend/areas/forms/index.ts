/*
 * Joins the five parts of the questionnaire area into one value; a new part has to be added here.
 */
import { together } from '@backend/engine'
import { answering } from './answering'
import { documentAccess } from './documentAccess'
import { documents } from './documents'
import { questionnaires } from './questionnaires'
import { sending } from './sending'

export const forms = together(answering, documentAccess, documents, questionnaires, sending)
