import { computed, reactive, ref, toRef } from 'vue'
import { coloursOf, THEME_PRESETS, themeOf, type ColourPair, type Theme } from '@/records'
import { useDraft, useUnsaved } from '@/shell/kit'
import { t } from '@/shell/language'
import { caller } from '@/shell/live'
import { useUploadedPictures } from './uploadedPictures'

/** The colours and logo that a preview shows. Whatever is missing is shown in the application's default look. */
export interface Look extends Readonly<Partial<ColourPair>> {
  logoImgId?: string
  headerDegraded?: boolean
}

/** The look that a professional is trying out. Nothing is stored until he saves the form. */
export interface WorkingLook extends Look {
  theme: Theme | undefined
  priColor?: string
  secColor?: string
  /** True if the professional has chosen white as the main colour, which was replaced by another one. */
  isWhiteReplaced: boolean
}

/**
 * The part of the look that a form stores. Both colours are in one text, so that two people's changes can't be merged
 * into a mixed pair.
 */
export interface LookForm {
  colours: string
  headerDegraded: boolean
}

export function storedLook(): Look {
  const { personalData } = caller().professional ?? {}
  return {
    ...coloursOf(personalData ?? {}),
    logoImgId: personalData?.images?.logoId,
    headerDegraded: personalData?.headerDegraded,
  }
}

const written = ({ priColor, secColor }: ColourPair) => `${priColor} ${secColor}`

/** The stored look. A professional without colours gets the first preset, unless `mayStayPlain` is set. */
export function lookFormOf({ mayStayPlain = false } = {}): LookForm {
  const { priColor, secColor, headerDegraded = false } = storedLook()
  if (priColor && secColor) return { colours: written({ priColor, secColor }), headerDegraded }
  return { colours: mayStayPlain ? '' : written(THEME_PRESETS['1']), headerDegraded }
}

export function useWorkingLook(form: LookForm): WorkingLook {
  const pair = computed((): ColourPair | undefined => {
    const [priColor, secColor] = form.colours.split(' ')
    return priColor && secColor ? { priColor, secColor } : undefined
  })
  const choose = (colours: Partial<ColourPair>) =>
    (form.colours = written({ ...THEME_PRESETS['1'], ...pair.value, ...colours }))
  /** True while the professional chooses his own colours, even if they happen to match a preset. */
  const isOwn = ref(false)
  /** The professional's own colours, restored if he returns to them after trying a preset. */
  let own = pair.value

  function chooseTheme(theme: Theme | undefined) {
    if (look.theme === 'custom') own = pair.value
    isOwn.value = theme === 'custom'
    if (theme) choose(theme === 'custom' ? { ...own } : THEME_PRESETS[theme])
  }

  const uploaded = useUploadedPictures()
  const look: WorkingLook = reactive({
    theme: computed({
      get: () => (isOwn.value ? 'custom' : pair.value && themeOf(pair.value)),
      set: chooseTheme,
    }),
    priColor: computed({ get: () => pair.value?.priColor, set: (priColor) => choose({ priColor }) }),
    secColor: computed({ get: () => pair.value?.secColor, set: (secColor) => choose({ secColor }) }),
    headerDegraded: toRef(form, 'headerDegraded'),
    logoImgId: computed({
      get: () => uploaded.logo ?? storedLook().logoImgId,
      set: (fileId) => (uploaded.logo = fileId),
    }),
    isWhiteReplaced: false,
  })
  return look
}

/**
 * The look for the settings of an existing account. Whatever the professional hasn't changed follows the stored look.
 */
export function useLookDraft(): WorkingLook {
  const look = useWorkingLook(useDraft(() => lookFormOf({ mayStayPlain: true })).value)
  // The logo is not part of the draft, so its change is checked separately.
  useUnsaved(() => look.logoImgId !== storedLook().logoImgId)
  return look
}

export function themeName(theme: Theme | undefined): string {
  return t(`look.themes.${theme ?? 'plain'}`)
}
