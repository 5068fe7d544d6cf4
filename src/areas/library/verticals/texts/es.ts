/*
 * Supplies the Spanish wording that says "rutina" in place of "entrenamiento", with the English
 * object imported only for its type.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Only texts that differ from the usual ones need a place here. "Rutina" is feminine, so whole
 * sentences are replaced and not just the noun: "este entrenamiento" becomes "esta rutina".
 */
export default {
  verticals: {
    generic: {
      library: {
        navbar: { WORKOUTS: 'Rutinas' },
        nutrition: { valcontent: { VALIDATEWORKOUT: '¿Validar esta rutina?' } },
        activity: {
          workouts: { NOTRETURN: 'No podrás recuperar esta rutina.', DELETEOK: 'La rutina se ha eliminado.' },
        },
      },
      modals: { viewexercise: { REMEMBER: 'Estas rutinas usan el ejercicio y lo mostrarán como eliminado' } },
      clients: { groups: { WORKOUT: 'Rutina' } },
    },
  },
} satisfies Texts<typeof en>
