/*
 * Spanish wording of the standard invitation; `[client_name]` stays untranslated, because the code
 * searches for exactly that mark.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  customAppAaddon: {
    TITLEEMAIL: '__profName__ te invita',
    TEXTEMAIL:
      'Hola, [client_name]:<br><br>Tu plan, tus citas y tu progreso te esperan en un solo lugar. Tenemos muchas ganas de empezar contigo.<br><br>¡Hasta pronto!<br>__profName__',
  },
} satisfies Texts<typeof en>
