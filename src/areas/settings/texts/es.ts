import type { Texts } from '@/texts'
import type en from './en'

export default {
  settings: {
    profile: { TITLE: 'Mi perfil', PHOTO: 'Foto de perfil', LOGO: 'Logotipo de tu negocio', SAVE: 'Guardar' },
  },
  profileprof: { complete: { UPDATEPROFILE: 'Tu perfil está al día.' } },
} satisfies Texts<typeof en>
