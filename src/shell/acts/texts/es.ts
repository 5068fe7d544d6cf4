/*
 * Holds the Spanish texts about actions whose answer is late, missing or a refusal. The type of
 * the English texts decides which keys are needed, so a key added there has to be added here too.
 * `__title__` stands for the action's title.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  acts: {
    SENDING: 'Aún se está enviando: __title__',
    UNKNOWN:
      'Sin conexión. Todavía no sabemos si esto ha llegado: __title__. Lo comprobaremos en cuanto vuelva la conexión; no hace falta que lo repitas. Solo tienes que dejar esta página abierta.',
    DONE: 'Ya se ha completado: __title__',
    REFUSED: 'No se ha podido completar: __title__',
    NOT_SENT: 'Tu mensaje no se ha enviado',
    RESULTS: 'Enviar los resultados de «__title__»',
    RESULTS_NOT_SENT: 'Los resultados de «__title__» no se han enviado',
    STILL_HERE:
      'Todo lo que anotaste sigue en este dispositivo. Abre el entrenamiento y vuelve a terminarlo.',
  },
} satisfies Texts<typeof en>
