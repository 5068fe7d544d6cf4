import type { Texts } from '@/texts'
import type en from './en'

export default {
  settings: {
    profile: { TITLE: 'Mein Profil', PHOTO: 'Profilbild', LOGO: 'Logo deines Geschäfts', SAVE: 'Speichern' },
  },
  profileprof: { complete: { UPDATEPROFILE: 'Dein Profil ist auf dem neuesten Stand.' } },
} satisfies Texts<typeof en>
