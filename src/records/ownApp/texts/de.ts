/*
 * German wording of the standard invitation, type-checked against the English one; `__profName__`
 * is filled in before `[client_name]`.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  customAppAaddon: {
    TITLEEMAIL: '__profName__ lädt dich ein',
    TEXTEMAIL:
      'Hallo [client_name],<br><br>dein Plan, deine Termine und deine Fortschritte warten an einem Ort auf dich. Wir freuen uns darauf, mit dir loszulegen.<br><br>Bis bald!<br>__profName__',
  },
} satisfies Texts<typeof en>
