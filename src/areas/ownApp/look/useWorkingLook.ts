import { computed, reactive, toRefs, watch } from 'vue'
import { coloursOf, THEME_PRESETS, themeOf, type ColourPair, type Theme } from '@/records'
import { t } from '@/shell/language'
import { caller } from '@/shell/live'
import { copyOf, merged } from '@/store'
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

/**
 * Starts from the stored look, and follows it in what he leaves as it is. Who has no colours yet is offered the first
 * preset, unless he `mayStayPlain`.
 */
export function useWorkingLook({ mayStayPlain = false } = {}): WorkingLook {
  const stored = computed(() => {
    const { priColor, secColor, headerDegraded = false } = storedLook()
    const custom = priColor && secColor ? { priColor, secColor } : THEME_PRESETS['1']
    return { custom, theme: priColor || !mayStayPlain ? themeOf(custom) : undefined, headerDegraded }
  })
  const chosen = reactive(copyOf(stored.value))
  watch(stored, (now, before) => Object.assign(chosen, merged(before, copyOf(chosen), copyOf(now)).value))
  const colours = computed(() =>
    chosen.theme === 'custom' ? chosen.custom : chosen.theme && THEME_PRESETS[chosen.theme],
  )
  const uploaded = useUploadedPictures()
  return reactive({
    ...toRefs(chosen),
    priColor: computed(() => colours.value?.priColor),
    secColor: computed(() => colours.value?.secColor),
    logoImgId: computed({
      get: () => uploaded.logo ?? storedLook().logoImgId,
      set: (fileId) => (uploaded.logo = fileId),
    }),
    isWhiteReplaced: false,
  })
}

export function themeName(theme: Theme | undefined): string {
  return t(`look.themes.${theme ?? 'plain'}`)
}
