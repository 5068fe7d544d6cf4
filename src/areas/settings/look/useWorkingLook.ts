import { computed, reactive, ref } from 'vue'
import { coloursOf, THEME_PRESETS, themeOf, type ColourPair, type Theme } from '@/records'
import { t } from '@/shell/language'
import { caller } from '@/shell/live'
import { useUploadedPictures } from './uploadedPictures'

/** What a preview shows; where something is missing, the application's own look holds. */
export interface Look extends Readonly<Partial<ColourPair>> {
  logoImgId?: string
  headerDegraded?: boolean
}

/** The look that a professional is trying out. Nothing of it is stored until he saves. */
export interface WorkingLook extends Look {
  theme: Theme | undefined
  /** What the colour pickers hold, also while a preset is chosen. */
  custom: ColourPair
  /** He has picked white as the main colour, and got its substitute. */
  isWhiteReplaced: boolean
}

export function storedLook(): Look {
  const { personalData } = caller().professional ?? {}
  return {
    ...coloursOf(personalData ?? {}),
    logoImgId: personalData?.images?.logoId,
    headerDegraded: personalData?.headerDegraded,
  }
}

/** Starts from the stored look. Who has no colours yet is offered the first preset, unless he `mayStayPlain`. */
export function useWorkingLook({ mayStayPlain = false } = {}): WorkingLook {
  const stored = coloursOf(caller().professional?.personalData ?? {})
  const custom = reactive({ ...(stored ?? THEME_PRESETS['1']) })
  const theme = ref(stored || !mayStayPlain ? themeOf(custom) : undefined)
  const colours = computed(() =>
    theme.value === 'custom' ? custom : theme.value && THEME_PRESETS[theme.value],
  )
  const uploaded = useUploadedPictures()
  return reactive({
    theme,
    custom,
    priColor: computed(() => colours.value?.priColor),
    secColor: computed(() => colours.value?.secColor),
    logoImgId: computed({
      get: () => uploaded.logo ?? storedLook().logoImgId,
      set: (fileId) => (uploaded.logo = fileId),
    }),
    headerDegraded: storedLook().headerDegraded ?? false,
    isWhiteReplaced: false,
  })
}

export function themeName(theme: Theme | undefined): string {
  return t(`look.themes.${theme ?? 'plain'}`)
}
