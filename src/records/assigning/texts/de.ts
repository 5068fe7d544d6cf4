/*
 * German words for the kinds that can be handed out, type-checked against the English ones.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  clients: { groups: { WORKOUT: 'Workout', PROGRAM: 'Programm', DOCUMENT: 'Dokument', FORM: 'Fragebogen' } },
  library: { nutrition: { nutritionplans: { TITLE: 'Ernährungsplan' } } },
  modals: { newtask: { CARDIO: 'Cardio' } },
} satisfies Texts<typeof en>
