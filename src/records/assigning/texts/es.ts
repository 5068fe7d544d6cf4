/*
 * Spanish words for the kinds that can be handed out, type-checked against the shape of the
 * English ones.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  clients: {
    groups: { WORKOUT: 'Entrenamiento', PROGRAM: 'Programa', DOCUMENT: 'Documento', FORM: 'Cuestionario' },
  },
  library: { nutrition: { nutritionplans: { TITLE: 'Plan de nutrición' } } },
  modals: { newtask: { CARDIO: 'Cardio' } },
} satisfies Texts<typeof en>
